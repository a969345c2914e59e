import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';

type Props = {
  task: { taskName?: string; taskDetails?: string };
  busy?: boolean;
  /** Stands at the foot. */
  children?: ReactNode;
};

/** What a task asks for. */
export const TaskPage = ({ task, busy = false, children }: Props) => (
  <SafePage bottomColor={children ? themes.$white : undefined}>
    <Header title="任务详情" />
    <View style={styles.fill}>
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.name}>
          {task.taskName}
        </Text>
        <Text style={styles.details}>{task.taskDetails}</Text>
      </ScrollView>
      {children}
      <LoadingOverlay loading={busy} />
    </View>
  </SafePage>
);

const styles = createStyle({
  fill: { flex: 1 },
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
