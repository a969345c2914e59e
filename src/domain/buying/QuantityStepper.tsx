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
   * Ends typing. False if the typed number had to be changed: the buyer has to see the new one
   * before he buys.
   */
  settle: () => boolean;
};

export type QuantityStepperProps = {
  ref?: Ref<StepperHandle>;
  /** An id of the goods, for lists that reuse their rows: when it changes, the typed text is dropped. */
  owner?: number;
  quantity: number;
  rules: QuantityRules;
  unit?: string | null;
  /** What screen readers call the field. */
  label?: string;
  /**
   * Gets only quantities that can be ordered. It is called while the user types, too, so that a button
   * that he taps next has the newest one.
   */
  onChange: (quantity: number, isTyping: boolean) => void;
  isReadOnly?: boolean;
  /** Makes the stepper unchangeable: called by each tap on it, to say why. */
  onRefused?: () => void;
  /** A typed number that is too small restores the last quantity, not the smallest order. */
  keepsFormer?: boolean;
  /** Replaces the message for a typed number that is too large. */
  tooManyText?: string;
  /** Called instead of showing why a typed number was changed; null shows nothing. */
  onRefuse?: ((problem: Problem) => void) | null;
};

/** Lets the user choose a quantity, by buttons or by typing. */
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
  // Otherwise the user would go on typing into the quantity of the next goods.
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
      {/* Lies over the buttons and the field, which screen readers still find. */}
      {onRefused ? (
        <Pressable accessible={false} tabIndex={-1} onPress={onRefused} style={styles.whole} />
      ) : null}
    </View>
  );
}

/**
 * For a button that buys the quantity of a stepper at once. If the typed number has to be changed, the
 * first tap shows the new one, and the next tap buys. `onTouch` belongs to a view around the button, as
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
