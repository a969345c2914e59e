/*
 * Turns a deal's flowingStatus into a coloured band. An ended or invalid deal gets a grey band and
 * returns early; a waiting or running one gets its state on the left and a countdown to its next
 * turn on the right; another status draws nothing. The countdown reports to onEnd, and the caller
 * must then supply the new activity, since the band keeps no state of its own.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { CountDown } from '@/components/text/CountDown';
import { TimeCells } from '@/components/text/TimeCells';
import { createStyle, themes } from '@/components/theme';
import type { ActivityTimes } from '@/domain/promotion/activityTimes';
import { useRules } from '@/domain/promotion/useRules';
import { FLOWING, nextTurn } from '../lib/activityState';

type Props = {
  activity: ActivityTimes;
  rule?: string | null;
  /** Shows the button for the rules even without a text of them. */
  alwaysHasRule?: boolean;
  /** Shows the days even when there are none left. */
  hasDays?: boolean;
  /** Called when the deal begins or ends. */
  onEnd: () => unknown;
};

/**
 * The two colours are the backgrounds of the left and right halves, and the label says what the
 * countdown leads to: the start while waiting, the end while running.
 */
const STATES = {
  [FLOWING.waiting]: { word: '未开始', label: '距离开始还剩', left: '#FF6B00', right: '#FF842C' },
  [FLOWING.running]: { word: '进行中', label: '距离结束还剩', left: '#F82828', right: '#FF5757' },
};
/**
 * The undefined in the type makes the lookup honest: a status that is not listed here falls
 * through to the countdown part.
 */
const ENDED: Record<number, string | undefined> = {
  [FLOWING.over]: '已结束',
  [FLOWING.invalid]: '已失效',
};

/** The line below a deal's banner: its state, a countdown, and its rules. */
export function ActivityStatusHeader(props: Props) {
  const { activity, rule, alwaysHasRule, hasDays, onEnd } = props;
  // A missing status is read as 0 and then looked up like any other number.
  const { flowingStatus = 0 } = activity;
  const ended = ENDED[flowingStatus];
  if (ended)
    return (
      <View style={[styles.band, styles.ended]}>
        <View style={styles.line}>
          <Icon type="activity-end" size={18} color={themes.$white} />
          <Text style={styles.word}>{ended}</Text>
        </View>
        <Text style={styles.label}>您来晚了一步，下次记得早点来哦</Text>
      </View>
    );

  // The cast claims that the status is a key of STATES, but it can be any number, so the check
  // below is needed although the types make it look superfluous.
  const state = STATES[flowingStatus as keyof typeof STATES];
  if (!state) return null;
  // It is also the key of CountDown, so a changed moment mounts a new countdown. When a deal goes
  // from waiting to running, the one for the start is dropped and one for the end begins afresh.
  const until = nextTurn(activity);
  return (
    <View style={styles.band}>
      <View style={[styles.state, { backgroundColor: state.left }]}>
        <Icon type="promotion-activity-time" size={18} color={themes.$white} />
        <Text style={styles.word}>{state.word}</Text>
        {rule || alwaysHasRule ? <RulePill rule={rule} /> : null}
      </View>
      <View style={[styles.time, { backgroundColor: state.right }]}>
        <Text style={styles.label}>{state.label}</Text>
        <CountDown key={until} until={until} onEnd={onEnd}>
          {(parts) => <TimeCells parts={parts} daysMark="天 :" hasDays={hasDays} />}
        </CountDown>
      </View>
    </View>
  );
}

/**
 * A component of its own because useRules is a hook: the pill is shown conditionally and the
 * header has early returns, where a hook must not be called. With alwaysHasRule the rule may be
 * empty here.
 */
const RulePill = ({ rule }: Pick<Props, 'rule'>) => {
  const openRules = useRules(rule, '规则');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="规则"
      hitSlop={10}
      onPress={openRules}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      <Text style={styles.label}>规则</Text>
      <Icon type="item-right-go-arrow" size={10} color={themes.$white} />
    </Pressable>
  );
};

/**
 * The halves share the width 1.3 to 1, about 57% to 43%. The ended style comes after band in the
 * list, so its column direction replaces the row.
 */
const styles = createStyle({
  band: { height: 54, flexDirection: 'row' },
  ended: {
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 4,
    backgroundColor: '#BFBFBF',
  },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  state: {
    flex: 1.3,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    columnGap: 6,
  },
  time: { flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: 4 },
  word: { fontSize: 17, lineHeight: 22, fontWeight: '600', color: '$white' },
  label: { fontSize: 12, lineHeight: 16, color: '$white' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 4,
    paddingVertical: 1,
    paddingLeft: 8,
    paddingRight: 4,
    borderWidth: 0.5,
    borderColor: '$white',
    borderRadius: 10,
  },
  pressed: { opacity: 0.6 },
});
