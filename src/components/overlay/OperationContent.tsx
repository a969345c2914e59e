import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Wording } from '@/components/text/Wording';
import { createStyle } from '@/components/theme';
import { useReadOut } from './modality';

export type OperationButton = {
  label: string;
  /** The button that confirms. */
  type?: 'danger';
  /** Shows a spinner, and can't be pressed. */
  loading?: boolean;
  action?: () => unknown;
};

type Props = {
  title?: string;
  /** A text, or a view of one's own; it scrolls when it is long. */
  body?: ReactNode;
  btns?: readonly OperationButton[];
};

/** Title, body and buttons of a `PublicModal`. */
export function OperationContent({ title, body, btns = [] }: Props) {
  useReadOut(title);
  return (
    <View style={styles.content}>
      {title ? (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      ) : null}
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        style={styles.scroll}
        contentContainerStyle={styles.body}
      >
        <Wording style={styles.text}>{body}</Wording>
      </ScrollView>
      <View style={styles.buttons}>
        {btns.map(({ label, type, loading, action }) => (
          <KitButton
            key={label}
            type={type === 'danger' ? 'primary' : 'default'}
            loading={loading}
            style={[styles.button, type !== 'danger' && styles.quiet]}
            textStyle={styles.label}
            onPress={action}
          >
            {label}
          </KitButton>
        ))}
      </View>
    </View>
  );
}

const styles = createStyle({
  content: { flex: 1, padding: 16 },
  title: {
    fontSize: 17,
    lineHeight: 24,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '$ink',
  },
  // The room beside the body keeps the border of a field from being cut off.
  scroll: { flex: 1, marginVertical: 12, marginHorizontal: -2 },
  body: { flexGrow: 1, paddingHorizontal: 2 },
  text: { fontSize: 14, lineHeight: 22, color: '$inkSoft' },
  buttons: { flexDirection: 'row', columnGap: 12 },
  button: { flex: 1, height: 40, paddingHorizontal: 8, borderRadius: 20 },
  quiet: { borderColor: '$fill', backgroundColor: '$fill' },
  label: { fontSize: 15 },
});
