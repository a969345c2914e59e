import { useEffect, useState } from 'react';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { themes } from '@/components/theme';
import { nameWithCount } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { getTaskStatistics, postTaskList } from '../api';
import { TaskItem } from '../components/TaskItem';
import { TAB_ITEMS } from '../constants';
import { useOperationGroup } from '../lib/useOperationGroup';
import { TAB_KEYS, type TaskStatus } from '../taskStatus';

/** How long the page waits for the counts that decide which tab shows first. */
const PATIENCE = 3000;

/** The shop's display tasks, with a tab for each status. */
export default function MyTaskList({ navigation, route }: ScreenProps<'MyTaskList'>) {
  const counts = useRecord(getTaskStatistics, [], { reloadOnShow: true });
  const [first, setFirst] = useState<TaskStatus>();
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  // If the shop has tasks under way, their tab shows first. Later counts don't change the tab.
  if (first === undefined && (!counts.loading || isLate))
    setFirst(counts.value?.underwayCount ? TAB_KEYS.PROCESSING : TAB_KEYS.RECEIVE);
  const status = route.params.status ?? first;

  const paging = usePagedList({
    load: ({ pageNo }) => postTaskList(status ?? TAB_KEYS.RECEIVE, pageNo),
    query: [status],
    enabled: status !== undefined,
    reloadOnShow: true,
  });
  const { handleBtnClick, isBusy, dialog } = useOperationGroup(() =>
    Promise.all([paging.reload(), counts.reload()]),
  );

  return (
    <ListPage
      title="我的任务"
      paging={paging}
      busy={isBusy}
      // A task received twice is listed twice, each with its own `userTaskId`; before that there is none.
      idOf={({ taskId, userTaskId }) => `${taskId} ${userTaskId ?? ''}`}
      renderItem={({ item }) => <TaskItem task={item} onAction={handleBtnClick} />}
      empty={status === undefined ? <LoadingOverlay loading /> : <EmptyInterface />}
      footerTexts={{ end: '没有更多啦!' }}
      onRefresh={counts.reload}
    >
      <UnderlineTabs
        tabs={TAB_ITEMS.map(({ key, name, numKey }) => ({
          key: `${key}`,
          title: nameWithCount(name, counts.value && (counts.value[numKey] ?? 0)),
        }))}
        page={`${status}`}
        tabBarBackgroundColor={themes.$white}
        tabBarActiveTextColor={themes.$primaryColor}
        goToPage={(at) => {
          navigation.setParams({ status: TAB_ITEMS[at]?.key });
          counts.reload();
        }}
      />
      {dialog}
    </ListPage>
  );
}
