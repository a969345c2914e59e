/*
 * Draws the history of a claim as steps, from a record that the caller loads and hands in.
 * RecordPlace passes on the loaded entries, shownEntries selects from them, and each one left
 * becomes a step whose text and button come from Event. Two marks are independent of each other:
 * the step's status follows its position, the colours follow the claim's present status.
 */
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { RecordPlace } from '@/components/page/RecordPlace';
import { RetryLine } from '@/components/page/RetryLine';
import { Steps } from '@/components/page/Steps';
import { createStyle, themes } from '@/components/theme';
import { InfoCard } from '@/domain/order/InfoCard';
import { formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { Loaded } from '@/kernel/useRecord';
import type { AfterSaleLogEntry, ReverseOrder } from '../api';
import { parcelOf, shownEntries } from '../lib/claimLog';

/**
 * The retry line appears only when loading failed, no value is held and no new attempt is running.
 * A failed reload therefore keeps the entries already on screen. Until there is a value, the place
 * is at least 44 high.
 */
type Props = { log: Loaded<AfterSaleLogEntry[]>; reverseOrder: ReverseOrder };

/** What has happened to a claim, the newest first. */
export const AfterSaleLog = ({ log, reverseOrder }: Props) => (
  <InfoCard title="订单跟踪">
    {log.failure && !log.value && !log.loading ? (
      <RetryLine onReload={log.reload} style={styles.retry} />
    ) : (
      <View style={log.value ? undefined : styles.place}>
        <RecordPlace record={log}>
          {(entries) => (
            <Steps size="small" style={styles.steps}>
              {shownEntries(entries).map((entry, at) => {
                // Compares status codes, not positions: if several shown entries carry the claim's
                // present code, all of them are highlighted.
                const isPresent = entry.currentStatus?.code === reverseOrder.status?.code;
                // Position 0 gets "process", the later ones "wait".
                return (
                  <Steps.Step
                    key={entry.id}
                    status={at ? 'wait' : 'process'}
                    title={
                      <Text
                        style={[
                          styles.time,
                          { color: isPresent ? themes.$primaryColor : themes.$colorTextNote },
                        ]}
                      >
                        {formatDate(entry.datetimeHappened)}
                      </Text>
                    }
                    description={
                      <Event entry={entry} reverseOrder={reverseOrder} isPresent={isPresent} />
                    }
                  />
                );
              })}
            </Steps>
          )}
        </RecordPlace>
      </View>
    )}
  </InfoCard>
);

type EventProps = { entry: AfterSaleLogEntry; reverseOrder: ReverseOrder; isPresent: boolean };

function Event({ entry, reverseOrder, isPresent }: EventProps) {
  // Text, button label and parcel come together. Without a result the entry is a plain one: it
  // shows its own status text and no button.
  const shipment = parcelOf(entry, reverseOrder);
  // The empty object lets the destructuring work when there is no shipment or no parcel. The short
  // names are those of the route's parameters, where null is turned into undefined.
  const { expressCorpName: nm, expressCorpNo: no, trackingNumber: tno } = shipment?.parcel ?? {};
  return (
    <View style={styles.event}>
      <Text style={[styles.text, isPresent && styles.present]}>
        {shipment?.text ?? entry.currentStatusDisplay}
      </Text>
      {shipment ? (
        <ActionButton
          isHighlight
          actionText={shipment.button}
          styles={styles.button}
          textStyle={styles.buttonText}
          onPress={() =>
            NavigationService.navigate('OrderLogistics', {
              nm: nm ?? undefined,
              no: no ?? undefined,
              tno: tno ?? undefined,
            })
          }
        />
      ) : null}
    </View>
  );
}

/**
 * `flexShrink` lets a long text wrap beside the button, which has a fixed width of 85, instead of
 * pushing it out of the row.
 */
const styles = createStyle({
  place: { minHeight: 44 },
  retry: { paddingVertical: 12 },
  steps: { paddingTop: 6 },
  time: { fontSize: 13, lineHeight: 20 },
  event: { marginTop: 2, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: '$lightGray' },
  present: { color: '$darkGray' },
  button: { width: 85, height: 24, marginVertical: 0 },
  buttonText: { fontSize: 11 },
});
