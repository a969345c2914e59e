/*
 * Shows an optional title, a scrolling text and a row of buttons, all described by the caller's
 * data. It keeps no state: a press goes straight to the button's `onPress`, and a loading mark
 * appears or goes only when the caller passes new data.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { LoadingPicture } from '@/components/page/LoadingPicture';
import { Wording } from '@/components/text/Wording';
import { createStyle } from '@/components/theme';

type Props = {
  exactData: {
    title?: string;
    /** A text, or a view that is shown as it is. */
    content?: ReactNode;
    /**
     * Titles serve as keys, so two buttons must not share one. `active` gives a button the primary
     * colour, and more than one may have it.
     */
    buttons?: {
      title: string;
      active?: boolean;
      onPress?: () => unknown;
      /**
       * Puts a loading picture in place of the title. The accessibility label still carries the
       * title, so a screen reader can name the button meanwhile.
       */
      loading?: boolean;
    }[];
  };
};

/** A text with buttons. The caller has to close the modal. */
export function TipsModal({ exactData: { title, content, buttons = [] } }: Props) {
  // Limits the text to the window's height less 200, which leaves room for the title, the buttons
  // and the padding: a window 800 high gives the text at most 600, and the rest scrolls. The hook
  // renders again when the window's size changes, so the limit follows a rotation.
  const { height } = useWindowDimensions();
  return (
    <View style={styles.box}>
      {title ? (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      ) : null}
      <ScrollView style={[styles.scroll, { maxHeight: height - 200 }]}>
        <Wording style={styles.text}>{content}</Wording>
      </ScrollView>
      <View style={styles.buttons}>
        {buttons.map((button) => (
          <Pressable
            key={button.title}
            accessibilityRole="button"
            accessibilityLabel={button.title}
            onPress={button.onPress}
            style={({ pressed }) => [
              styles.button,
              button.active && styles.active,
              pressed && styles.pressed,
            ]}
          >
            {button.loading ? (
              <LoadingPicture color={button.active ? '#fff' : '#808080'} style={styles.loading} />
            ) : (
              <Text style={[styles.buttonText, button.active && styles.activeText]}>
                {button.title}
              </Text>
            )}
          </Pressable>
        ))}
      </View>
    </View>
  );
}

/**
 * `flexGrow: 0` keeps the scroll area as low as a short text, where it would otherwise stretch.
 * The buttons share the row equally through `flex: 1`, so one button alone fills the whole width.
 */
const styles = createStyle({
  box: {
    marginHorizontal: 36,
    paddingHorizontal: 25,
    paddingVertical: 24,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  title: {
    marginBottom: 14,
    fontSize: 20,
    fontWeight: '600',
    textAlign: 'center',
    color: '$darkGray',
  },
  scroll: { minHeight: 10, flexGrow: 0 },
  text: { fontSize: 15, lineHeight: 22, color: '$darkGray' },
  buttons: { flexDirection: 'row', columnGap: 20, marginTop: 20 },
  button: {
    flex: 1,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f1f1f1',
  },
  active: { backgroundColor: '$primaryColor' },
  pressed: { opacity: 0.7 },
  loading: { width: 24, height: 24 },
  buttonText: { fontSize: 15, color: '#808080' },
  activeText: { color: '$white' },
});
