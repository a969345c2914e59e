import type { ReactNode } from 'react';
import { type StyleProp, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { formatPrice, formatUnit } from '@/kernel/format';
import { MemberPriceLabel } from './MemberPriceLabel';
import { HIDDEN_PRICE } from './usePriceText';

type Fen = number | string | null | undefined;

export type Prices = {
  /** 0, 1 or 2; with anything else there is no price to show. */
  isMemberPrice?: number | null;
  price?: Fen;
  /** Struck through where it is higher than the price. */
  comparison?: Fen;
  /** With `isMemberPrice` 1 the price for others, with 2 the price for members. */
  oldCostPrice?: Fen;
  unit?: string | null;
};

type Props = Prices & {
  size?: keyof typeof FIGURES;
  showsUnit?: boolean;
  /** Writes "会员价" beside the price for members, where there is room for it. */
  namesMembers?: boolean;
  /** This user may not see prices. */
  isHidden?: boolean;
  /** The yuan sign in front of the plain price; some places have the wide one. */
  sign?: '¥' | '￥';
  /** What stands in place of a hidden price. */
  hiddenText?: string;
  /** Small marks in front of the plain price: 促 for a promotion, 惠 for a price cut. */
  marks?: ('促' | '惠')[];
  style?: StyleProp<ViewStyle>;
};

const FIGURES = { large: 20, medium: 18, small: 14 } as const;

/** The price of goods: plain, for members, or hidden. An unknown price shows nothing, not 0. */
export function PriceBlock({
  isMemberPrice,
  price,
  comparison,
  oldCostPrice,
  unit,
  size = 'medium',
  showsUnit = true,
  namesMembers = false,
  isHidden = false,
  sign = '¥',
  hiddenText = HIDDEN_PRICE,
  marks = [],
  style,
}: Props) {
  // On narrow phones, three tiles side by side have room for four digits only if these are small.
  const isNarrow = useWindowDimensions().width < 350;
  const figures = isNarrow && size === 'small' ? 12 : FIGURES[size];
  const unitText = showsUnit && <Text style={styles.unit}>{formatUnit(unit)}</Text>;
  const amount = (fen: Fen, yuan = '¥', fontSize: number = figures) => (
    <>
      <Text style={yuan === '￥' && styles.wideSign}>{yuan}</Text>
      <Text style={{ fontSize, lineHeight: fontSize + 4 }}>{formatPrice(fen)}</Text>
    </>
  );

  const label = namesMembers ? 'named' : size === 'small' ? 'small' : 'plain';

  if (isHidden)
    return (
      <View style={style}>
        <Text style={styles.hidden}>{hiddenText}</Text>
      </View>
    );
  if (price == null) return <View style={style} />;

  switch (modeOf(isMemberPrice)) {
    case 0: {
      const isReduced = Number(comparison) > Number(price);
      const isAlone = !isReduced && !marks.length;
      const plain = (
        <Text style={[styles.price, isAlone && style]} numberOfLines={1}>
          {amount(price, sign)}
          {unitText}
        </Text>
      );
      if (isAlone) return plain;
      return (
        <View style={[styles.plain, style]}>
          {marks.map((mark) => (
            <Text key={mark} style={styles.mark}>
              {mark}
            </Text>
          ))}
          {plain}
          {isReduced && <Text style={styles.struck}>{`${sign}${formatPrice(comparison)}`}</Text>}
        </View>
      );
    }
    case 1:
      return (
        <View style={[styles.member, style]}>
          <MemberPrice label={label}>
            {amount(price)}
            {unitText}
          </MemberPrice>
          {oldCostPrice == null ? null : (
            <Text style={styles.normal}>{`原价 ¥${formatPrice(oldCostPrice)}`}</Text>
          )}
        </View>
      );
    case 2:
      return (
        <View style={[styles.member, style]}>
          <Text style={styles.price} numberOfLines={1}>
            {amount(price)}
            {unitText}
          </Text>
          {oldCostPrice == null ? null : (
            <MemberPrice label={label}>{amount(oldCostPrice, '¥', 14)}</MemberPrice>
          )}
        </View>
      );
    default:
      return <View style={style} />;
  }
}

/** A missing mode must not become 0, which is the plain price. */
const modeOf = (mode: Prices['isMemberPrice']) => (mode == null ? undefined : Number(mode));

type MemberPriceProps = { label: 'named' | 'small' | 'plain'; children: ReactNode };

const MemberPrice = ({ label, children }: MemberPriceProps) => (
  <View style={styles.chip}>
    <Text style={[styles.price, styles.shrinking]} numberOfLines={1}>
      {children}
    </Text>
    {label === 'named' ? (
      <MemberPriceLabel />
    ) : (
      <Picture
        name="membership_label"
        style={label === 'small' ? styles.smallLabel : styles.label}
        accessibilityLabel="会员价"
      />
    )}
  </View>
);

const styles = createStyle({
  plain: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
  member: { alignItems: 'flex-start', rowGap: 2 },
  price: { fontSize: 12, fontWeight: '600', color: '$price_color' },
  shrinking: { flexShrink: 1 },
  hidden: { fontSize: 13, lineHeight: 22, color: '$price_color' },
  // The wide yuan sign would stand apart from its figures.
  wideSign: { letterSpacing: -2 },
  unit: { fontSize: 11, fontWeight: 'normal', color: '$inkFaint' },
  struck: { fontSize: 12, color: '$lightGray', textDecorationLine: 'line-through' },
  normal: { fontSize: 12, color: '$inkFaint' },
  mark: {
    width: 15,
    height: 15,
    borderRadius: 3,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 15,
    textAlign: 'center',
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    height: 20,
    columnGap: 2,
    paddingHorizontal: 3,
    borderRadius: 3,
    backgroundColor: '#FFEFD3',
  },
  label: { width: 20, height: 18 },
  smallLabel: { width: 14, height: 13 },
});
