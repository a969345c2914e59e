/*
 * Turns a numeric `type` into a bottom sheet of help texts, and offers a small icon button that
 * opens it. The button hands its own props to the sheet as the content of `showBottom`, so both
 * take the same props, and the sheet closes itself through `hide` of the same modal hook. The
 * texts are constants, except that type 6 shows the caller's `content`.
 */
import { Pressable, ScrollView, Text, useWindowDimensions } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle, themes } from '@/components/theme';
import { BottomSheet } from './BottomSheet';

/**
 * A label without an explanation stands alone as a bold line, as the first line of type 1 does.
 * The label is also the React key of its line, so labels within one entry must differ.
 */
type Line = readonly [label: string, explanation?: string];

/**
 * Shared by types 2 and 10, so an edit here changes both sheets; type 2 adds a line on how the
 * change in percent is worked out.
 */
const SALES: readonly Line[] = [
  [
    'GMV：',
    '统计周期内，门店给服务商支付的全部金额。其中包含优惠券和活动金额，未剔除退款、取消和关闭状态的支付金额',
  ],
  ['订单量：', '统计周期内，门店下单的总订单量，根据有支付流水的订单号去重统计。'],
  ['客单价：', '统计周期内，客单价 = GMV / 订单量。'],
  ['下单门店数：', '统计周期内，有下单的门店数，根据有下单的门店总数去重统计。'],
];

/** The help texts, by the `type` that pages ask for. */
const help: Record<number, { title: string; lines: readonly Line[] }> = {
  1: {
    title: '终端覆盖',
    lines: [
      ['门店已覆盖数 /\u00a0 门店可覆盖数'],
      ['门店已覆盖数：', '截止至今，您已经覆盖的门店总数。'],
      ['门店可覆盖数：', '截止至今，您可以覆盖的门店总数，包括了未覆盖和已覆盖的门店数。'],
    ],
  },
  2: {
    title: '经营概览',
    lines: [...SALES, ['环比计算：', '环比百分比=(本期数-上期数)/上期数×100%。']],
  },
  3: {
    title: '合作模式',
    lines: [
      ['底价模式：', '通过底价金额赚取收益'],
      ['服务费模式：', '是通过销售价赚取收益，不过需要支出服务费'],
    ],
  },
  4: {
    title: '物流模式',
    lines: [
      ['委托服务商配送：', '商品统一放到运营商仓库管理，由运营商发货。即集货模式'],
      ['自行发货：', '商品在自己仓库，自己发货。即非集货模式'],
    ],
  },
  5: {
    title: '门店配送模式',
    lines: [
      ['线下配送：', '订单为自行配送无快递单号'],
      ['快递订单：', '有快递物流单号的订单'],
    ],
  },
  6: { title: '覆盖服务商', lines: [] },
  7: {
    title: '省级覆盖情况',
    lines: [
      ['省级已覆盖数 / 省级可覆盖数'],
      [
        '省级已覆盖数：',
        '截止至今，您已经覆盖的省份数量，根据是否覆盖了当地省份任何一家服务商来判断是否覆盖了此省份。',
      ],
      ['省级可覆盖数：', '截止至今，您可以覆盖的省份数量。'],
    ],
  },
  8: {
    title: '市级覆盖情况',
    lines: [
      ['市级已覆盖数 / 市级可覆盖数'],
      [
        '市级已覆盖数：',
        '截止至今，您已经覆盖的城市数量，根据是否覆盖了当地城市任何一家服务商来判断是否覆盖了此城市。',
      ],
      ['市级可覆盖数：', '截止至今，您可以覆盖的城市数量。'],
    ],
  },
  9: {
    title: '区县覆盖情况',
    lines: [
      ['区县级已覆盖数 / 区县级可覆盖数'],
      [
        '区县级已覆盖数：',
        '截止至今，您已经覆盖的区县数量，根据是否覆盖了当地区县任何一家服务商来判断是否覆盖了此区县。',
      ],
      ['区县级可覆盖数：', '截止至今，您可以覆盖的区县数量。'],
    ],
  },
  10: { title: 'GMV排行榜', lines: SALES },
};

type Props = {
  type: number;
  /** The text of type 6. */
  content?: string;
};

/** Explains a figure or a choice: the content of `showBottom`, with its scrolling off. */
export function SupplierMetricHelpSheet({ type, content = '' }: Props) {
  const { hide } = useModal();
  // Leaves at least 80 points of the window free: a window 600 high gives a sheet of 520, and from
  // 630 upwards it stays at 550.
  const height = Math.min(550, useWindowDimensions().height - 80);
  // A number without an entry gives an empty sheet that can still be closed, where destructuring
  // `undefined` would throw.
  const { title, lines } = help[type] ?? { title: '', lines: [] };
  // Type 6 has no lines of its own, so `content` becomes a single line with an empty label, and
  // nothing is printed in bold. The empty label can serve as key because there is just one line.
  const shown = type === 6 ? [['', content] as const] : lines;
  return (
    <BottomSheet title={title} button="我知道了" onPress={hide} style={[styles.sheet, { height }]}>
      <ScrollView contentContainerStyle={styles.lines}>
        {shown.map(([label, explanation]) => (
          <Text key={label} style={styles.line}>
            <Text style={styles.label}>{label}</Text>
            {explanation}
          </Text>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

/** The question mark beside a figure or a choice. */
export function HelpButton(props: Props) {
  const { showBottom } = useModal();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${help[props.type]?.title}说明`}
      hitSlop={12}
      onPress={() =>
        showBottom({ scrollEnable: false, content: <SupplierMetricHelpSheet {...props} /> })
      }
    >
      <Icon type="brand_overlay_desc" size={16} color={themes.$inkFaint} />
    </Pressable>
  );
}

const styles = createStyle({
  sheet: { backgroundColor: '#F7F7F7' },
  lines: { paddingTop: 8, paddingHorizontal: 24, rowGap: 12 },
  line: { fontSize: 16, lineHeight: 24, color: '$darkGray' },
  label: { fontWeight: 'bold' },
});
