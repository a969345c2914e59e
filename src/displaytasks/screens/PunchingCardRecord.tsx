/*
 * Lists a task's check-in photos week by week, below its status, requirements and progress. One
 * record, loaded by the `id` from the route, feeds it all: `taskInfo` and the weeks are split off,
 * and the remaining fields go as a whole to the status bar and the progress. The page only reads
 * and changes nothing.
 */
import { Text, View } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { PhotoWall } from '@/components/upload/PhotoWall';
import { formatDate } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { getCheckInRecord } from '../api';
import { CheckInProgress } from '../components/CheckInProgress';
import { TaskStatusBar } from '../components/TaskStatusBar';
import { TAB_KEYS } from '../taskStatus';

/** The photos with which the shop has proved its display, week by week. */
export default function PunchingCardRecord({ route }: ScreenProps<'PunchingCardRecord'>) {
  const { id } = route.params;
  const record = useRecord(() => getCheckInRecord(id), [id]);
  return (
    <RecordPage title="打卡记录" record={record} contentStyle={styles.content}>
      {({ taskInfo, perWeekCardRecords, ...task }) => {
        // Weeks are numbered from the end of the list, so the first one gets the highest number:
        // of three weeks, index 0 is 第3 周 and index 2 is 第1 周. This relies on the latest week
        // coming first. Each week's `beginWeek` is its key and has to be unique.
        const weeks = perWeekCardRecords ?? [];
        // Missed check-ins are marked only once the task is no longer under way. Each check-in
        // shows its first picture, with an empty URL if it has none.
        return (
          <>
            <TaskStatusBar {...task} />
            <View style={styles.card}>
              <Text style={styles.title}>打卡要求</Text>
              <Text style={styles.text}>
                {`总打卡次数${taskInfo?.totalCard ?? 0}次，每周打卡${taskInfo?.perWeekCard ?? 0}次 ${taskInfo?.frontWeekCardDays ?? ''}打卡`}
              </Text>
            </View>
            <View style={styles.card}>
              <Text style={styles.title}>打卡进度</Text>
              <CheckInProgress {...task} showsMissing={task.status !== TAB_KEYS.PROCESSING} />
            </View>
            {weeks.map(({ beginWeek, endWeek, userCheckInInfoList }, at) => (
              <PhotoWall
                key={`${beginWeek}`}
                name={`第${weeks.length - at} 周`}
                infoText={`${formatDate(beginWeek, 'day')} - ${formatDate(endWeek, 'day')}`}
                previewMode="picture"
                photos={(userCheckInInfoList ?? []).map(({ images, week, checkInTime }) => ({
                  url: images?.[0] ?? '',
                  label: `${week}\n${formatDate(checkInTime, '', 'MM/dd HH:mm:ss')}`,
                }))}
                style={styles.card}
              />
            ))}
          </>
        );
      }}
    </RecordPage>
  );
}

/**
 * The cards have no `rowGap`, so the titles bring their own margin.
 */
const styles = createStyle({
  content: { padding: 12, rowGap: 12 },
  card: { padding: 12, borderRadius: 8, backgroundColor: '$white' },
  title: { marginBottom: 8, fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '$ink' },
  text: { fontSize: 14, lineHeight: 22, color: '$inkSoft' },
});
