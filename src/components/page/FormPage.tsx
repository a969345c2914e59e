import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useFormState } from '@/components/form/Field';
import type { FormInstance } from '@/components/form/formStore';
import { createStyle, themes } from '@/components/theme';
import { Header, type HeaderProps } from './Header';
import { KeyboardRoom } from './KeyboardRoom';
import { KeyboardScroll } from './KeyboardScroll';
import { LoadingOverlay } from './LoadingOverlay';
import { SafePage } from './SafePage';

interface FormPageProps<Values extends object> extends HeaderProps {
  /** Covers the page while this form is being sent. */
  form?: FormInstance<Values>;
  /** Covers the page for other reasons. */
  loading?: boolean;
  /** Stays below the scrolling form, and above the keyboard. */
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page with one form, which scrolls above the keyboard. */
export function FormPage<Values extends object>({
  form,
  loading = false,
  footer,
  style,
  children,
  ...headerProps
}: FormPageProps<Values>) {
  return (
    <SafePage style={style} bottomColor={themes.$white}>
      <Header {...headerProps} />
      <KeyboardRoom>
        <KeyboardScroll contentStyle={styles.content}>{children}</KeyboardScroll>
        {footer}
      </KeyboardRoom>
      {form ? <Sending form={form} /> : null}
      <LoadingOverlay loading={loading} />
    </SafePage>
  );
}

function Sending<Values extends object>({ form }: { form: FormInstance<Values> }) {
  return <LoadingOverlay loading={useFormState(form).isSending} />;
}

const styles = createStyle({
  content: { paddingTop: 12 },
});
