/*
 * Shows an operator as a card whose status decides three things: which figures appear, how the
 * mark at the top looks, and whether the head can be pressed. `canBeAsked` is the one test behind
 * the press, and it is exported so that others can apply the same rule. `onOpen` is left to the
 * parent; the card itself only remembers whether the sales areas are unfolded.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { Panel } from '@/domain/figures/Panel';
import { nameWithCount } from '@/kernel/format';
import type { OperatorSalesEntry } from '../api';

type Props = { operator: OperatorSalesEntry; onOpen: () => void };

const OPENED = 1;
const IN_PROCESS = 2;
/**
 * The one status in which the head reacts to a press and its button has full colour.
 */
const OPEN = 3;

/** Whether the supplier can still ask an operator to sell his goods. */
export const canBeAsked = ({ status }: OperatorSalesEntry) => status === OPEN;

/** A regional operator, with what the supplier sells through him, or a button that asks him to sell. */
export function OperatorCard({ operator, onOpen }: Props) {
  const { status } = operator;
  // The areas are visible at first; the count beside the toggle stays in view when they are
  // folded.
  const [isUnfolded, setUnfolded] = useState(true);
  // These three rows are shared by both sets of figures, which only place them differently. The
  // third element, where present, makes the value stand out.
  const scale = ['业务规模', operator.businessScale, true] as const;
  const shops = ['覆盖门店', operator.storeNum ?? 0] as const;
  const time = ['平均送达时间', operator.avgDeliverTime] as const;
  // Sales figures appear only once the operator is opened: six entries then, otherwise three. Each
  // takes half the width, so the order here sets the pairs: amount beside average, shops beside
  // orders, time beside scale. Missing amounts and counts become 0.
  const figures: (readonly [label: string, value: string | number, isStrong?: boolean])[] =
    status === OPENED
      ? [
          ['销售金额', `¥${operator.orderAmount ?? 0}`, true],
          ['客单价', `¥${operator.orderAvgAmount ?? 0}`],
          shops,
          ['订单量', operator.orderCount ?? 0],
          time,
          scale,
        ]
      : [shops, scale, time];
  return (
    <Panel>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${operator.operatorName}，${textOf(status)}`}
        disabled={!canBeAsked(operator)}
        onPress={onOpen}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <Text numberOfLines={2} style={styles.name}>
          {operator.operatorName}
        </Text>
        <State status={status} />
      </Pressable>
      <View style={styles.figures}>
        {figures.map(([label, value, isStrong]) => (
          <Text key={label} style={styles.figure}>
            {`${label}：`}
            <Text style={[styles.value, isStrong && styles.strong]}>{value}</Text>
          </Text>
        ))}
      </View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isUnfolded}
        onPress={() => setUnfolded(!isUnfolded)}
        style={styles.areas}
      >
        <Text style={styles.areasLabel}>销售区域：</Text>
        <Text style={styles.toggle}>
          {nameWithCount(isUnfolded ? '收起' : '展开', operator.salesAreaCount)}
        </Text>
        <Icon
          type={isUnfolded ? 'fiflter-up' : 'fiflter-pull'}
          size={12}
          color={themes.$inkFaint}
        />
      </Pressable>
      {isUnfolded ? <Text style={styles.names}>{operator.salesAreaName}</Text> : null}
    </Panel>
  );
}

/**
 * Every status without an entry gets the text of the button, not just `OPEN`. The text is used for
 * the visible mark and for the accessibility label of the head, so both say the same.
 */
const textOf = (status: number) =>
  ({ [OPENED]: '已开通', [IN_PROCESS]: '处理中' })[status] ?? '开通区域';

/**
 * Draws a bordered mark for statuses 1 and 2 and something that looks like a button for the rest.
 * It handles no press itself: the `Pressable` around it does, and that one is disabled unless the
 * status is `OPEN`.
 */
function State({ status }: { status: number }) {
  const color = { [OPENED]: '#29BD7F', [IN_PROCESS]: '#F28956' }[status];
  if (color)
    return <Text style={[styles.state, { color, borderColor: color }]}>{textOf(status)}</Text>;
  // An unknown status such as 4 lands here too, but dimmed by `closed`, which matches the disabled
  // head.
  return (
    <View style={[styles.open, status !== OPEN && styles.closed]}>
      <Text style={styles.openText}>{textOf(status)}</Text>
      <Icon type="item-right-go-arrow" size={10} color={themes.$white} />
    </View>
  );
}

const styles = createStyle({
  head: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    marginTop: -6,
    paddingBottom: 6,
    borderBottomWidth: 0.5,
    borderColor: '$line',
  },
  pressed: { opacity: 0.7 },
  name: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$ink' },
  state: { paddingHorizontal: 8, borderWidth: 1, borderRadius: 4, fontSize: 12, lineHeight: 20 },
  open: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 2,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: '#DB3524',
  },
  closed: { opacity: 0.4 },
  openText: { fontSize: 12, lineHeight: 16, color: '$white' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, paddingTop: 12 },
  figure: { width: '50%', fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  value: { color: '$ink' },
  strong: { fontWeight: '600', color: '#DB3524' },
  areas: { height: 40, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  areasLabel: { flex: 1, fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  toggle: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  names: { fontSize: 13, lineHeight: 20, color: '$ink' },
});
