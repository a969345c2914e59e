/*
 * Draws a badge with the text and colours it is given, and on a press leads to the application
 * page. The row travels there as navigation parameters, after a check of the supplier's
 * qualification has passed.
 */
import { Pressable, Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { checkQualification } from '@/domain/supplier/supplierShop';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { useBusy } from '@/kernel/useBusy';
import type { CoverageStatisticRow } from '../api';
import type { CoverBadge } from '../lib/coverage';

type Props = { row: CoverageStatisticRow; badge: CoverBadge };

/** Tells how far a region or a provider is covered, and opens the application for it. */
export function CoverButton({ row, badge: { text, ground, color } }: Props) {
  const { run } = useBusy();
  const open = () =>
    run(async () => {
      // A falsy answer ends the press here without opening the page.
      if (!(await checkQualification())) return;
      const { statisticName, statisticType, statisticId, status, totalCount } = row;
      // The list may be null or missing. An empty one still gives the page a list to read.
      const channels = row.statisticDetailInfoList ?? [];
      // The channels are a nested list, so they go through writeParam, cut down to the name and
      // the total; the count of shops reached is left behind. The country has no statisticId, so
      // that parameter can be undefined.
      NavigationService.push('SupplierAreaManagerCover', {
        statisticName,
        statisticType,
        statisticId,
        status,
        totalCount,
        statisticDetailInfoList: writeParam(
          channels.map((each) => ({ channelName: each.channelName, totalCount: each.totalCount })),
        ),
        vendorPartnershipId: row.vendorPartnershipId,
      });
    });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${row.statisticName}，${text}`}
      hitSlop={10}
      onPress={open}
      style={({ pressed }) => [
        styles.badge,
        { backgroundColor: ground },
        pressed && styles.pressed,
      ]}
    >
      <Text style={[styles.text, { color }]}>{text}</Text>
      <Icon type="item-right-go-arrow" size={10} color={color} />
    </Pressable>
  );
}

const styles = createStyle({
  badge: {
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 2,
    paddingLeft: 8,
    paddingRight: 5,
    borderRadius: 12,
  },
  pressed: { opacity: 0.6 },
  text: { fontSize: 12, lineHeight: 16 },
});
