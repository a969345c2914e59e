/*
 * Draws titled sections, wrapping rows, pressable chips and text inputs, all styled from the one
 * sheet at the end. Nothing here keeps state: a chip is told whether it is chosen and a field is
 * handed its value, so the caller has to store what `onPress` and `onChange` report and render
 * again with it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export const Row = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

/**
 * The result of `onPress` is ignored, so a handler that returns a promise has to deal with its own
 * failures.
 */
type ChipProps = { text: string; chosen?: boolean; onPress: () => unknown };

/**
 * Later styles win: the dark ground of a chosen chip replaces the grey one, while a press only
 * fades whichever is there.
 */
export const Chip = ({ text, chosen, onPress }: ChipProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityState={{ selected: chosen }}
    onPress={onPress}
    style={({ pressed }) => [styles.chip, chosen && styles.chosen, pressed && styles.pressed]}
  >
    <Text style={chosen && styles.chosenText}>{text}</Text>
  </Pressable>
);

type FieldProps = { label: string; value: string; onChange: (text: string) => void };

/**
 * A placeholder vanishes once there is text, so the label is also given to screen readers.
 */
export const Field = ({ label, value, onChange }: FieldProps) => (
  <TextInput
    accessibilityLabel={label}
    placeholder={label}
    autoCapitalize="none"
    value={value}
    onChangeText={onChange}
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  section: { padding: 16, gap: 8, borderBottomWidth: 1, borderColor: '#eee' },
  title: { fontWeight: '600' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  chip: { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 16, backgroundColor: '#e9ebee' },
  chosen: { backgroundColor: '#333' },
  chosenText: { color: '#fff' },
  pressed: { opacity: 0.6 },
  field: {
    flexGrow: 1,
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
});
