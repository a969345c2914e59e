import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = {
  finishCard?: number | null;
  totalCard?: number | null;
  /** Also tells how many check-ins are missing, for a task that has ended. */
  showsMissing?: boolean;
};

/** How many of a task's check-ins are done. It may be more than the task asks for. */
export function CheckInProgress({ finishCard, totalCard, showsMissing = false }: Props) {
  const done = Number(finishCard) || 0;
  const total = Number(totalCard) || 0;
  const part = total > 0 ? Math.min(done / total, 1) : 0;
  return (
    <View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${part * 100}%` }]} />
      </View>
      <View style={styles.line}>
        <Text style={styles.text}>
          已打卡<Text style={styles.done}>{done}</Text>次
          {showsMissing ? (
            <>
              /缺卡<Text style={styles.missing}>{Math.max(total - done, 0)}</Text>次
            </>
          ) : null}
        </Text>
        <Text style={styles.text}>{`总打卡次数${total}次`}</Text>
      </View>
    </View>
  );
}

const styles = createStyle({
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: '$line' },
  fill: { height: 8, borderRadius: 4, backgroundColor: '#00B42A' },
  line: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  text: { fontSize: 13, lineHeight: 20, color: '$inkSoft' },
  done: { color: '#00B42A' },
  missing: { color: '$primaryColor' },
});
