/*
 * Frames an application form as a sheet that slides up, with a head, a scrolling part for the
 * fields, and a submit button that stays in place below. The caller owns the visibility, the
 * values and the sending. Closing passes through one function, which asks first if something has
 * been filled in.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { SheetHead } from '@/components/overlay/SheetHead';
import { askToLeave } from '@/components/page/askToLeave';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle } from '@/components/theme';
import { SafeBottomInset } from '@/kernel/constants';
import { PillButton } from './PillButton';

type Props = {
  visible: boolean;
  title: ReactNode;
  onClose: () => void;
  /** The form has values that would be lost, so closing it asks for a confirmation. */
  isFilled?: boolean;
  /** A tap beside the sheet closes it, too. */
  maskClosable?: boolean;
  /** The part that scrolls. */
  ref?: Ref<ScrollView>;
  submitText: string;
  /**
   * Its result isn't used here; the caller reports progress through isSending.
   */
  onSubmit: () => unknown;
  /** Covers everything but the close button. */
  isSending?: boolean;
  children: ReactNode;
};

/** A sheet with an application form and its submit button. */
export function FormSheet({
  visible,
  title,
  onClose,
  isFilled = false,
  maskClosable = false,
  ref,
  submitText,
  onSubmit,
  isSending = false,
  children,
}: Props) {
  // Shared by the modal and the button in the head, so neither way out skips the question. When
  // the form is filled, onClose is handed to askToLeave and not called here.
  const close = () => void (isFilled ? askToLeave(onClose) : onClose());
  return (
    <KitModal
      visible={visible}
      popup
      animationType="slide-up"
      maskClosable={maskClosable}
      onClose={close}
      style={styles.sheet}
      bodyStyle={styles.fill}
    >
      <SheetHead title={title} onClose={close} />
      <View style={styles.fill}>
        <ScrollView
          ref={ref}
          keyboardShouldPersistTaps="handled"
          style={styles.fill}
          contentContainerStyle={styles.content}
        >
          {children}
          <Text style={styles.thanks}>感谢您的信任，提交后24h内会有专人与您对接</Text>
        </ScrollView>
        <View style={styles.foot}>
          <PillButton title={submitText} onPress={onSubmit} style={styles.submit} />
        </View>
        <LoadingOverlay loading={isSending} />
      </View>
    </KitModal>
  );
}

/**
 * The overlay is drawn last inside the filling view below the head, which is why the head stays
 * free while sending. The foot adds the safe inset to its padding of 8, so an inset of 34 gives
 * 42.
 */
const styles = createStyle({
  sheet: { height: '85%', borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  fill: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  thanks: { marginTop: 16, fontSize: 13, lineHeight: 18, textAlign: 'center', color: '$inkFaint' },
  foot: {
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: 8 + SafeBottomInset,
    borderTopWidth: 0.5,
    borderColor: '$line',
  },
  submit: { height: 44, borderRadius: 22 },
});
