import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Header } from '@/components/Header';
import { LoadingOverlay } from '@/components/LoadingOverlay';
import { SafePage } from '@/components/SafePage';
import { createStyle } from '@/components/theme';

type Props = {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  loading: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A page with one form, which scrolls above the keyboard. */
export function FormPage({ title, titleStyle, loading, style, children }: Props) {
  return (
    <SafePage style={style}>
      <Header title={title} titleStyle={titleStyle} headerStyle={styles.header} />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
      </KeyboardAvoidingView>
      <LoadingOverlay loading={loading} />
    </SafePage>
  );
}

const styles = createStyle({
  header: { backgroundColor: '$white' },
  fill: { flex: 1 },
  content: { paddingTop: 12, paddingBottom: 24 },
});
