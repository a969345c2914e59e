/*
 * Offers the buttons that the two optional handlers allow and puts a confirmation between a button
 * and its handler. One piece of state holds which question is meant and whether it shows, so a
 * single dialog serves both steps. The parent does the sending and reports its progress through
 * isSending.
 */
import { useState } from 'react';
import { Keyboard, Pressable, Text, View } from 'react-native';
import { BmBtnGroup } from '@/components/button/BmBtnGroup';
import { Icon } from '@/components/icons/Icon';
import { AlertModal } from '@/components/overlay/AlertModal';
import { createStyle, themes } from '@/components/theme';
import { call } from '@/domain/service/call';
import { settings } from '@/kernel/settings';

/**
 * The keys double as the steps of Question, so a new step needs its texts here and a handler in
 * the dialog's onAffirm.
 */
const questions = {
  withdraw: { affirm: '取消入驻', text: '确定取消入驻？\n取消后您可重新入驻' },
  submit: { affirm: '立即提交', text: '确定提交信息？\n 提交后不可更改，请仔细核对' },
};

/**
 * The step is kept apart from isAsked so that cancelling only hides the dialog: its texts stay
 * those of the question just asked instead of switching while it goes.
 */
type Question = { step: keyof typeof questions; isAsked: boolean };

type Props = {
  /** Missing if the application can't be sent any more. */
  onSubmit?: () => unknown;
  /** Missing if there is no application to withdraw. */
  onWithdraw?: () => unknown;
  /**
   * Handed to the dialog as its sign that work is under way; it doesn't remove the buttons of the
   * bar.
   */
  isSending: boolean;
};

/** Sends or withdraws an application. Each button asks first; its question stays until that has worked. */
export function CoverBar({ onSubmit, onWithdraw, isSending }: Props) {
  // Starts with a step though nothing is asked yet, so that the texts can be looked up on every
  // render.
  const [{ step, isAsked }, setQuestion] = useState<Question>({ step: 'submit', isAsked: false });
  const { affirm, text } = questions[step];
  const ask = (next: Question['step']) => {
    // Closing the keyboard enters the correction that it proposes, before the question shows.
    Keyboard.dismiss();
    // Both values change in one update, so the dialog never opens with the texts of the other
    // step.
    setQuestion({ step: next, isAsked: true });
  };
  // The service phone comes and goes with the submit button. Affirming calls the handler of the
  // current step and leaves isAsked true, so only cancelling closes the question from within this
  // component.
  return (
    <View style={styles.bar}>
      {onSubmit ? (
        <Pressable
          accessibilityRole="button"
          onPress={() => call(settings.servicePhone)}
          style={({ pressed }) => [styles.phone, pressed && styles.pressed]}
        >
          <Icon type="phone-icon" size={20} color={themes.$inkSoft} />
          <Text style={styles.phoneText}>客服</Text>
        </Pressable>
      ) : null}
      <BmBtnGroup
        style={styles.buttons}
        btns={[
          ...(onWithdraw
            ? [
                {
                  label: '取消入驻',
                  style: styles.button,
                  textStyle: styles.text,
                  onPress: () => ask('withdraw'),
                },
              ]
            : []),
          ...(onSubmit
            ? [
                {
                  label: '提交',
                  type: 'danger' as const,
                  style: [styles.button, styles.filled],
                  onPress: () => ask('submit'),
                },
              ]
            : []),
        ]}
      />
      <AlertModal
        visible={isAsked}
        title="提示"
        content={<Text style={styles.question}>{text}</Text>}
        cancelText="我再想想"
        affirmText={affirm}
        isUnderWay={isSending}
        onCancel={() => setQuestion({ step, isAsked: false })}
        onAffirm={step === 'withdraw' ? onWithdraw : onSubmit}
      />
    </View>
  );
}

const styles = createStyle({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: '$white' },
  phone: { width: 48, marginLeft: 12, alignItems: 'center', rowGap: 2 },
  phoneText: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  pressed: { opacity: 0.6 },
  buttons: { flex: 1 },
  button: { borderColor: '$brand_color' },
  text: { color: '$brand_color' },
  filled: { backgroundColor: '$brand_color' },
  question: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: '$inkSoft' },
});
