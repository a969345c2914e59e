import { Text } from 'react-native';
import { TextInputField } from '@/components/form/TextInputField';
import { createStyle } from '@/components/theme';
import { filterCountInput, filterMoneyInput } from '@/kernel/money';

type Props = {
  /** The name of the field for screen readers. */
  label: string;
  value: string | undefined;
  onChange: (text: string) => void;
  /** Stands behind it: "元", "%". */
  unit?: string;
  /** Whole numbers alone. */
  isCount?: boolean;
  placeholder?: string;
  /** Has room for a longer placeholder. */
  isWide?: boolean;
};

/** Makes "7" of "007". */
const toCount = (text: string, former = '') =>
  filterCountInput(text, former).replace(/^0+(?=\d)/, '');

/** An amount or a count within a line. */
export const AmountField = ({
  label,
  value,
  onChange,
  unit,
  isCount = false,
  placeholder = '请输入',
  isWide,
}: Props) => (
  <>
    <TextInputField
      accessibilityLabel={label}
      placeholder={placeholder}
      keyboardType={isCount ? 'number-pad' : 'decimal-pad'}
      // Longer amounts couldn't be calculated exactly.
      maxLength={10}
      value={value}
      onChange={(text) => onChange((isCount ? toCount : filterMoneyInput)(text, value))}
      style={[styles.field, isWide && styles.wide]}
    />
    {unit ? <Text style={styles.unit}>{unit}</Text> : null}
  </>
);

const styles = createStyle({
  field: {
    width: 90,
    height: 32,
    borderRadius: 4,
    fontSize: 15,
    textAlign: 'center',
    color: '$darkGray',
    backgroundColor: '$fill',
  },
  wide: { width: 128 },
  // The same width for all units, so that fields below each other line up.
  unit: { minWidth: 16, textAlign: 'center', fontSize: 15, lineHeight: 21, color: '$darkGray' },
  '@media (max-width: 350)': { field: { width: 64 } },
});
