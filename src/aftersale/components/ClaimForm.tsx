/*
 * Lays out a claim page around a form that the caller creates and owns. The fields "wish" and
 * "problem" are bound by name, while goods, amount and the content beside the button are handed in
 * ready-made. WishRows always replaces the whole wish, so that kind and reason change together.
 * The button submits the form, AppForm is given `onSubmit`, and an overlay covers the sending.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { AppForm } from '@/components/form/AppForm';
import { Choice } from '@/components/form/ChoiceRow';
import { Field, useFormState } from '@/components/form/Field';
import type { FormInstance } from '@/components/form/formStore';
import { Icon } from '@/components/icons/Icon';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { type TextAndImages, TextImageEditor } from '@/components/upload/TextImageEditor';
import { SafeBottomInset } from '@/kernel/constants';
import { CLAIM_KINDS, type ClaimKind } from '../constants';
import type { OfferedKind, Wish } from '../lib/claimRules';

/**
 * The least a form must hold. Callers may add values of their own, which reach `onSubmit` with
 * their types kept.
 */
export type Claiming = { wish: Wish; problem?: TextAndImages };

type Props<Values extends Claiming> = {
  form: FormInstance<Values>;
  kinds: readonly OfferedKind[];
  goods: ReactNode;
  /** The refund; an exchange has none. */
  amount?: ReactNode;
  /** Stands beside the button. */
  beside?: ReactNode;
  onSubmit: (values: Values) => unknown;
};

/** A claim for one line of an order or for several. */
export function ClaimForm<Values extends Claiming>(props: Props<Values>) {
  const { form, kinds, goods, amount, beside, onSubmit } = props;
  const { isSending } = useFormState(form);
  usePermissionDesc();
  // The button bar stands outside the scrolling part, so it stays in view however long the form
  // is.
  return (
    <AppForm form={form} onSubmit={onSubmit}>
      <View style={styles.page}>
        <KeyboardScroll contentStyle={styles.content}>
          <View style={styles.card}>{goods}</View>
          <View style={styles.card}>
            <Field name="wish" isFleeting>
              {({ value, onChange }) => (
                <WishRows kinds={kinds} value={value} onChange={onChange} />
              )}
            </Field>
          </View>
          {amount ? <View style={styles.card}>{amount}</View> : null}
          <View style={styles.card}>
            <Text accessibilityRole="header" style={styles.title}>
              问题描述
            </Text>
            <Field name="problem">
              <TextImageEditor placeholder="     请输入您想说的话" showEditIcon />
            </Field>
          </View>
        </KeyboardScroll>
      </View>
      <View style={styles.bar}>
        {beside}
        <View style={styles.submit}>
          <GradientButton text="提交" onPress={() => form.submit()} styles={button} />
        </View>
      </View>
      <LoadingOverlay loading={isSending} />
    </AppForm>
  );
}

type WishProps = {
  kinds: readonly OfferedKind[];
  value: Wish;
  onChange: (wish: Wish) => void;
};

/**
 * Keeps no state: both rows are worked out from `kinds` and `value` on each render.
 */
function WishRows({ kinds, value, onChange }: WishProps) {
  // Undefined when the wish names a kind that isn't offered. The reasons are then empty, the
  // second title goes without the kind's name, and that row can't be opened.
  const kind = kinds.find(({ code }) => code === value.kind);
  const reasons = kind?.reasons ?? [];
  // A new kind brings its own reasons, so the old reason is replaced by the first of the new list.
  // With reasons A and B for kind 2 and C for kind 4, going from 2 to 4 gives kind 4 with reason
  // C. A kind without reasons leaves the reason undefined.
  const choose = (code: ClaimKind) =>
    onChange({ kind: code, reason: kinds.find((each) => each.code === code)?.reasons[0] });
  // `disabled` and `isOpen` are opposite tests of the same length and must stay so: one option
  // gives a fixed row without an arrow, two give an arrow and a list. The row on how money is
  // refunded is left out for an exchange.
  return (
    <>
      <Choice
        title="请选择售后类型"
        data={kinds.map(({ code, desc }) => ({ label: desc, value: code }))}
        value={value.kind}
        disabled={kinds.length < 2}
        onChange={choose}
      >
        {(chosen) => <OptionRow title="售后类型" value={chosen} isOpen={kinds.length > 1} />}
      </Choice>
      <Choice
        title={`请选择${kind?.desc ?? ''}原因`}
        data={reasons.map((reason) => ({ label: reason, value: reason }))}
        value={value.reason}
        disabled={reasons.length < 2}
        onChange={(reason) => onChange({ ...value, reason })}
      >
        {(chosen) => <OptionRow title="售后原因" value={chosen} isOpen={reasons.length > 1} />}
      </Choice>
      {value.kind === CLAIM_KINDS.replacement ? null : (
        <OptionRow title="退款方式" value="仅支持原路退还" />
      )}
    </>
  );
}

/**
 * `isOpen` means that the row can be opened, not that its list is showing; it only adds the arrow.
 */
type OptionRowProps = { title: string; value?: string; isOpen?: boolean };

const OptionRow = ({ title, value, isOpen }: OptionRowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{title}</Text>
    <Text numberOfLines={1} style={styles.value}>
      {value}
    </Text>
    {isOpen ? <Icon type="ic-zorva-right" size={14} color={themes.$inkFaint} /> : null}
  </View>
);

/**
 * Without a bottom inset the bar is 74 high instead of 60, which leaves 15 rather than 8 above and
 * below the 44 high button.
 */
const styles = createStyle({
  page: { flex: 1, backgroundColor: '$colorBackground' },
  content: { paddingBottom: 24 },
  card: { ...whiteCard, paddingHorizontal: 12 },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  label: { fontSize: 14, color: '$gray' },
  value: { flex: 1, fontSize: 14, color: '$darkGray', textAlign: 'right' },
  title: {
    marginBottom: 12,
    paddingVertical: 14,
    borderBottomWidth: 0.5,
    borderColor: '$colorBorder',
    fontSize: 14,
    lineHeight: 20,
    color: '$darkGray',
  },
  bar: {
    height: SafeBottomInset ? 60 : 74,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 24,
    paddingHorizontal: 16,
    backgroundColor: '$white',
  },
  submit: { flex: 1 },
  button: { height: 44, margin: 0 },
  buttonText: { fontSize: 16 },
});
/**
 * Has to stand below `styles`, because it reads them while the module loads. Being built once, it
 * is the same object on every render.
 */
const button = { container: styles.button, btnTitle: styles.buttonText };
