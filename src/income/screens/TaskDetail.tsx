/*
 * Shows one offered task with a button to receive it. The page gets the task from the route and
 * the request for offered tasks as its `list`.
 */
import { ButtonBar } from '@/components/button/ButtonBar';
import { leave } from '@/components/page/leave';
import type { ScreenProps } from '@/kernel/routes';
import { getTaskData } from '../api';
import { TaskPage } from '../components/TaskPage';
import { useReceiveTask } from '../lib/useReceiveTask';

/** A task that a salesman can receive. */
export default function TaskDetail({ navigation, route }: ScreenProps<'TaskDetail'>) {
  const { task } = route.params;
  // Passes leaving the screen as the callback, where the list of offers passes a reload.
  const { receive, isReceiving } = useReceiveTask(() => leave(navigation));
  return (
    <TaskPage task={task} list={getTaskData} busy={isReceiving}>
      <ButtonBar text="领取任务" onPress={() => receive(task.id)} />
    </TaskPage>
  );
}
