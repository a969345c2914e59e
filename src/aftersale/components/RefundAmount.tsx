/*
 * Shows the refund in a large field, which is editable only with `onChange`. Each typed text is
 * checked by amountProblem, and a problem is told in a toast but doesn't stop the text from
 * reaching the parent. What the parent holds can therefore be an amount that failed the check.
 */
import { useRef } from 'react';
import { Pressable, Text, type TextInput, View } from 'react-native';
import { TextInputField } from '@/components/form/TextInputField';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes } from '@/components/theme';
import { amountProblem } from '../lib/claimRules';

type Props = {
  /** In yuan, as it is typed. */
  value?: string;
  /** Without `onChange` the amount can only be read. */
  onChange?: (yuan: string) => unknown;
  /** The highest refund, in fen. */
  most?: number;
};

/** The refund that the shop asks for. */
export function RefundAmount({ value, onChange, most = 0 }: Props) {
  // Lets the button beside the amount put the cursor into the field.
  const input = useRef<TextInput>(null);
  function type(text: string) {
    // The two arguments have different units: a typed "12.50" is yuan, while a limit of the same
    // amount is 1250 fen. Without a limit, 0 is passed.
    const problem = amountProblem(text, most);
    if (problem) toast.fail(problem);
    // The text stays as typed: correcting ".5" by leaving out the point would make it ¥5.
    onChange?.(text);
  }
  // Without `onChange` the field is locked and the button for changing the amount is left out, so
  // nothing suggests that it could be edited.
  return (
    <>
      <Text style={styles.title}>申请金额</Text>
      <View style={styles.row}>
        <Text style={styles.sign}>¥</Text>
        <TextInputField
          ref={input}
          accessibilityLabel="申请金额"
          keyboardType="decimal-pad"
          placeholder="0.00"
          editable={Boolean(onChange)}
          value={value}
          onChange={type}
          style={styles.amount}
        />
        {onChange ? (
          <Pressable
            accessibilityRole="button"
            hitSlop={10}
            style={styles.change}
            onPress={() => input.current?.focus()}
          >
            <Icon type="ic-zorva-bianji" size={14} color={themes.$lightGray} />
            <Text style={styles.changeText}>修改金额</Text>
          </Pressable>
        ) : null}
      </View>
    </>
  );
}

const styles = createStyle({
  title: { marginTop: 14, fontSize: 14, lineHeight: 20, color: '$gray' },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  sign: { fontSize: 18, fontWeight: '600', color: '$price_color' },
  amount: { flex: 1, height: 44, fontSize: 28, fontWeight: '600', color: '$price_color' },
  change: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  changeText: { fontSize: 13, color: '$gray' },
});
