/*
 * Draws a falling staircase of prices, with the sales volumes on an axis below it and the rules of
 * the deal as text. The panel first measures its chart, then hands the width to Stairs, which
 * gives each level an equal column and places a Mark on its line. The order of levelData carries
 * meaning: the entry at the end is taken as the lowest price and gets the badge. The sales volumes
 * serve as React keys, so no two levels may share one.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { usePriceText } from '@/domain/goods/usePriceText';
import { DashedLine } from './DashedLine';
import { floorPriceBadge, selectFloorPriceBadge } from './pictures';
import { type PriceGrade, stepsOf } from './priceTrend';

type Props = {
  /** From the highest price to the lowest. */
  levelData: readonly PriceGrade[];
  /** What the goods cost now. */
  currentPrice?: number | null;
  hasBorder?: boolean;
  /** On the page of an order, which explains the refund itself. */
  isOrderDes?: boolean;
};

/** How the price of a timed deal falls with its sales: one step down for each level. */
export function PriceTrendPanel({
  levelData,
  currentPrice,
  hasBorder = false,
  isOrderDes = false,
}: Props) {
  const { formatPrice } = usePriceText();
  // Stays 0 until the first layout, and Stairs is left out until then. It also moves the volume
  // labels to the left by half a column and 1: with a width of 300 and three levels that is 300 /
  // 3 / 2 + 1 = 51, so each label is centred about where its column begins, not under the middle
  // of it.
  const [width, setWidth] = useState(0);
  const lowest = levelData.at(-1);
  // An empty list has no lowest price and shows nothing. The return must stay below both hooks, as
  // React needs the same hooks in the same order at each render.
  if (!lowest) return null;
  return (
    <View style={[styles.box, hasBorder && styles.border]}>
      <View style={styles.chart} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {width ? <Stairs width={width} levelData={levelData} currentPrice={currentPrice} /> : null}
      </View>
      <View style={styles.axis}>
        {levelData.map(({ salesVolume }) => (
          <Text
            key={salesVolume}
            style={[styles.volume, { right: width / levelData.length / 2 + 1 }]}
          >
            {salesVolume}
          </Text>
        ))}
      </View>
      <Text style={styles.caption}>活动销量（pcs）</Text>
      <Text style={styles.rule}>
        {isOrderDes ? '' : '1.'}活动期间，销量越高，价格越低，最低{' '}
        <Text style={styles.lowest}>¥{formatPrice(lowest.price)}</Text>
      </Text>
      {isOrderDes ? null : (
        <Text style={styles.rule}>2.提前下单锁定库存，活动结束以最终价格退还差价</Text>
      )}
    </View>
  );
}

/** Room above the first step, for its price. */
const HEAD = 31;
/**
 * Height from the line of the first step to the bottom of the chart. The chart is HEAD + DEPTH =
 * 31 + 83 = 114 high, and the dashed lines count on that sum to end at its bottom edge.
 */
const DEPTH = 83;

/**
 * Paints in layers, so the order of the children matters: the coloured ground first, then white
 * masks that hide it above each step, then the columns with lines and prices. Masks placed after
 * the columns would cover the prices.
 */
function Stairs({
  width,
  levelData,
  currentPrice,
}: Pick<Props, 'levelData' | 'currentPrice'> & { width: number }) {
  // With a width of 300 and three levels, the columns start at 0, 100 and 200. A mask is 1 wider
  // than its column, so that fractional widths leave no coloured seam between two masks.
  const column = width / levelData.length;
  const steps = stepsOf(levelData.length);
  const last = levelData.length - 1;
  return (
    <>
      <GradientView
        isVertical
        start="rgba(233,57,62,0.46)"
        end="rgba(255,255,255,0)"
        style={styles.ground}
      />
      {levelData.map(({ salesVolume }, at) => (
        // Covers the coloured background above a step.
        <View
          key={salesVolume}
          style={[
            styles.mask,
            { left: at * column, width: column + 1, height: HEAD + (steps[at] ?? 0) },
          ]}
        />
      ))}
      {levelData.map(({ price, salesVolume }, at) => {
        // How far this step lies below the first line. For 40, followed by a step at 60, the
        // column starts at 31 + 40 = 71, its dashed line is 83 - 40 = 43 high and ends at 114, and
        // its riser is 60 - 40 + 2 = 22 high. The extra 2 is the thickness of the next line, so
        // that the corner closes.
        const top = steps[at] ?? 0;
        // The lowest level has no step to fall to: it gets neither a dashed line nor a riser, just
        // the horizontal line.
        const isLast = at === last;
        return (
          <View
            key={salesVolume}
            style={[styles.column, { left: at * column, top: HEAD + top, width: column }]}
          >
            {isLast ? null : (
              <DashedLine
                dashColor="#BBB"
                dashLength={3}
                dashGap={2}
                style={{ ...dashed, width: 1, height: DEPTH - top }}
              />
            )}
            <View
              style={[
                styles.line,
                { height: (steps[at + 1] ?? top) - top + 2 },
                !isLast && styles.riser,
              ]}
            />
            <Mark
              price={price}
              isCurrent={Number(price) === Number(currentPrice)}
              isLast={isLast}
            />
          </View>
        );
      })}
    </>
  );
}

type MarkProps = { price: number; isCurrent: boolean; isLast: boolean };

/** The price of a level, on its line. */
function Mark({ price, isCurrent, isLast }: MarkProps) {
  // The hook runs before the branches below, so that its call does not depend on which mark is
  // drawn.
  const text = `¥${usePriceText().formatPrice(price)}`;
  // Comes first because the lowest level keeps its badge even when it is also the current one;
  // being current then changes the picture, the label and the text colour.
  if (isLast)
    return (
      <View style={styles.above}>
        <View style={styles.badge}>
          <CachedImage
            source={isCurrent ? selectFloorPriceBadge : floorPriceBadge}
            resizeMode="stretch"
            style={styles.badgeGround}
          />
          <Text style={[styles.badgeText, isCurrent && styles.onRed]}>
            {isCurrent ? '当前价' : '最低价'}
          </Text>
          <Text numberOfLines={1} style={[styles.badgeText, isCurrent && styles.onRed]}>
            {text}
          </Text>
        </View>
      </View>
    );
  // A level that is neither the lowest nor current shows its bare price.
  if (!isCurrent)
    return (
      <View style={styles.above}>
        <Text numberOfLines={1} style={styles.price}>
          {text}
        </Text>
      </View>
    );
  // The current level above the lowest: a pill over the line, a dot on it and a label below. The
  // dot is 10 high and starts at -4, so its centre lies at 1, the middle of the line that is 2
  // thick.
  return (
    <>
      <View style={styles.above}>
        <GradientView isVertical start="#F55E4F" end={themes.$primaryColor} style={styles.pill}>
          <Text numberOfLines={1} style={styles.pillText}>
            {text}
          </Text>
        </GradientView>
        <Icon type="ic-zorva-xia1" size={8} color="#EC4142" style={styles.arrow} />
      </View>
      <View style={styles.dot} />
      <Text style={styles.current}>当前价</Text>
    </>
  );
}

const dashed = { position: 'absolute', top: 0, right: 0.5 } as const;

/**
 * The style "above" ties its bottom edge to the top of the column, so prices and badges grow
 * upwards from the line, whatever their height.
 */
const styles = createStyle({
  box: {
    marginTop: 12,
    paddingHorizontal: 16,
    paddingBottom: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  border: { borderWidth: 0.5, borderColor: '#EFEFEF' },
  chart: { height: HEAD + DEPTH },
  ground: { position: 'absolute', top: HEAD, left: 0, right: 0, height: DEPTH },
  mask: { position: 'absolute', top: 0, backgroundColor: '$white' },
  column: { position: 'absolute', alignItems: 'center' },
  line: { alignSelf: 'stretch', borderTopWidth: 2, borderColor: '#E34146' },
  riser: { borderRightWidth: 2 },
  above: { position: 'absolute', bottom: '100%', alignItems: 'center' },
  price: { marginBottom: 5, fontSize: 12, lineHeight: 16, color: '#666666' },
  pill: { height: 18, borderRadius: 9, justifyContent: 'center', paddingHorizontal: 8 },
  pillText: { fontSize: 12, lineHeight: 16, fontWeight: 'bold', color: '$white' },
  arrow: { marginTop: -1, marginBottom: 4 },
  dot: {
    position: 'absolute',
    top: -4,
    width: 10,
    height: 10,
    borderWidth: 1,
    borderColor: '$primaryColor',
    borderRadius: 5,
    backgroundColor: '$white',
  },
  current: {
    position: 'absolute',
    top: 8,
    width: 40,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 16,
    textAlign: 'center',
    color: '$price_color',
    backgroundColor: '$white',
  },
  badge: { width: 66, height: 56, alignItems: 'center', paddingTop: 8 },
  badgeGround: { position: 'absolute', top: 0, left: 0, width: 66, height: 56 },
  badgeText: { fontSize: 10, lineHeight: 14, color: '$price_color' },
  onRed: { color: '$white' },
  axis: {
    flexDirection: 'row',
    paddingTop: 4,
    borderTopWidth: 0.5,
    borderTopColor: '#E7E7E7',
  },
  volume: {
    flex: 1,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#999999',
  },
  caption: { marginBottom: 6, fontSize: 12, lineHeight: 18, textAlign: 'center', color: '#999999' },
  rule: { fontSize: 14, lineHeight: 20, color: '#666666' },
  lowest: { color: '$price_color' },
});
