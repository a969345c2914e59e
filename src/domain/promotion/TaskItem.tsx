/*
 * Shows a task with its picture, text and reward, and a button that opens the page where it can be
 * done. The task's status decides the button's words and look, and together with opensDone whether
 * it can be pressed. A press goes through openTask, which maps the task's code to a page, and then
 * tells the owner through onLeave.
 */
import { Pressable, Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { type IntegralTask, IntegralTaskCode } from './integral';
import { pointsIcon } from './pictures';

/** Opens the place where a task is done. */
function openTask(code: number) {
  // Several codes share a page. A code without a case opens nothing and raises no error, so a new
  // kind of task needs a case here.
  switch (code) {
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
    // Passes a tab along, so that the orders open on the unreceived ones.
    case IntegralTaskCode.receipt:
      return NavigationService.navigate('Orders', { tab: 'unreceived' });
  }
}

/**
 * The fields of the task are passed as single props beside the two options, and the component
 * gathers them again into one object.
 */
type Props = IntegralTask & {
  /** Lets the user open tasks that he has done, too. */
  opensDone?: boolean;
  /** Called after the page for the task was opened. */
  onLeave?: () => void;
};

/** A task that earns points, with a button that opens the page for it. */
export function TaskItem({ opensDone = false, onLeave, ...task }: Props) {
  // Whatever differs from this one status counts as done, a missing status included.
  const isDone = task.finishStatus !== 'UN_FINISH';
  // An unfinished task can be opened in either case. A finished one is closed by default; with
  // opensDone it opens its page, though the button still says that it is done and stays dimmed.
  const isClosed = isDone && !opensDone;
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
        accessibilityLabel={`${task.activityName}${isDone ? '已完成' : '去完成'}`}
        aria-disabled={isClosed}
        disabled={isClosed}
        onPress={() => {
          // The navigation is started before the owner hears of it, so an owner that closes its
          // popup in onLeave does so with the new page already requested.
          openTask(task.activityType);
          onLeave?.();
        }}
        style={({ pressed }) => [styles.button, isDone && styles.done, pressed && styles.pressed]}
      >
        <Text style={styles.buttonText}>{isDone ? '已完成' : '去完成'}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The name may shrink, so a long one is cut short and does not push the reward out of the row. In
 * the button's style list, pressed comes after done, so its opacity of 0.7 replaces the 0.45
 * during a press.
 */
const styles = createStyle({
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
  name: { flexShrink: 1, fontSize: 15, fontWeight: 'bold', color: '$darkGray' },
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
