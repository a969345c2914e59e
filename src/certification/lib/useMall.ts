import { useEffect, useState } from 'react';
import { useFieldValue } from '@/components/form/Field';
import type { FormInstance } from '@/components/form/formStore';
import { toast } from '@/components/overlay/toast';
import type { Area } from '@/domain/area/AreaRow';
import { useOperatorName } from '@/domain/supplier/useOperatorName';
import { useRecord } from '@/kernel/useRecord';
import { getListShopInfoByLocation } from '../api';
import { showUnservedArea } from '../components/UnservedArea';
import type { Entries, Opened } from './submission';

/**
 * The operator ("mall") that is to serve the shop: the one that it belongs to already, else the only one of
 * its area, or the one that its owner picks there, at first `ownMall`.
 */
export function useMall(form: FormInstance<Entries>, opened: Opened, ownMall: number | undefined) {
  const area: Area = useFieldValue(form, 'area') ?? {};
  const { provinceId, cityId, regionId } = area;
  const streetId = area.streetId ?? undefined;
  // Refused papers keep their operator, unless he doesn't serve the area that was chosen now.
  const [unserved, setUnserved] = useState<Area['regionId']>();
  const isCorrected = opened.model === 'edit' && (!unserved || unserved !== regionId);
  const fixed = (opened.isFromInvateShop || isCorrected) && opened.sellerId;
  const toldName = useOperatorName(opened.sellerName ? undefined : fixed || undefined);
  const malls = useRecord(
    () =>
      fixed || !regionId
        ? undefined
        : getListShopInfoByLocation({ provinceId, cityId, regionId, streetId }),
    [provinceId, cityId, regionId, streetId, fixed],
  );
  useEffect(() => {
    if (!unserved || !malls.value) return;
    if (malls.value.length) toast.info('原商城不服务该地区，请核对区域商城后重新提交', 3);
    else showUnservedArea();
  }, [malls.value]);
  const picked = useFieldValue(form, 'mallId') ?? ownMall;
  const offered = malls.value ?? [];
  return {
    mall: fixed
      ? { sellerId: fixed, sellerName: opened.sellerName ?? toldName ?? '' }
      : offered.length === 1
        ? offered[0]
        : // A choice made for another area doesn't count.
          offered.find(({ sellerId }) => sellerId === picked),
    malls,
    isFixed: Boolean(fixed),
    isAreaServed: Boolean(fixed) || malls.value?.length !== 0,
    /** To be called when the platform refuses the fixed operator for this area: others can be chosen then. */
    offerOthers: () => setUnserved(regionId),
  };
}
