/*
 * Shows a task's name and description, with room for the caller's button at the foot. A task
 * passed on with its name is shown without a request; one that has just an id is searched for in
 * `list`.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { useRecord } from '@/kernel/useRecord';
import { findTask, type OpenedTask } from '../lib/findTask';

type Props = {
  task: OpenedTask;
  /** Loads the list that has the task. */
  list: Parameters<typeof findTask>[1];
  /**
   * Covers the caller's own action, such as sending; the loading of the task is tracked by
   * `record`.
   */
  busy?: boolean;
  /** A button at the foot of the page. */
  children?: ReactNode;
};

/** The page with a task's description. */
export function TaskPage({ task, list, busy, children }: Props) {
  // Depends on the id alone, so a `list` function or `task` object created anew on each render
  // doesn't load again. If the list lacks the id, the result is undefined, for which the page has
  // its `absent` text.
  const record = useRecord(() => findTask(task, list), [task.id]);
  return (
    <RecordPage title="任务详情" record={record} absent="任务不存在" busy={busy} footer={children}>
      {({ taskName, taskDetails }) => (
        <View style={styles.content}>
          <Text accessibilityRole="header" style={styles.name}>
            {taskName}
          </Text>
          <Text style={styles.details}>{taskDetails}</Text>
        </View>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  content: { margin: 12, padding: 16, rowGap: 16, borderRadius: 8, backgroundColor: '$white' },
  name: {
    fontSize: 20,
    lineHeight: 28,
    fontWeight: '600',
    textAlign: 'center',
    color: '$ink',
  },
  details: { fontSize: 15, lineHeight: 24, color: '$inkSoft' },
});
