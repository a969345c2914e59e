/*
 * Lists customer groups in a popup, either as checkboxes or, without onChange, as plain names of
 * the chosen ones. Ticks are kept locally and reach the parent only through the confirm button.
 * The popup is visible whenever this is mounted, so the parent opens and closes it by mounting and
 * unmounting.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { CheckMark } from '@/components/form/KitCheckbox';
import { PopupModal } from '@/components/overlay/PopupModal';
import { createStyle } from '@/components/theme';
import type { CustomerGroup } from '../papersApi';

type Props = {
  groups: readonly CustomerGroup[];
  value: readonly number[];
  onClose: () => void;
  /** Without it the chosen groups are only shown. */
  onChange?: (ids: number[]) => void;
};

/** The groups that a shop belongs to. */
export function CustomerGroupPicker({ groups, value, onClose, onChange }: Props) {
  // Takes value at mount only; a later change of the prop doesn't alter the ticks.
  const [ticked, setTicked] = useState(value);
  const shown = onChange ? groups : groups.filter(({ id }) => value.includes(id));
  const toggle = (id: number) =>
    setTicked(ticked.includes(id) ? ticked.filter((other) => other !== id) : [...ticked, id]);
  return (
    <PopupModal
      visible
      title={onChange ? '请选择客户组' : '已选客户组'}
      onClose={onClose}
      hasFooter={Boolean(onChange)}
      footerProps={{
        btnText: '确定',
        // Filters the shown groups, not the ticks, so ids come out in list order and unknown ones
        // drop out: groups 3, 5, 7 with ticks 9, 7, 3 give 3, 7.
        onPress: () => onChange?.(shown.map(({ id }) => id).filter((id) => ticked.includes(id))),
      }}
      style={styles.sheet}
    >
      {shown.map(({ id, tagName }) =>
        onChange ? (
          <Pressable
            key={id}
            accessibilityRole="checkbox"
            aria-checked={ticked.includes(id)}
            style={styles.row}
            onPress={() => toggle(id)}
          >
            <Text style={styles.name}>{tagName}</Text>
            <CheckMark checked={ticked.includes(id)} />
          </Pressable>
        ) : (
          <Text key={id} style={[styles.row, styles.name]}>
            {tagName}
          </Text>
        ),
      )}
    </PopupModal>
  );
}

const styles = createStyle({
  sheet: { height: 440, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingVertical: 14,
    borderBottomWidth: 0.5,
    borderBottomColor: '$line',
  },
  name: { flex: 1, fontSize: 15, lineHeight: 20, color: '$ink' },
});
