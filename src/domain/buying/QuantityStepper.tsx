import { type Ref, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type TextInput, View } from 'react-native';
import { TextInputField } from '@/components/form/TextInputField';
import { useBlurWithKeyboard } from '@/components/form/useBlurWithKeyboard';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { Unit } from '@/kernel/format';
import { filterCountInput } from '@/kernel/money';
import { type FittedQuantity, fitQuantity, type QuantityRules } from './quantity';

type Problem = NonNullable<FittedQuantity['problem']>;

export type StepperHandle = {
  /**
   * Leaves the field. False when another number than the typed one stands there now: who buys at
   * once reads it first.
   */
  settle: () => boolean;
};

export type QuantityStepperProps = {
  ref?: Ref<StepperHandle>;
  /** Whose quantity it is, in a list that uses its rows again: what was typed for one is no other's. */
  owner?: number;
  quantity: number;
  rules: QuantityRules;
  unit?: string | null;
  /** What screen readers call the field. */
  label?: string;
  /**
   * Gets only quantities that can be ordered, also while somebody types: whatever is tapped next
   * finds what stands in the field.
   */
  onChange: (quantity: number, isTyping: boolean) => void;
  isReadOnly?: boolean;
  /** Tells whoever taps it why it can't be changed. */
  onRefused?: () => void;
  /** Too few that are typed leave the quantity as it was; by default they become the smallest one. */
  keepsFormer?: boolean;
  /** What is said of too many, in place of the usual words. */
  tooManyText?: string;
  /** Tells why a typed quantity was changed, in place of the usual words; null says nothing. */
  onRefuse?: ((problem: Problem) => void) | null;
};

/** Chooses how many: with its buttons, or typed. */
export function QuantityStepper({
  ref,
  owner,
  quantity,
  rules,
  unit,
  label = '数量',
  onChange,
  onRefused,
  isReadOnly,
  keepsFormer = false,
  tooManyText = '商品数量已达最大值',
  onRefuse,
}: QuantityStepperProps) {
  const { min, max, step } = rules;
  const [typed, setTyped] = useState<string>();
  const field = useRef<TextInput>(null);
  const before = useRef(quantity);

  useBlurWithKeyboard(field);

  const [lastOwner, setLastOwner] = useState(owner);
  if (lastOwner !== owner) {
    setLastOwner(owner);
    setTyped(undefined);
  }
  // Whoever types on would do so for the next one.
  useEffect(() => () => field.current?.blur(), [owner]);

  function press(change: number) {
    setTyped(undefined);
    field.current?.blur();
    onChange(fitQuantity(quantity + change, rules).quantity, false);
  }

  function read(text: string): FittedQuantity {
    const fitted = fitQuantity(text, rules);
    if (!keepsFormer) return fitted;
    const former = fitQuantity(before.current, rules).quantity;
    return fitted.problem === 'tooFew' ? { ...fitted, quantity: former } : fitted;
  }

  function type(text: string) {
    const digits = filterCountInput(text, undefined);
    if (digits === undefined) return;
    setTyped(digits);
    onChange(read(digits).quantity, true);
  }

  function leave() {
    if (typed === undefined) return;
    const { quantity: chosen, problem } = read(typed);
    setTyped(undefined);
    onChange(chosen, false);
    if (!problem) return;
    if (onRefuse !== undefined) onRefuse?.(problem);
    else if (problem === 'tooFew') toast.info(`该商品最少需购买${min}${Unit(unit)}`);
    else toast.info(tooManyText, 1);
  }

  useImperativeHandle(ref, () => ({
    settle() {
      const isAsTyped = typed === undefined || read(typed).quantity === Number(typed);
      field.current?.blur();
      return isAsTyped;
    },
  }));

  return (
    <View style={styles.row}>
      <Step
        name="减少"
        icon="cart_decrease"
        isOff={isReadOnly || quantity <= min}
        onPress={() => press(-step)}
      />
      <TextInputField
        ref={field}
        accessibilityLabel={label}
        keyboardType="number-pad"
        editable={!isReadOnly && max >= min}
        value={typed ?? quantity}
        onFocus={() => {
          before.current = quantity;
        }}
        onChangeText={type}
        onBlur={leave}
        selectTextOnFocus
        style={styles.field}
      />
      <Step
        name="增加"
        icon="cart_add"
        isOff={isReadOnly || quantity + step > max}
        onPress={() => press(step)}
      />
      {/* Beside the buttons and the field, which screen readers still find. */}
      {onRefused ? (
        <Pressable accessible={false} tabIndex={-1} onPress={onRefused} style={styles.whole} />
      ) : null}
    </View>
  );
}

/**
 * For a button that buys at once what the stepper shows: a number that has to be changed is shown
 * by the first tap, and ordered by the next one. `onTouch` belongs to a view around the button, as
 * its `onStartShouldSetResponderCapture`: browsers leave the field before the press begins.
 */
export function useSettledTap(stepper: RefObject<StepperHandle | null>, buy: () => unknown) {
  const isSettled = useRef<boolean>(undefined);
  const settle = () => stepper.current?.settle() ?? true;
  return {
    onTouch() {
      isSettled.current = settle();
      return false;
    },
    onPress() {
      const mayBuy = isSettled.current ?? settle();
      isSettled.current = undefined;
      if (mayBuy) buy();
    },
  };
}

type StepProps = {
  name: string;
  icon: 'cart_add' | 'cart_decrease';
  isOff: boolean;
  onPress: () => void;
};

const Step = ({ name, icon, isOff, onPress }: StepProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={name}
    aria-disabled={isOff}
    disabled={isOff}
    hitSlop={8}
    onPress={onPress}
    style={({ pressed }) => [styles.step, pressed && styles.pressed]}
  >
    <Icon type={icon} size={18} color={isOff ? '#C9CDD4' : '#1D2129'} />
  </Pressable>
);

const styles = createStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  step: {
    width: 32,
    height: 32,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$colorBackground',
  },
  field: {
    width: 60,
    height: 32,
    marginHorizontal: 2,
    borderRadius: 4,
    fontSize: 16,
    textAlign: 'center',
    color: '$ink',
    backgroundColor: '$colorBackground',
  },
  pressed: { opacity: 0.5 },
  whole: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
});
