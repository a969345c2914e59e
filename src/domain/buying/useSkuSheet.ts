import { useRef, useState } from 'react';
import {
  getItemComboDynamicInfo,
  getItemComboStaticInfo,
  getItemDynamicFormatInfo,
} from '@/domain/goods/itemData';
import { GONE } from '@/domain/goods/rules';
import type { ItemDynamicData, ItemStaticData } from '@/domain/goods/shapeItem';
import type { Customer } from '@/domain/session/customer';
import { refusal } from '@/kernel/request';

type Opened = {
  visible: boolean;
  staticData?: ItemStaticData;
  dynamicData?: ItemDynamicData;
  attributeCount?: number;
};
type Goods = {
  itemId: number;
  operatorId: number | string;
  /** The number of attributes, if the list knows it: the sheet opens with room for them. */
  attributeCount?: number;
};

/**
 * Opens the SKU sheet over a list, for one of its goods after the other:
 *
 *   const sheet = useSkuSheet(customer);
 *   <Row onPress={() => sheet.open(goods)} />
 *   <SkuSelectModal {...sheet.props} source="add-cart" addCart={add} />
 */
export function useSkuSheet(customer?: Customer) {
  const [opened, setOpened] = useState<Opened>({ visible: false });
  const newest = useRef(0);
  const { authId, buyerId, customerChannelId } = customer ?? {};
  const close = () => setOpened((last) => ({ ...last, visible: false }));

  /** Drops the answer if other goods or another SKU were opened meanwhile. */
  async function take(load: () => Promise<Partial<Opened>>) {
    const turn = ++newest.current;
    const data = await load();
    if (turn === newest.current) setOpened((last) => ({ ...last, ...data }));
  }

  function open({ itemId, operatorId, attributeCount }: Goods) {
    setOpened({ visible: true, attributeCount });
    // The request client tells why nothing can be chosen.
    const coming = take(async () => {
      const { itemStaticData: staticData } = await getItemComboStaticInfo(
        itemId,
        operatorId,
        false,
      );
      if (!staticData) throw refusal(GONE);
      const { itemDynamicData: dynamicData } = await getItemComboDynamicInfo(
        itemId,
        operatorId,
        staticData,
        authId,
        buyerId,
        customerChannelId,
      );
      return { staticData, dynamicData };
    });
    const turn = newest.current;
    coming.catch(() => turn === newest.current && close());
  }

  const handleSkuOnchange = (skuId: number) =>
    take(async () => {
      const { skusInfo = [], itemInfo } = opened.staticData ?? {};
      const query = {
        skuId,
        operatorId: itemInfo?.operatorId,
        authId,
        customerId: buyerId,
        channelId: customerChannelId,
      };
      return { dynamicData: await getItemDynamicFormatInfo(query, skusInfo) };
    });

  return { open, close, props: { ...opened, customer, onClose: close, handleSkuOnchange } };
}
