/*
 * Loads the events of one parcel and draws them as a vertical list of steps in a card. `useRecord`
 * runs the loader for the given courier code and tracking number, and `RecordPlace` hands the
 * loaded events to the steps. A parcel without events gets one made-up event, so the list is never
 * empty once loaded.
 */
import { Text, View } from 'react-native';
import { RecordPlace } from '@/components/page/RecordPlace';
import { Steps } from '@/components/page/Steps';
import { createStyle, whiteCard } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';
import { useRecord } from '@/kernel/useRecord';
import { getShipmentTimeline, type TrackEvent } from '../api';

type Props = {
  corpCode?: string;
  trackingNum?: string;
  /** Drawn without a gap below the card above it. */
  isJoined?: boolean;
};

/** The places that a parcel has passed. Without a tracking number they are unknown. */
export function LogisticsTimeline({ corpCode = '', trackingNum = '', isJoined }: Props) {
  // Both values the loader reads are listed as dependencies; leaving one out could keep the events
  // of another parcel on screen.
  const track = useRecord(async (): Promise<TrackEvent[]> => {
    // Without a tracking number no request is made. That case, a null reply and an empty reply all
    // end in the same single notice, dated with the server's clock.
    const events = trackingNum ? await getShipmentTimeline({ corpCode, trackingNum }) : [];
    return events?.length
      ? events
      : [{ context: '暂无物流信息', formatTime: formatDate(serverNow()) }];
  }, [corpCode, trackingNum]);
  // Until there is a value the place keeps a height of 340. The first event is marked as in
  // progress and the later ones as finished, which relies on the newest coming first.
  return (
    <View style={[styles.card, isJoined && styles.joined]}>
      <Text accessibilityRole="header" style={styles.title}>
        订单跟踪
      </Text>
      <View style={track.value ? undefined : styles.place}>
        <RecordPlace record={track}>
          {(events) => (
            <Steps size="small">
              {events.map(({ context, formatTime }, at) => (
                <Steps.Step
                  // biome-ignore lint/suspicious/noArrayIndexKey: a courier may say the same twice
                  key={at}
                  title={context}
                  description={formatTime}
                  status={at ? 'finish' : 'process'}
                />
              ))}
            </Steps>
          )}
        </RecordPlace>
      </View>
    </View>
  );
}

const styles = createStyle({
  card: { ...whiteCard, padding: 16 },
  joined: { marginTop: 0, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  title: { marginBottom: 12, fontSize: 15, fontWeight: 'bold', color: '$darkGray' },
  place: { minHeight: 340 },
});
