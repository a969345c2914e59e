/*
 * Lists received tasks one state at a time, with the tabs choosing the state. The state is the
 * query of the list, so each tab loads its own pages. Tapping a row opens TasViewHandle with the
 * model of that row, which decides there whether the report is read or written.
 */
import { useState } from 'react';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { getTaskList } from '../api';
import { TaskCard } from '../components/TaskCard';
import { TASK_STATES, type TaskState } from '../constants';

/** The tasks that a salesman has received, with a tab for each state. */
export default function TaskList() {
  // Holds the whole entry and not just its key, since the load needs both `key` and `model`.
  const [state, setState] = useState<TaskState>(TASK_STATES[0]);
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // `total` has to be passed on next to the wrapped rows, because mapping them builds a new
      // answer that would otherwise lose it.
      const { data, total } = await getTaskList({ status: state.key, pageNo, pageSize: 20 });
      // Each row keeps the `model` of its own tab, even while the next tab loads.
      return { data: data.map((task) => ({ task, model: state.model })), total };
    },
    query: [state],
    reloadOnShow: true,
  });
  return (
    <ListPage
      title="激励任务"
      paging={paging}
      idOf={({ task }) => task.id}
      renderItem={({ item: { task, model } }) => (
        <TaskCard
          task={task}
          onPress={() => {
            // The model comes from the row and not from the current tab, so a row tapped during a
            // change of tab still opens in its own mode.
            const { id, taskName, taskDetails } = task;
            const param = writeParam({ id, model, taskName, taskDetails });
            NavigationService.navigate('TasViewHandle', { param });
          }}
        />
      )}
    >
      <UnderlineTabs
        tabs={TASK_STATES}
        page={state.key}
        tabBarBackgroundColor={themes.$white}
        onChange={setState}
      />
    </ListPage>
  );
}
