/*
 * Draws the head of a flash sale: a row of tabs to choose a period, and a countdown for one
 * period. Both work from props alone and keep no state. A tap leaves through `onChoose` and the
 * end of the countdown through `onEnd`, and it is for the caller to pass new periods then. In
 * both, a truthy `status` stands for a running period and a falsy one for a period that is still
 * to begin.
 */
import { Pressable, Text, View } from 'react-native';
import { CountDown } from '@/components/text/CountDown';
import { TimeCells } from '@/components/text/TimeCells';
import { createStyle } from '@/components/theme';
import type { StampedPeriod } from '@/domain/promotion/salePeriods';

type TabsProps = {
  periods: readonly StampedPeriod[];
  shownId: number;
  onChoose: (id: number) => void;
};

/** A tab for each sale period, with the time when it begins. */
export const PeriodTabs = ({ periods, shownId, onChoose }: TabsProps) => (
  <View accessibilityRole="tablist" style={styles.tabs}>
    {periods.map(({ id, time, status }) => {
      // Only the shown tab colours its state by `status`, as it alone has a white ground; the
      // others keep white text.
      const isShown = id === shownId;
      return (
        <Pressable
          key={id}
          accessibilityRole="tab"
          aria-selected={isShown}
          onPress={() => onChoose(id)}
          style={[styles.tab, isShown && styles.shown]}
        >
          <Text numberOfLines={1} style={[styles.time, isShown && styles.shownTime]}>
            {time}
          </Text>
          <Text style={[styles.state, isShown && (status ? styles.runs : styles.waits)]}>
            {status ? '抢购中' : '即将开抢'}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

type TurnProps = {
  period: StampedPeriod;
  /** Where there are tabs, the days are shown like the hours, with two digits. */
  hasTabs: boolean;
  /** Called when the period begins or ends. */
  onEnd: () => unknown;
};

/** A countdown to the begin of a sale period, or to its end. */
export function PeriodCountDown({ period, hasTabs, onEnd }: TurnProps) {
  const { status, startAt, expireAt } = period;
  const until = status ? expireAt : startAt;
  // `until` is also the key of the countdown. When a period turns from waiting to running, the
  // target moves from `startAt` to `expireAt`, and the new key mounts a fresh countdown instead of
  // one that has already ended.
  return (
    <View style={styles.left}>
      <CountDown key={until} until={until} onEnd={onEnd}>
        {(parts) => (
          <TimeCells
            parts={parts}
            hasDays={hasTabs && Number(parts.d) > 0}
            color="#FFFFFF"
            ground="#1D2129"
            markColor="#1D2129"
          />
        )}
      </CountDown>
      <Text style={styles.word}>{status ? '后结束' : '后开始'}</Text>
    </View>
  );
}

const styles = createStyle({
  tabs: { flexDirection: 'row', height: 54 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: 2 },
  shown: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: '$white' },
  time: { fontSize: 16, lineHeight: 20, fontWeight: '600', color: '$white' },
  shownTime: { color: '$ink' },
  state: { fontSize: 12, lineHeight: 16, color: '$white' },
  runs: { color: '$primaryColor' },
  waits: { color: '#FF7C03' },
  left: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  word: { fontSize: 13, color: '$ink' },
});
