/*
 * Lays out a page of order lines above a bar with the sum to pay, and can unfold the amounts that
 * make up that sum. The caller supplies the lines, the way to draw one, the sums and the button;
 * nothing is calculated here. The only state is whether the details are open, which the toggle in
 * the bar switches and the veil or the sheet's head closes.
 */
import { type ReactElement, type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { SheetHead } from '@/components/overlay/SheetHead';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { yuan } from '@/domain/order/texts';
import type { PricedLine } from '../params';

/**
 * The label is also the React key of its row, so no two rows of a page may share one.
 */
export type SumRow = {
  label: string;
  fen: number | undefined;
  /**
   * Puts a minus before the formatted amount, so a deduction of 600 fen is passed as 600 and not
   * as -600.
   */
  isDeduction?: boolean;
  /** Crossed out, as the new prices replace this discount. */
  isVoid?: boolean;
};

type Props = {
  title: string;
  lines: readonly PricedLine[];
  /**
   * The elements go straight into a list, so each must bring its own key, such as one made from
   * orderLineId.
   */
  drawLine: (line: PricedLine) => ReactElement;
  /** What the shop pays, and what it paid before. */
  payMoney: number;
  /**
   * Undefined hides the old sum; 0 is a real amount and is shown.
   */
  before?: number;
  /** The amounts that make up the sum. */
  sums: readonly SumRow[];
  /** A button at the end of the bar. */
  action?: ReactNode;
  /**
   * Lays the loading overlay into the area between the header and the bar. Left out, it counts as
   * false.
   */
  busy?: boolean;
  /** Stands below the lines. */
  children?: ReactNode;
};

/** The lines of an order with their prices, above a bar with the sum to pay. */
export function PricePage(props: Props) {
  // The children stay in `props` and are drawn only below existing lines: with an empty list
  // NothingThere takes the place of both.
  const { title, lines, drawLine, payMoney, before, sums, action, busy = false } = props;
  // Not kept beyond this page: the details start closed each time it mounts.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // The veil lies inside the middle area and not over the whole page, so the bar stays in view and
  // its toggle can close the details again. The Pressable fills the space above the panel, so that
  // a tap beside the details closes them.
  return (
    <SafePage bottomColor={themes.$white}>
      <Header title={title} />
      <View style={styles.fill}>
        {lines.length ? (
          <ScrollView contentContainerStyle={styles.content}>
            {lines.map(drawLine)}
            {props.children}
          </ScrollView>
        ) : (
          <NothingThere label="暂无任何信息~" />
        )}
        {isOpen ? (
          <View style={styles.veil}>
            <Pressable accessible={false} style={styles.fill} onPress={close} />
            <View style={styles.panel}>
              <SheetHead title="优惠明细" onClose={close} />
              {sums.map(({ label, fen, isDeduction, isVoid }) => (
                <View key={label} style={styles.row}>
                  <Text style={styles.label}>{label}</Text>
                  <Text style={[styles.amount, isVoid && styles.void]}>
                    {`${isDeduction ? '-' : ''}${yuan(fen)}`}
                  </Text>
                </View>
              ))}
            </View>
          </View>
        ) : null}
        <LoadingOverlay loading={busy} />
      </View>
      <View style={styles.bar}>
        <View style={styles.fill}>
          <View style={styles.due}>
            <Text style={styles.label}>实付款:</Text>
            <Text style={styles.money}>{yuan(payMoney)}</Text>
          </View>
          <View style={styles.due}>
            {before === undefined ? null : (
              <Text style={styles.before}>{`原实付: ${yuan(before)}`}</Text>
            )}
            <Pressable
              accessibilityRole="button"
              aria-expanded={isOpen}
              hitSlop={8}
              style={styles.toggle}
              onPress={() => setOpen(!isOpen)}
            >
              <Text style={styles.toggleText}>明细</Text>
              <Icon type={isOpen ? 'ic-zorva-xia1' : 'ic-zorva-shang1'} size={10} color="#666" />
            </Pressable>
          </View>
        </View>
        {action}
      </View>
    </SafePage>
  );
}

/**
 * `fill` makes the middle area take the height that header and bar leave, pushes the panel down to
 * the bar, and gives the bar's texts the width beside the button. The zIndex of `veil` keeps it
 * above the lines.
 */
const styles = createStyle({
  fill: { flex: 1 },
  content: { paddingBottom: 16 },
  veil: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  panel: {
    paddingHorizontal: 16,
    paddingBottom: 12,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$white',
  },
  row: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  label: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  amount: { fontSize: 15, lineHeight: 22, color: '$ink' },
  void: { color: '$inkFaint', textDecorationLine: 'line-through' },
  bar: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 0.5,
    borderColor: '$colorBorder',
    backgroundColor: '$white',
  },
  due: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  money: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$price_color' },
  toggle: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  toggleText: { fontSize: 12, lineHeight: 17, color: '$gray' },
  before: { fontSize: 12, lineHeight: 17, color: '$lightGray' },
});
