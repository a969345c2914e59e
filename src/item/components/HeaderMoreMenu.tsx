/*
 * Slides a panel down with rows of links taken from HEADER_MORE_CONFIG. The caller owns the
 * visibility: the mask, the close button and every entry ask it to hide the menu through onHide.
 * An entry then either starts sharing or navigates to the page named by its key. Rows that lose an
 * entry are padded with empty cells, so the icons stay in line.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle, themes } from '@/components/theme';
import { canShare } from '@/domain/promotion/useShareModal';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { HEADER_MORE_CONFIG } from '../constants';

/**
 * The menu can't close itself: visible has to turn false in response to onHide.
 */
type Props = { visible: boolean; onHide: () => void; handleShare: () => void };

/**
 * The number of cells in each row. A row of four that loses the share entry has three left, so 4 -
 * 3 = 1 empty cell is added. A config row with more than four entries gets no filler, because
 * Array.from treats a negative length as zero.
 */
const COLUMNS = 4;

/**
 * Drops the share entry where sharing isn't available. The drawn cells and the number of empty
 * ones both use this test; if they differed, a row would get too many or too few cells.
 */
const isOffered = ({ key }: { key: string }) => canShare || key !== 'share';

/** A menu with links to other pages, at the top of the screen. */
export const HeaderMoreMenu = ({ visible, onHide, handleShare }: Props) => (
  <KitModal
    popup
    maskClosable
    animationType="slide-down"
    visible={visible}
    onClose={onHide}
    style={styles.sheet}
  >
    <View style={styles.panel}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          更多
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={12}
          onPress={onHide}
        >
          <Icon type="close" size="xs" color={themes.$lightGray} />
        </Pressable>
      </View>
      {HEADER_MORE_CONFIG.map((row) => (
        <View key={row[0].key} style={styles.row}>
          {row.filter(isOffered).map(({ key, name, icon }) => (
            <Pressable
              key={key}
              accessibilityRole="button"
              accessibilityLabel={name}
              onPress={() => {
                // The menu is asked to close before the action starts, so it doesn't stay open
                // over the share dialog or the next page.
                onHide();
                // Apart from "share", a key in the config doubles as a route name, so a new entry
                // needs a key that the navigation knows.
                if (key === 'share') handleShare();
                else NavigationService.navigate(key);
              }}
              style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
            >
              <View style={styles.circle}>
                <Icon type={icon} size={26} color="#333333" />
              </View>
              <Text style={styles.name}>{name}</Text>
            </Pressable>
          ))}
          {/* Empty cells fill a row up, so that its icons keep their places. */}
          {Array.from({ length: COLUMNS - row.filter(isOffered).length }, (_, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing tells them apart
            <View key={at} style={styles.cell} />
          ))}
        </View>
      ))}
    </View>
  </KitModal>
);

/**
 * The sheet is transparent so that the panel's rounded lower corners show. The panel adds the top
 * inset to its padding, which keeps the heading below the status bar while the background reaches
 * the top. Rows spread their cells from edge to edge, so without the empty cells three icons would
 * drift apart.
 */
const styles = createStyle({
  sheet: { backgroundColor: 'transparent' },
  panel: {
    paddingTop: SafeTopInset + 12,
    paddingBottom: 8,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '$search_bar_fill',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    paddingLeft: 12,
    paddingRight: 16,
  },
  title: { fontSize: 16, color: '$darkGray' },
  row: { flexDirection: 'row', justifyContent: 'space-between', height: 90, paddingHorizontal: 32 },
  cell: { width: 60, alignItems: 'center', rowGap: 6, paddingTop: 8 },
  pressed: { opacity: 0.6 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  name: { fontSize: 12, color: '$colorTextNote' },
});
