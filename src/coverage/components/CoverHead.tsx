/*
 * Sums up the target of an application: the name and shop total of the row, its shops by channel,
 * and the operators' names as one text. The names are cut off after three lines, and a longer text
 * gets a button that opens all of it in a bottom sheet. Nothing is fetched or kept here.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle, themes } from '@/components/theme';
import { Panel } from '@/domain/figures/Panel';
import { SupplierMetricHelpSheet } from '@/domain/figures/SupplierMetricHelpSheet';
import { formatCount } from '@/kernel/format';
import type { CoverRow } from '../lib/coverForm';

/** A longer list of names can be opened in a sheet. */
const NAMES_IN_SIGHT = 50;

/** What an application is for: the region with its shops, and the providers whom it reaches. */
export function CoverHead({ row, operators }: { row: CoverRow; operators: { name: string }[] }) {
  const { showBottom } = useModal();
  // The length compared with NAMES_IN_SIGHT is that of this joined text, separators included, not
  // the number of operators. Eight names of five characters make 40 + 7 = 47 and show no button;
  // ten make 50 + 9 = 59 and do. Without operators the text is empty.
  const names = operators.map(({ name }) => name).join('、');
  // Passes on the same joined text, so the sheet and the shortened lines can't differ.
  const showAll = () =>
    showBottom({
      scrollEnable: false,
      content: <SupplierMetricHelpSheet type={6} content={names} />,
    });
  // A missing total reads as 0, and a missing or null channel list draws no channels. Channel
  // names serve as keys, so they must differ within a row.
  return (
    <Panel>
      <View style={styles.head}>
        <Text numberOfLines={2} style={styles.name}>
          {row.statisticName}
        </Text>
        <View style={styles.rule} />
        <Text style={styles.total}>{`${row.totalCount ?? 0} 终端`}</Text>
      </View>
      <View style={styles.channels}>
        {row.statisticDetailInfoList?.map(({ channelName, totalCount }) => (
          <View key={channelName} style={styles.channel}>
            <Text style={styles.label}>{channelName}</Text>
            <Text style={styles.count}>{formatCount(totalCount)}</Text>
          </View>
        ))}
      </View>
      <View style={styles.line} />
      <Text style={styles.label}>覆盖服务商</Text>
      <Text numberOfLines={3} style={styles.names}>
        {names}
      </Text>
      {names.length > NAMES_IN_SIGHT ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          onPress={showAll}
          style={({ pressed }) => [styles.more, pressed && styles.pressed]}
        >
          <Text style={styles.moreText}>更多服务商</Text>
          <Icon type="arrow_down" size={12} color={themes.$brand_color} />
        </Pressable>
      ) : null}
    </Panel>
  );
}

/**
 * Channels take half the width each and wrap, which sets them in two columns. The negative margin
 * under the button takes back part of the space its height adds.
 */
const styles = createStyle({
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '$ink' },
  rule: { width: 1, height: 12, backgroundColor: '$inkOff' },
  total: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  channels: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 4 },
  channel: {
    width: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingTop: 8,
  },
  label: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  count: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
  line: { height: 0.5, marginVertical: 12, backgroundColor: '$line' },
  names: { marginTop: 4, fontSize: 14, lineHeight: 21, color: '$ink' },
  more: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    marginBottom: -8,
  },
  moreText: { fontSize: 13, lineHeight: 18, color: '$brand_color' },
  pressed: { opacity: 0.6 },
});
