/*
 * Shows a text field with a button that takes a code, checks its length and hands the sending over
 * to the parent. `KINDS` holds what differs between the two sorts of code: the texts, the expected
 * length and the call. The typed text goes through `take` into the state, and `submit` checks it
 * there. Then `onExchange` gets a function that sends the code, so the parent decides when it runs
 * and what happens around it.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, Text, TextInput, View, type ViewStyle } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import { useSubmit } from '@/kernel/useSubmit';
import { exchangeCard, exchangeCoupon } from './couponApi';
import { CARD_CODE_LEN } from './promotionCodes';

type Props = {
  type?: keyof typeof KINDS;
  /**
   * Cuts the input for both kinds, but is the required length for coupons alone. For a card it
   * must not be below 8, or the full code could not be typed.
   */
  maxLength?: number;
  /** Gets the call that sends the code, and runs it. The button waits for the returned promise. */
  onExchange?: (exchange: () => Promise<unknown>) => unknown;
  style?: StyleProp<ViewStyle>;
};

/**
 * The keys are the allowed values of `type`. A new kind needs all the same fields, since the
 * component reads them without asking which kind it has.
 */
const KINDS = {
  coupon: {
    placeholder: '在此输入优惠券兑换码',
    button: '兑换',
    emptyNote: '请输入优惠券兑换码',
    // A coupon code has to fill the field exactly: with a `maxLength` of 12, a code of 10 gets the
    // note that asks for 12.
    lengthOf: (maxLength: number) => maxLength,
    lengthNote: (length: number) => `请输入长度为${length}位的兑换码`,
    send: exchangeCoupon,
  },
  card: {
    placeholder: '请输入卡密绑定礼品卡',
    button: '绑定',
    emptyNote: '请输入卡密绑定礼品卡',
    lengthOf: () => 8,
    lengthNote: (length: number) => `请输入长度为${length}位的绑定码`,
    send: exchangeCard,
  },
} as const;

/** Takes the code of a coupon or of a gift card. */
export function ExchangeCodeInput({
  type = 'coupon',
  maxLength = CARD_CODE_LEN,
  onExchange,
  style,
}: Props) {
  // Holds the code already trimmed and cut. Trimming comes first, so that leading blanks do not
  // use up the length and push out the last characters.
  const [code, setCode] = useState('');
  const kind = KINDS[type];
  // Copied codes often have blanks around them.
  const take = (typed: string) => setCode(typed.trim().slice(0, maxLength));
  // The field is emptied only after the call has succeeded. If it fails, the error goes on to
  // whoever ran `exchange`, and the code stays there for another try.
  const exchange = async () => {
    await kind.send(code);
    setCode('');
  };
  const submit = useSubmit(async () => {
    const length = kind.lengthOf(maxLength);
    // Emptiness is tested before the length, as an empty code would otherwise get the note about a
    // wrong length. Nothing is sent in either case, nor when the parent gave no `onExchange`.
    if (!code) toast.info(kind.emptyNote, 2);
    else if (code.length !== length) toast.info(kind.lengthNote(length), 2);
    else await onExchange?.(exchange);
  });
  return (
    <View style={[styles.bar, style]}>
      <TextInput
        accessibilityLabel={kind.placeholder}
        placeholder={kind.placeholder}
        placeholderTextColor={themes.$lightGray}
        underlineColorAndroid="transparent"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="go"
        value={code}
        onChangeText={take}
        onSubmitEditing={submit}
        style={styles.input}
      />
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        onPress={submit}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <GradientView isVertical start="#F55E4F" end={themes.$primaryColor} style={styles.fill}>
          <Text style={styles.buttonText}>{kind.button}</Text>
        </GradientView>
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  bar: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 12,
    paddingLeft: 12,
    paddingRight: 2,
    borderRadius: 16,
    backgroundColor: '$backgroundColorBase',
  },
  input: { flex: 1, height: 32, padding: 0, fontSize: 14, color: '$colorText' },
  button: { width: 60, height: 28, marginLeft: 8, borderRadius: 14, overflow: 'hidden' },
  pressed: { opacity: 0.7 },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 14, color: '$white' },
});
