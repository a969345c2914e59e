/*
 * Shows a popup with the user's points and a list of tasks that earn more. The parent controls
 * `visible` and supplies the record; nothing is loaded or changed here. The button of an open task
 * leads through `openTask` to the screen that belongs to its code, and then calls `onClose`. The
 * line with the balance leads to the page about the points.
 */
import { FlatList, Pressable, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { type IntegralTask, IntegralTaskCode, type UserIntegralTask } from './integral';
import { pointsDecoration, pointsIcon } from './pictures';

type Props = {
  visible: boolean;
  onClose: () => void;
  /**
   * May be missing, for instance while the parent has no record yet: the popup then shows 0 points
   * and an empty list. Several tasks may share one `activityType`, which is why the keys of the
   * list also contain the position.
   */
  scoreInfo?: UserIntegralTask | null;
};

/** Opens the place where a task is done. */
function openTask(code: number) {
  // There is no default branch: an unknown code, or the NaN that comes from a type that is no
  // number, opens nothing and raises no error. A new task code needs a case here before its button
  // leads anywhere.
  switch (code) {
    // These three have no screen of their own and share the home page.
    case IntegralTaskCode.home:
    case IntegralTaskCode.activityPage:
    case IntegralTaskCode.sharing:
      return NavigationService.navigate('HomeBusiness');
    case IntegralTaskCode.goodsSource:
    case IntegralTaskCode.addToCart:
      return NavigationService.navigate('GoodsSource');
    case IntegralTaskCode.search:
      return NavigationService.navigate('SearchPop');
    case IntegralTaskCode.payment:
      return NavigationService.navigate('Cart');
    // Opens the orders at the tab named by `tab`, not at the tab shown by default.
    case IntegralTaskCode.receipt:
      return NavigationService.navigate('Orders', { tab: 'unreceived' });
  }
}

/** What can be done today for points, and how many there are. */
export default function IntegralTaskPopup({ visible, onClose, scoreInfo }: Props) {
  // The list gets a fixed height from the window, whatever the number of tasks. At 800 it is (800
  // - 150) * 0.8 - 130 = 390; longer lists scroll inside it, so the head and the balance stay
  // visible.
  const { height } = useWindowDimensions();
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
          renderItem={({ item }) => <Task task={item} onLeave={onClose} />}
          showsVerticalScrollIndicator={false}
          style={{ height: (height - 150) * 0.8 - 130 }}
          contentContainerStyle={styles.list}
        />
      </GradientView>
    </KitModal>
  );
}

/**
 * One row of the list: picture, name with its reward, description and button. The name may shrink
 * to a cut line, so that a long one does not push the reward out of the row. A missing reward is
 * shown as +0.
 */
function Task({ task, onLeave }: { task: IntegralTask; onLeave: () => void }) {
  // Just the exact value `UN_FINISH` leaves a task open. Every other status, a missing one
  // included, counts as done, which fades and disables the button.
  const isDone = task.finishStatus !== 'UN_FINISH';
  return (
    <View style={styles.task}>
      <CachedImage source={task.imageUrl} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <Text numberOfLines={1} style={styles.name}>
            {task.activityName}
          </Text>
          <View style={styles.reward}>
            <Text style={styles.points}>+{task.rewardPoints ?? 0}</Text>
            <CachedImage source={pointsIcon} style={styles.pointsIcon} />
          </View>
        </View>
        <Text numberOfLines={1} style={styles.line}>
          {task.activityDesc}
        </Text>
      </View>
      <Pressable
        accessibilityRole="button"
        aria-disabled={isDone}
        disabled={isDone}
        onPress={() => {
          // The type is turned into a number because `switch` compares strictly, and the string
          // '3' would not match a 3. The popup is closed after this in any case, also when the
          // code had no screen to open.
          openTask(Number(task.activityType));
          onLeave();
        }}
        style={({ pressed }) => [styles.button, isDone && styles.done, pressed && styles.pressed]}
      >
        <Text style={styles.buttonText}>{isDone ? '已完成' : '去完成'}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The sheet is transparent, so the decoration stands free above the panel. Its negative margin of
 * 12 pulls the panel up over the lower edge of the picture.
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
  task: {
    minHeight: 64,
    padding: 12,
    borderRadius: 10,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    backgroundColor: '$white',
  },
  picture: { width: 40, height: 40, borderRadius: 8 },
  texts: { flex: 1, rowGap: 4 },
  nameRow: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  name: { flexShrink: 1, fontSize: 15, fontWeight: 'bold', color: '#333' },
  reward: {
    height: 18,
    paddingHorizontal: 6,
    borderRadius: 9,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 2,
    backgroundColor: '#FFF1DC',
  },
  points: { fontSize: 11, fontWeight: '600', color: '#E07A00' },
  pointsIcon: { width: 12, height: 12 },
  line: { fontSize: 12, color: '$lightGray' },
  button: {
    width: 80,
    height: 29,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  done: { opacity: 0.45 },
  pressed: { opacity: 0.7 },
  buttonText: { fontSize: 13, color: '$white' },
});
