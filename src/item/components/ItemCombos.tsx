/*
 * Shows what a goods group consists of, or which groups the goods belong to, using lists the
 * caller has already loaded. Groups win: if there is at least one, the components are left out,
 * even where the groups themselves stay hidden. The components appear as a strip on a card, and a
 * tap opens the full list in a bottom sheet. A purchase started in that list goes back to the page
 * through `onBuy`.
 */
import { Pressable, Text } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import type { SkuSheetSource } from '@/domain/buying/SkuSheetButtons';
import { ComboItemsStrip } from '@/domain/cards/combos/ComboItemsStrip';
import { PPDSGoodsActivity } from '@/domain/cards/combos/PPDSGoodsActivity';
import { PPDSGoodsList } from '@/domain/cards/combos/PPDSGoodsList';
import type { ComboComponent } from '@/domain/cards/combos/types';
import { usePriceText } from '@/domain/goods/usePriceText';
import { useItemDetail } from '../lib/itemContext';
import type { useCombos } from '../lib/useCombos';
import { Card } from './Section';

type Props = { combos: ReturnType<typeof useCombos>; onBuy: (source: SkuSheetSource) => void };

/** The components of a goods group, or the groups that contain these goods. */
export function ItemCombos({ combos: { components, groups }, onBuy }: Props) {
  // Decides about the groups alone. The components are drawn whatever it says.
  const { isNotShowPrice } = usePriceText();
  const { customer, isFromVendor } = useItemDetail();
  // Groups show their prices to everybody, and a supplier's preview has nothing to buy.
  if (groups?.length)
    return isNotShowPrice || isFromVendor ? null : (
      <Card>
        <PPDSGoodsActivity data={groups} customer={customer} />
      </Card>
    );
  // An empty list and a missing one both draw nothing, so no bare card is left on the page.
  return components?.length ? <Components data={components} onBuy={onBuy} /> : null;
}

/**
 * In a supplier's preview the strip can still be tapped, but the list opens with `disabled` set.
 */
function Components({ data, onBuy }: { data: ComboComponent[]; onBuy: Props['onBuy'] }) {
  const modal = useModal();
  const { staticData, dynamicData, customer, isFromVendor } = useItemDetail();
  const open = () =>
    modal.showBottom({
      content: (
        <PPDSGoodsList
          data={data}
          operatorId={staticData.itemInfo.operatorId}
          customer={customer}
          dynamicData={dynamicData}
          closed={modal.hide}
          disabled={isFromVendor}
          handleOpenSkuModal={(source) => {
            // The list goes first, because `onBuy` may open the SKU sheet and the two shouldn't be
            // open together.
            modal.hide();
            onBuy(source);
          }}
        />
      ),
    });
  return (
    <Card style={styles.card}>
      <Pressable accessibilityRole="button" accessibilityLabel="商品组合" onPress={open}>
        <Text style={styles.title}>商品组合</Text>
        <ComboItemsStrip list={data} isDetail />
      </Pressable>
    </Card>
  );
}

const styles = createStyle({
  card: { padding: 12 },
  title: { marginBottom: 10, fontSize: 15, fontWeight: '600', color: '$ink' },
});
