/*
 * Joins three sources into one Inviter: the common store, the stored operator info, which is read
 * with the user's id as its key, and the current position.
 */
import { usePosition } from '@/domain/area/position';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import type { Inviter } from './links';

/** The user as the inviter in his links; undefined until he is loaded. */
export function useInviter(): Inviter | undefined {
  const user = useCommonData((data) => data.user);
  const shop = useCommonData((data) => data.authUser);
  const { operatorId } = usePosition();
  const { value: stored } = useRecord(readOperatorInfo, [user?.id]);

  // A missing operatorId doesn't hold the result back, so the field can be undefined.
  if (!user?.id || !shop || !stored) return undefined;
  return {
    sellerId: stored.sellerId,
    userId: stored.userId,
    mobile: user.mobile,
    operatorName: shop.operatorName,
    shopName: shop.shopName,
    operatorId,
  };
}
