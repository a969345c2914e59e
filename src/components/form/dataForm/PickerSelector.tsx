/*
 * Draws a form row that offers a list of items and stores the picked value in the form. The
 * caller's records are first reduced to pairs of label and value, the shape handed to `Choice`. A
 * pick is written through `useFormValue` and then reported to `handleOk`. What the row shows comes
 * from the argument `Choice` gives its child function, with the placeholder standing in when there
 * is none.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { Choice } from '../ChoiceRow';
import { DeleteMark } from './DeleteMark';
import { useFormValue } from './useFormValue';
import { RowLabel, rowStyles } from './WrapInput';

type Option = string | number;

export interface PickerSelectorProps {
  name: string;
  /** What can be chosen; the two keys say where an item has its text and its value. */
  data?: readonly object[];
  labelKey?: string;
  valueKey?: string;
  /** Called with the chosen value. */
  handleOk?: (chosen: Option) => unknown;
  label?: string;
  required?: boolean;
  placeholder?: string;
  noBottonBorder?: boolean;
  deleteBtn?: boolean;
  onDelete?: () => unknown;
}

/** A row of a form with one choice out of a few. */
export function PickerSelector({
  name,
  data = [],
  labelKey = 'label',
  valueKey = 'value',
  handleOk,
  label,
  required,
  placeholder = '请选择',
  noBottonBorder,
  deleteBtn,
  onDelete,
}: PickerSelectorProps) {
  const [value, write] = useFormValue<Option>(name);
  // With the keys 'name' and 'id', `{ id: 3, name: 'Tea' }` becomes `{ label: 'Tea', value: 3 }`.
  // A missing label turns into '', but a missing value stays undefined despite the cast, so each
  // record needs its `valueKey`.
  const items = data.map((item) => {
    const record = item as Record<string, Option>;
    return { label: String(record[labelKey] ?? ''), value: record[valueKey] as Option };
  });
  return (
    <View style={[rowStyles.row, styles.whole, noBottonBorder && rowStyles.last]}>
      <Choice
        title={label}
        data={items}
        value={value}
        placeholder={placeholder}
        onChange={(next) => {
          // The write comes first, so `handleOk` runs when the form has already been given the
          // value.
          write(next);
          handleOk?.(next);
        }}
        style={styles.row}
      >
        {(chosen) => (
          <>
            <RowLabel label={label} required={required} />
            <Text numberOfLines={1} style={[styles.choice, !chosen && styles.placeholder]}>
              {chosen ?? placeholder}
            </Text>
            <Icon type="item-down_arrow" size="xxs" color={themes.$lightGray} />
          </>
        )}
      </Choice>
      {deleteBtn ? <DeleteMark label={label} onDelete={onDelete} /> : null}
    </View>
  );
}

/**
 * `row` lets the choice fill the width that the delete mark beside it leaves free. The line height
 * of 50 gives the row its height.
 */
const styles = createStyle({
  whole: { columnGap: 12 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  choice: { flex: 1, fontSize: 14, lineHeight: 50, color: '$color_text_base' },
  placeholder: { color: '$color_text_placeholder' },
});
