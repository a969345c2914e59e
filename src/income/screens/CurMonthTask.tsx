/*
 * Loads the month's tasks in a single request and lists them as cards. Tapping a card opens
 * CurTaskHandle with the id, name and details of that row, packed by writeParam.
 */
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { getCurMonthTaskList } from '../api';
import { TaskCard } from '../components/TaskCard';

/** A salesman's tasks of this month. */
export default function CurMonthTask() {
  // A null answer becomes an empty array, so the list always gets rows it can count.
  const paging = usePagedList({
    // The platform sends all rows in one answer.
    load: async () => ({ data: (await getCurMonthTaskList()) ?? [] }),
    reloadOnShow: true,
  });
  return (
    <ListPage
      title="当月任务"
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item }) => (
        <TaskCard
          task={item}
          onPress={() => {
            // Only these three fields travel to the next screen; a field that it needs from the
            // route has to be added here as well.
            const { id, taskName, taskDetails } = item;
            NavigationService.navigate('CurTaskHandle', {
              task: writeParam({ id, taskName, taskDetails }),
            });
          }}
        />
      )}
    />
  );
}
