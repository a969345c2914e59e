/*
 * Shows a sheet with the points balance above a scrolling list of tasks, both taken from the
 * scoreInfo that the caller has loaded. It fetches nothing and keeps no state: the close button,
 * the modal and the task items all get onClose, and the caller decides what is open.
 */
import { FlatList, Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import type { UserIntegralTask } from '@/domain/promotion/integral';
import { pointsDecoration } from '@/domain/promotion/pictures';
import { TaskItem } from '@/domain/promotion/TaskItem';
import { NavigationService } from '@/kernel/navigation';

type Props = {
  visible: boolean;
  onClose: () => void;
  /**
   * Null or undefined gives a balance of 0 and an empty list.
   */
  scoreInfo?: UserIntegralTask | null;
};

/** Today's tasks that earn points, and the user's points. */
export default function IntegralTaskPopup({ visible, onClose, scoreInfo }: Props) {
  // Gives the list a fixed height, so that it scrolls inside the sheet: a window 800 high leaves
  // (800 - 150) * 0.8 - 130 = 390.
  const { height } = useWindowDimensions();
  // The balance link navigates without calling onClose; FloatingButtons closes the pop-up when its
  // page is hidden. The list's keys join activityType and position, so two tasks of the same type
  // stay apart.
  return (
    <KitModal
      popup
      visible={visible}
      animationType="fade"
      maskClosable
      accessibilityLabel="积分任务"
      onClose={onClose}
      style={styles.sheet}
    >
      <View style={styles.head}>
        <CachedImage source={pointsDecoration} resizeMode="contain" style={styles.decoration} />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={10}
          onPress={onClose}
          style={styles.close}
        >
          <Icon type="ic-fail" size={24} color="#fff" />
        </Pressable>
      </View>
      <GradientView isVertical start="#FFE0B8" end="#FFF8F0" style={styles.panel}>
        <Pressable
          accessibilityRole="link"
          onPress={() => NavigationService.navigate('MyIntegral')}
          style={({ pressed }) => [styles.balance, pressed && styles.pressed]}
        >
          <Text style={styles.balanceText}>我的积分：{scoreInfo?.remainingIntegral ?? 0}</Text>
          <Icon type="item-right-go-arrow" size={12} color="#8A4B08" />
        </Pressable>
        <FlatList
          data={scoreInfo?.ruleUserTaskInfos ?? []}
          keyExtractor={({ activityType }, at) => `${activityType} ${at}`}
          renderItem={({ item }) => <TaskItem {...item} onLeave={onClose} />}
          showsVerticalScrollIndicator={false}
          style={{ height: (height - 150) * 0.8 - 130 }}
          contentContainerStyle={styles.list}
        />
      </GradientView>
    </KitModal>
  );
}

/**
 * The negative margin lets the panel, which is drawn later, cover the lowest 12 of the decoration.
 * The sheet is transparent so that the page's mask shows around the picture.
 */
const styles = createStyle({
  sheet: { backgroundColor: 'transparent' },
  head: { alignItems: 'center' },
  decoration: { width: 301, height: 140, marginBottom: -12 },
  close: { position: 'absolute', top: 8, right: 12 },
  panel: { paddingTop: 16, borderTopLeftRadius: 16, borderTopRightRadius: 16, overflow: 'hidden' },
  balance: {
    alignSelf: 'center',
    height: 32,
    paddingHorizontal: 16,
    borderRadius: 16,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
    backgroundColor: '$white',
  },
  balanceText: { fontSize: 14, fontWeight: '600', color: '#8A4B08' },
  list: { padding: 12, rowGap: 8 },
  pressed: { opacity: 0.7 },
});
