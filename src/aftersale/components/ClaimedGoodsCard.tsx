/*
 * Fits the goods record of a claimable line to the item that HorizontalGoodsCard draws.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import type { ClaimableLine } from '../applyApi';

type Props = Pick<ClaimableLine, 'skuDetail'> & {
  /** Stands below the price. */
  extraContent?: ReactNode;
  wrapStyle?: StyleProp<ViewStyle>;
};

/** Goods of an order that are being claimed for. */
export function ClaimedGoodsCard({ skuDetail, ...rest }: Props) {
  const { itemName, skuImage, unitPrice, skuAttr, unit, sourceType, masterId } = skuDetail;
  // Attributes are reduced to their values, with an empty text for a missing one, and a null unit
  // becomes undefined. The remaining props go on unchanged.
  return (
    <HorizontalGoodsCard
      asApply
      showMinQuantity={false}
      masterId={masterId}
      item={{
        name: itemName,
        mainImage: skuImage,
        unitPrice,
        skuAttr: skuAttr?.map(({ attrVal = '' }) => ({ attrVal })),
        unit: unit ?? undefined,
        sourceType,
      }}
      {...rest}
    />
  );
}
