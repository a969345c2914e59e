import type { ScreenProps } from '@/kernel/routes';
import { getCurMonthTaskList } from '../api';
import { TaskPage } from '../components/TaskPage';

/** A task of this month, to read. */
export default function CurTaskHandle({ route }: ScreenProps<'CurTaskHandle'>) {
  return <TaskPage task={route.params.task} list={getCurMonthTaskList} />;
}
