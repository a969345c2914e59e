/*
 * Shows a popup with two columns, first-level channels on the left and the lower channels of the
 * current one on the right. Columns loads both levels and works out which row is current in each,
 * Column only draws rows and reports taps. Taps change local state alone; the parent hears of a
 * choice through onChange when the confirm button is pressed. The first level must be known before
 * the second can be asked for.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { Icon } from '@/components/icons/Icon';
import { PopupModal } from '@/components/overlay/PopupModal';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle, themes } from '@/components/theme';
import { useRecord } from '@/kernel/useRecord';
import { type CustomerChannel, getChannel, getFirstChannel, TOP_CHANNEL } from '../papersApi';

/**
 * On the way in only the id is used, to find the rows to preselect; on the way out the name comes
 * with it.
 */
type Chosen = { id: number; name?: string };
type Props = {
  visible: boolean;
  value?: Chosen;
  onClose: () => void;
  onChange: (channel: Chosen) => void;
};

/** Chooses the customer channel of a shop (its kind of store, which sets its prices) on two levels. */
export function CustomerChannelPicker({ visible, onClose, ...choice }: Props) {
  // Columns is mounted only while the popup is visible, so each opening loads afresh and forgets
  // the taps of the last one. Neither confirming nor tapping closes the popup here: the parent
  // must set visible to false.
  return (
    <PopupModal
      visible={visible}
      title="请选择客户渠道"
      useScrollView={false}
      onClose={onClose}
      style={styles.sheet}
      bodyStyle={styles.body}
    >
      {visible && <Columns {...choice} />}
    </PopupModal>
  );
}

function Columns({ value, onChange }: Pick<Props, 'value' | 'onChange'>) {
  // Runs with an empty dependency list, so a value that changes while the popup is open doesn't
  // load this again.
  const firsts = useRecord(async () => {
    // Both requests run side by side, and if one fails the whole load fails. The lookup's null is
    // turned into an empty list first, because the `= []` default covers undefined only and
    // destructuring null would throw.
    const [channels, [known] = []] = await Promise.all([
      getChannel(TOP_CHANNEL),
      value ? getFirstChannel(value.id).then((found) => found ?? []) : [],
    ]);
    return { channels: channels ?? [], knownId: known?.pid };
  }, []);
  const [pressed, press] = useState<number>();
  const [picked, pick] = useState<CustomerChannel>();
  // The tapped channel wins, then the parent of the preset value, then the first in the list.
  // While the first level is loading, or if it is empty, this is undefined and no second level is
  // requested.
  const firstId = pressed ?? firsts.value?.knownId ?? firsts.value?.channels[0]?.id;
  // The lower channels of the one tapped last; late answers for another one are dropped.
  const seconds = useRecord(() => (firstId ? getChannel(firstId) : undefined), [firstId]);
  const offered = seconds.value ?? [];
  // Searching by id among the offered rows makes a pick under another first-level channel not
  // count. Say the preset is 12 under channel 1, and channel 2 offers 21 and 22: tapping channel 2
  // selects 21, picking 22 selects 22, and going back to channel 1 selects 12 again. With no rows
  // it is undefined and the confirm button is off.
  const chosen =
    offered.find(({ id }) => id === picked?.id) ??
    offered.find(({ id }) => id === value?.id) ??
    offered[0];
  return (
    <>
      <RecordPlace record={firsts}>
        {({ channels }) => (
          <View style={styles.columns}>
            <Column rows={channels} chosenId={firstId} onChoose={({ id }) => press(id)} />
            <View style={styles.second}>
              <Text style={styles.caption}>请选择二级渠道</Text>
              <RecordPlace record={seconds}>
                {(rows) => <Column rows={rows} chosenId={chosen?.id} onChoose={pick} hasMark />}
              </RecordPlace>
            </View>
          </View>
        )}
      </RecordPlace>
      <PrimaryButton
        title="确定"
        enabled={chosen !== undefined}
        style={styles.confirm}
        onPress={() => chosen && onChange({ id: chosen.id, name: chosen.name })}
      />
    </>
  );
}

type ColumnProps = {
  rows: readonly CustomerChannel[];
  chosenId?: number;
  onChoose: (channel: CustomerChannel) => void;
  hasMark?: boolean;
};

/** It opens with the chosen row in sight. */
function Column({ rows, chosenId, onChoose, hasMark }: ColumnProps) {
  const list = useRef<ScrollView>(null);
  // A ref and not state, as setting it must not draw the column again.
  const isPlaced = useRef(false);
  return (
    <ScrollView ref={list} style={styles.column}>
      {rows.map((row) => {
        // The chosen row gets a tick in a column with hasMark, and a background in one without.
        const isChosen = row.id === chosenId;
        return (
          <Pressable
            key={row.id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={[styles.row, isChosen && !hasMark && styles.current]}
            onPress={() => onChoose(row)}
            onLayout={({ nativeEvent }) => {
              // Row positions are known only at layout, so the scroll waits for the chosen row's
              // own event. It happens once; later layouts must not pull the list away from where
              // the user has scrolled.
              if (!isChosen || isPlaced.current) return;
              isPlaced.current = true;
              // Stops one row early, so the row above stays in sight: a row at 480 scrolls the
              // list to 432.
              list.current?.scrollTo({ y: nativeEvent.layout.y - ROW, animated: false });
            }}
          >
            <Text numberOfLines={2} style={[styles.name, isChosen && styles.chosen]}>
              {row.name}
            </Text>
            {isChosen && hasMark ? (
              <Icon type="ic-zorva-checked" size={16} color={themes.$primaryColor} />
            ) : null}
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * Used both as the rows' least height and as the scroll offset above, so the two stay in step. Two
 * text lines of 20 fit into it.
 */
const ROW = 48;

const styles = createStyle({
  sheet: { height: 440, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  body: { paddingHorizontal: 0 },
  columns: { flex: 1, flexDirection: 'row' },
  column: { flex: 1 },
  second: { flex: 2 },
  caption: { paddingHorizontal: 16, paddingBottom: 8, fontSize: 12, color: '$inkFaint' },
  row: {
    minHeight: ROW,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  current: { backgroundColor: '$colorBackground' },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$ink' },
  chosen: { fontWeight: '600', color: '$primaryColor' },
  confirm: { margin: 12 },
});
