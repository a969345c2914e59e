import { type ReactNode, useState } from 'react';
import { Keyboard, Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import type { WheelItem } from '@/components/wheel/PickerWheel';
import { FieldLabel } from './dataForm/FieldLabel';
import { formInputStyle } from './PackInputForm';
import { TITLE_WIDTH } from './withTitle';

export type ChoiceProps<Value> = {
  title?: string;
  data: readonly WheelItem<Value>[];
  /** Entries that can't be chosen any more: a value from before still shows its name. */
  former?: readonly WheelItem<Value>[];
  value?: Value | null;
  onChange?: (value: Value) => unknown;
  placeholder?: string;
  disabled?: boolean;
};

type DrawnChoiceProps<Value> = ChoiceProps<Value> & {
  style?: StyleProp<ViewStyle>;
  /** Draws what was chosen, if anything was. */
  children: (chosen: string | undefined) => ReactNode;
};

/** Opens one choice out of a few on a wheel, for rows with a look of their own. */
export function Choice<Value extends string | number>({
  title,
  data,
  former = [],
  value,
  onChange,
  placeholder = '请选择',
  disabled = false,
  style,
  children,
}: DrawnChoiceProps<Value>) {
  const [isOpen, setOpen] = useState(false);
  const chosen = [...data, ...former].find((item) => item.value === value);
  const label = chosen && String(chosen.label);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[title, label ?? placeholder].filter(Boolean).join(' ')}
        disabled={disabled || !data.length}
        onPress={() => {
          Keyboard.dismiss();
          setOpen(true);
        }}
        style={style}
      >
        {children(label)}
      </Pressable>
      <PickerSheet
        visible={isOpen}
        title={title}
        data={data}
        currentValue={value}
        handleCancel={() => setOpen(false)}
        handleOk={(next) => {
          setOpen(false);
          onChange?.(next);
        }}
      />
    </>
  );
}

type LookProps = {
  title: string;
  /** What is chosen; without it the row asks for a choice. */
  value?: ReactNode;
  placeholder?: string;
  required?: boolean;
};

/** The look of a `ChoiceRow`, for rows that open something else, such as a page or a choice of areas. */
export const ChoiceLook = ({ title, value, placeholder = '请选择', required }: LookProps) => (
  <View style={[formInputStyle.container, styles.row]}>
    <View style={styles.title}>
      <FieldLabel label={title} required={required} isMarkFirst style={styles.titleText} />
    </View>
    <Text numberOfLines={2} style={[styles.value, !value && styles.placeholder]}>
      {value || placeholder}
    </Text>
    <Icon type="ic-zorva-right" size={14} color={themes.$inkFaint} />
  </View>
);

/** A row of a form with one choice out of a few; in a `Field` it needs no value of its own. */
export const ChoiceRow = <Value extends string | number>({
  required,
  ...choice
}: ChoiceProps<Value> & { title: string; required?: boolean }) => (
  <Choice {...choice}>
    {(value) => (
      <ChoiceLook
        title={choice.title}
        value={value}
        placeholder={choice.placeholder}
        required={required}
      />
    )}
  </Choice>
);

const styles = createStyle({
  row: { columnGap: 8 },
  // The red mark stands outside, so that values begin at the same place with and without one.
  title: { minWidth: TITLE_WIDTH - 8 },
  titleText: { fontSize: 16, lineHeight: 20, color: '$textColor' },
  value: { flex: 1, fontSize: 16, lineHeight: 20, color: '$textColor' },
  placeholder: { color: '$color_text_secondary' },
});
