/*
 * Draws sale periods as tabs above a countdown and a row of goods. The periods are stamped for one
 * moment kept in state, `shown.now`, so tabs, texts and goods agree with each other within a
 * drawing. That moment is renewed by a new list, by a tap and by an unseen countdown to the next
 * change, which also asks the parent for new periods. The background picture depends on the number
 * of tabs and on the chosen one, with plain colours in its place until it has loaded.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { CachedImage } from '@/components/picture/CachedImage';
import { ProductImage } from '@/components/picture/ProductImage';
import { CountDown } from '@/components/text/CountDown';
import { TimeCells } from '@/components/text/TimeCells';
import { createStyle } from '@/components/theme';
import { usePriceText } from '@/domain/goods/usePriceText';
import {
  type FlashSalePeriod,
  nextChange,
  refreshTab,
  type StampedPeriod,
} from '@/domain/promotion/salePeriods';
import { NavigationService } from '@/kernel/navigation';
import { serverNow } from '@/kernel/serverClock';
import { salePeriodGrounds } from '../pictures';

type Props = {
  /**
   * Compared by identity: a new array renews the time even if its contents are equal.
   */
  periods: readonly FlashSalePeriod[];
  operatorId: number;
  /** A period has begun or ended. */
  onChange: () => void;
};

/** Up to three sale periods with their goods, and a countdown to the next begin or end of one. */
export function FlashSaleStrip({ periods, operatorId, onChange }: Props) {
  // The id of the period that is open: its index changes when an earlier one is over.
  const [selected, setSelected] = useState(periods[0]?.id);
  // The time for which the periods are drawn. It is renewed when one begins or ends, and at a tap.
  const [shown, setShown] = useState({ periods, now: serverNow() });
  // Set while rendering, so React renders again with the new time before anything is drawn for the
  // old one. The second pass finds the same array and stops.
  if (shown.periods !== periods) setShown({ periods, now: serverNow() });

  const tabs = refreshTab(periods, shown.now);
  // An id that is no longer among the tabs gives -1, which becomes 0, the first tab. With tabs 2
  // and 3 and the id 3 chosen, the index is 1.
  const at = Math.max(
    0,
    tabs.findIndex(({ id }) => id === selected),
  );
  const period = tabs[at];
  // One set of pictures for each number of tabs, with a picture for each chosen index.
  const own = salePeriodGrounds[tabs.length];
  // Keeps the last set that was found, for when the present number of tabs has none.
  const [grounds, setGrounds] = useState(own);
  // The background that has finished loading. As long as it differs from the one wanted, the plain
  // colours are shown, so white texts stay readable after a change of tab as well.
  const [drawn, setDrawn] = useState<string>();
  if (own && own !== grounds) setGrounds(own);
  // Stands below the hooks, which must run in the same order on each render, also when there is
  // nothing to draw.
  if (!period || !grounds) return null;

  const stamp = () => setShown({ periods, now: serverNow() });
  // Runs when the unseen countdown ends.
  const turn = () => {
    // If the new periods can't be loaded, the old ones are drawn for this time.
    stamp();
    // Follows the stamp, which doesn't depend on the parent's answer. An ended sale thus loses its
    // countdown at once, and a new array stamps the time again when it arrives.
    onChange();
  };
  // The time at which the next period begins or ends.
  const next = nextChange(tabs, shown.now);
  // Two countdowns run here. The first draws nothing and calls `turn`; its key is its end time, so
  // after a sale ends at 10:00 a fresh one is mounted for a begin at 11:00. With no change ahead
  // `next` is not finite and it is left out. The second shows the time of the chosen period, to
  // its end if it is running and to its begin otherwise, and its own end does nothing.
  return (
    <View style={styles.strip}>
      {Number.isFinite(next) ? (
        <CountDown key={next} until={next} onEnd={turn}>
          {() => null}
        </CountDown>
      ) : null}
      {drawn === grounds[at] ? null : <PlainGround tabs={tabs.length} at={at} />}
      <CachedImage
        source={grounds[at]}
        resizeMode="stretch"
        onLoad={() => setDrawn(grounds[at])}
        style={styles.ground}
      />
      {tabs.length > 1 ? (
        <View accessibilityRole="tablist" style={styles.tabs}>
          {tabs.map(({ id, time, text }, index) => (
            <Pressable
              key={id}
              accessibilityRole="tab"
              aria-selected={index === at}
              onPress={() => {
                // The id is kept and not the index, as the tabs move up when an earlier period is
                // dropped.
                setSelected(id);
                // Brings the tabs and their texts up to the time of the tap.
                stamp();
              }}
              style={styles.tab}
            >
              <Text numberOfLines={1} style={[styles.tabText, index === at && styles.selected]}>
                {time} {text}
              </Text>
            </Pressable>
          ))}
        </View>
      ) : null}
      <View style={[styles.box, tabs.length === 1 && styles.alone]}>
        <View style={styles.timeRow}>
          {shown.now < period.expireAt ? (
            <>
              <CountDown
                key={`${period.id} ${period.status}`}
                until={period.status ? period.expireAt : period.startAt}
                onEnd={() => {}}
              >
                {(parts) => <TimeCells parts={parts} />}
              </CountDown>
              <Text style={styles.timeText}>{period.status ? '后结束' : '后开抢'}</Text>
            </>
          ) : null}
        </View>
        <Goods key={period.id} period={period} selected={at} operatorId={operatorId} />
      </View>
    </View>
  );
}

/** Behind the white texts until the background picture has loaded. */
const PlainGround = ({ tabs, at }: { tabs: number; at: number }) => (
  <>
    {tabs > 1 ? (
      <View style={[styles.plainTab, { left: `${(100 * at) / tabs}%`, width: `${100 / tabs}%` }]} />
    ) : null}
    <View style={[styles.ground, styles.plain, tabs > 1 && styles.belowTabs]} />
  </>
);

/**
 * `selected` is the index of the tab, passed on to the page with the whole sale; `period` carries
 * the `status` that tells whether it is running.
 */
type GoodsProps = { period: StampedPeriod; selected: number; operatorId: number };

/**
 * Shows the first ten goods and a link to the rest. The parent gives it the period's id as key, so
 * another tab starts with a new row, scrolled to its beginning.
 */
function Goods({ period, selected, operatorId }: GoodsProps) {
  const { isNotShowPrice, formatPrice } = usePriceText();
  const open = (itemId: number) => {
    // Goods open only while the sale runs; before that a tap explains why nothing happens.
    if (period.status) NavigationService.push('ItemDetail', { itemId, operatorId });
    else toast.info('本场活动还没开始');
  };
  // A period without goods still gets the link at the end. A missing price is left blank, since a
  // formatted one could read as free; where prices are hidden, `formatPrice` supplies the text
  // whether or not there is one.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.rowContent}
    >
      {(period.activityList ?? []).slice(0, 10).map(({ id, name, mainImage, minPrice }) => (
        <Pressable
          key={id}
          accessibilityRole="link"
          accessibilityLabel={name}
          onPress={() => open(id)}
          style={({ pressed }) => [styles.goods, pressed && styles.pressed]}
        >
          <View style={styles.square}>
            <ProductImage src={mainImage} width={44} height={44} style={styles.picture} />
          </View>
          <Text numberOfLines={1} style={styles.price}>
            {minPrice == null && !isNotShowPrice ? '' : ` ¥${formatPrice(minPrice)}`}
          </Text>
          {period.status ? <Text style={styles.badge}>抢购中</Text> : null}
        </Pressable>
      ))}
      <Pressable
        accessibilityRole="link"
        onPress={() => NavigationService.navigate('FlashSales', { value: selected, operatorId })}
        style={({ pressed }) => [styles.more, pressed && styles.pressed]}
      >
        <Icon type="ic-zorva-right" size={22} color="#F51E1D" />
        <Text style={styles.moreText}>查看更多</Text>
      </Pressable>
    </ScrollView>
  );
}

/**
 * Some heights depend on each other. The tab row is 31 high and the plain panel starts there,
 * while the plain tab is 39 high: the extra 8 equal its radius, so its lower round corners lie
 * under the panel. In the box, 10 + 22 + 8 + 95 make 135 of 149, and 140 with the larger padding
 * of a single period.
 */
const styles = createStyle({
  strip: { margin: 12 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  plain: { borderRadius: 8, backgroundColor: '$primaryColor' },
  belowTabs: { top: 31 },
  plainTab: {
    position: 'absolute',
    top: 0,
    height: 39,
    borderRadius: 8,
    backgroundColor: '$primaryColor',
  },
  tabs: { height: 31, flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: 14, color: '#5C5A59' },
  selected: { fontWeight: '600', color: '$white' },
  box: { height: 149, paddingTop: 10 },
  alone: { paddingTop: 15 },
  timeRow: {
    height: 22,
    marginRight: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 4,
  },
  timeText: { fontSize: 12, color: '$white' },
  row: { height: 95, marginTop: 8, flexGrow: 0 },
  rowContent: { paddingHorizontal: 10, columnGap: 8 },
  goods: {
    minWidth: 70,
    height: 92,
    borderRadius: 6,
    overflow: 'hidden',
    alignItems: 'center',
    backgroundColor: '#FFECE8',
  },
  square: {
    width: 66,
    height: 66,
    marginTop: 2,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  picture: { borderRadius: 4 },
  price: {
    paddingHorizontal: 4,
    fontSize: 12,
    lineHeight: 22,
    fontWeight: '600',
    color: '$primaryColor',
  },
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 34,
    height: 12,
    borderBottomRightRadius: 6,
    fontSize: 9,
    lineHeight: 12,
    textAlign: 'center',
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  more: {
    width: 52,
    height: 92,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 4,
    backgroundColor: '#FFECE8',
  },
  moreText: { fontSize: 10, color: '$primaryColor' },
  pressed: { opacity: 0.7 },
});
