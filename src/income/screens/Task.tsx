/*
 * Lists the tasks on offer, each with a button that receives it at once. Pressing the card
 * elsewhere opens TaskDetail, where the same task can be received after reading it. Both screens
 * share useReceiveTask and differ in the callback they give it: this list passes its own reload.
 */
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { getTaskData, type SalesmanTask } from '../api';
import { taskStyles } from '../components/TaskCard';
import { periodText } from '../lib/periodText';
import { useReceiveTask } from '../lib/useReceiveTask';

/** The tasks that a salesman can receive. */
export default function Task() {
  // A null answer is turned into an empty array, so it shows as an empty list.
  const paging = usePagedList({
    // The platform sends all rows in one answer.
    load: async () => ({ data: (await getTaskData()) ?? [] }),
    reloadOnShow: true,
  });
  // One flag serves the whole page, so receiving any one task marks the entire list as busy, not
  // just its row.
  const { receive, isReceiving } = useReceiveTask(paging.reload);
  return (
    <ListPage
      title="品牌任务"
      paging={paging}
      busy={isReceiving}
      idOf={({ id }) => id}
      renderItem={({ item }) => <Offer task={item} onReceive={() => receive(item.id)} />}
    />
  );
}

/**
 * Does not send anything itself: the row gives it `onReceive`, already bound to the id of its
 * task.
 */
function Offer({ task, onReceive }: { task: SalesmanTask; onReceive: () => void }) {
  // These three are all that the detail screen gets from here; bonus and period are shown on the
  // card only.
  const { id, taskName, taskDetails } = task;
  return (
    <PressCard
      style={taskStyles.card}
      onPress={() =>
        NavigationService.navigate('TaskDetail', {
          task: writeParam({ id, taskName, taskDetails }),
        })
      }
    >
      <View style={taskStyles.texts}>
        <CardTitle name={taskName}>
          <Text style={taskStyles.name}>{taskName}</Text>
        </CardTitle>
        <Text style={taskStyles.fact}>
          任务奖励:<Text style={taskStyles.bonus}>{formatPrice(task.taskBonus)}</Text>元
        </Text>
        <Text style={taskStyles.fact}>{`任务时间:${periodText(task, '-')}`}</Text>
      </View>
      <KitButton
        type="primary"
        size="small"
        accessibilityLabel={`领取 ${taskName}`}
        onPress={onReceive}
      >
        领取
      </KitButton>
    </PressCard>
  );
}
