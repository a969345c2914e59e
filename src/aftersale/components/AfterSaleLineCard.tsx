/*
 * Draws one order line as a card that can be pressed as a whole. claimLineKind chooses between a
 * compact row and a full one with barcode and unit; both read the same line and put the children
 * last, inside the pressable card.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { GoodsRow, goodsRow, SkuValues, SmallGoodsRow } from '@/domain/order/GoodsRow';
import type { OrderLine } from '@/domain/order/orderRecord';
import { formatPrice, formatUnit } from '@/kernel/format';
import { claimLineKind } from '../lib/claimLines';

type Props = {
  line: OrderLine;
  onPress: () => unknown;
  /** Buttons for these goods alone. */
  children?: ReactNode;
};

/** Goods that are claimed for, or can be. */
export const AfterSaleLineCard = ({ line, onPress, children }: Props) => (
  <PressCard onPress={onPress}>
    <Goods line={line}>{children}</Goods>
  </PressCard>
);

/**
 * Only lays out the goods; the press belongs to the card around it, hence the props without
 * `onPress`.
 */
function Goods({ line, children }: Omit<Props, 'onPress'>) {
  const { isSmall, isBundle, tag } = claimLineKind(line);
  // A line without fee or quantity is shown with a price of 0 and "x0". `skuInfo` may be missing
  // too, so it is read with `?.` throughout.
  const { skuInfo, displayFee = 0, unit, quantity = 0 } = line;
  if (isSmall)
    return (
      <>
        <SmallGoodsRow
          image={skuInfo?.skuImage}
          tag={tag}
          name={skuInfo?.skuName}
          quantity={quantity}
          attributes={skuInfo?.skuAttr}
          price={`¥${formatPrice(displayFee)}`}
        />
        {children}
      </>
    );
  // A bundle shows no barcode, even where its `skuInfo` has one.
  return (
    <GoodsRow image={skuInfo?.skuImage} tag={tag}>
      <CardTitle name={skuInfo?.skuName}>
        <Text numberOfLines={2} style={goodsRow.name}>
          {skuInfo?.skuName}
        </Text>
      </CardTitle>
      {!isBundle && skuInfo?.barcode ? (
        <Text style={goodsRow.note}>{`条形码:${skuInfo.barcode}`}</Text>
      ) : null}
      <SkuValues of={skuInfo?.skuAttr} />
      <View style={goodsRow.between}>
        <Text style={goodsRow.price}>
          {`￥${formatPrice(displayFee)}`}
          <Text style={goodsRow.note}>{formatUnit(unit)}</Text>
        </Text>
        <Text style={goodsRow.quantity}>{`x${quantity}`}</Text>
      </View>
      {children}
    </GoodsRow>
  );
}
