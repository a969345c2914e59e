import { useState } from 'react';
import { Keyboard, Pressable, Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import { DeleteMark } from './DeleteMark';
import { FieldLabel } from './FieldLabel';
import { useFormValue } from './useFormValue';
import { rowStyles } from './WrapInput';

type Choice = string | number;

export interface PickerSelectorProps {
  name: string;
  /** What can be chosen; the two keys say where an item has its text and its value. */
  data?: readonly object[];
  labelKey?: string;
  valueKey?: string;
  /** Told the chosen value. */
  handleOk?: (chosen: Choice) => unknown;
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
  const [value, write] = useFormValue<Choice>(name);
  const [isOpen, setIsOpen] = useState(false);

  const items = data.map((item) => {
    const record = item as Record<string, Choice>;
    return { label: String(record[labelKey] ?? ''), value: record[valueKey] as Choice };
  });
  const chosen = items.find((item) => item.value === value);

  function open() {
    Keyboard.dismiss();
    setIsOpen(true);
  }
  function choose(next: Choice) {
    setIsOpen(false);
    write(next);
    handleOk?.(next);
  }

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${label ?? ''} ${chosen?.label ?? placeholder}`.trim()}
        onPress={open}
        style={[rowStyles.row, noBottonBorder && rowStyles.last]}
      >
        <FieldLabel label={label} required={required} style={rowStyles.label} />
        <Text numberOfLines={1} style={[styles.choice, !chosen && styles.placeholder]}>
          {chosen?.label ?? placeholder}
        </Text>
        <Icon type="item-down_arrow" size="xxs" color={themes.$lightGray} />
        {deleteBtn ? <DeleteMark label={label} onDelete={onDelete} /> : null}
      </Pressable>
      <PickerSheet
        visible={isOpen}
        title={label}
        data={items}
        currentValue={chosen?.value}
        handleCancel={() => setIsOpen(false)}
        handleOk={choose}
      />
    </>
  );
}

const styles = createStyle({
  choice: { flex: 1, fontSize: 14, lineHeight: 50, color: '$color_text_base' },
  placeholder: { color: '$color_text_placeholder' },
});
