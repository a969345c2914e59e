/*
 * Draws a heading, a scrolling text and two buttons side by side. Both buttons take the same path
 * through `answer`: the dialog is hidden first, then the caller's handler runs. Title and content
 * are also passed to `useReadOut`. Visibility lies with the provider behind `useModal`, so this
 * component neither opens itself nor knows whether it is shown.
 */
import type { ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { createStyle } from '@/components/theme';
import { useModal } from './ModalProvider';
import { useReadOut } from './modality';

export type ConfirmDialogProps = {
  /**
   * An empty string counts as missing and gives the default title, both on screen and for
   * `useReadOut`.
   */
  title?: string;
  /**
   * Placed inside a `Text`, so it should be a string or something that may be nested in text.
   */
  content?: ReactNode;
  leftText?: string;
  rightText?: string;
  leftClick?: () => unknown;
  rightClick?: () => unknown;
  titleStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<TextStyle>;
  /**
   * Applied over the base button style but under the pressed one: an opacity set here gives way to
   * 0.6 while the button is held.
   */
  leftWrapper?: StyleProp<ViewStyle>;
  rightWrapper?: StyleProp<ViewStyle>;
  leftTxtStyle?: StyleProp<TextStyle>;
  rightTxtStyle?: StyleProp<TextStyle>;
};

/**
 * Shared by the drawn heading and the read-out, which keeps the two in step.
 */
const DEFAULT_TITLE = '温馨提示';

/** A question with two answers: the content of `showMid`. */
export function ConfirmDialog({
  title,
  content,
  leftText = '取消',
  rightText = '确定',
  leftClick,
  rightClick,
  titleStyle,
  contentStyle,
  leftWrapper,
  rightWrapper,
  leftTxtStyle,
  rightTxtStyle,
}: ConfirmDialogProps) {
  // Used by both buttons; a button without a handler just closes the dialog.
  const { hide } = useModal();
  useReadOut(title || DEFAULT_TITLE);
  useReadOut(content);
  // The handler comes last, so that a dialog it opens stays.
  const answer = (handler?: () => unknown) => () => {
    // Hiding after the handler would take away a dialog that the handler has just shown. The
    // handler's result isn't awaited, so the dialog is gone before any asynchronous work ends and
    // can't show its progress.
    hide();
    handler?.();
  };
  return (
    <View style={styles.box}>
      <Text accessibilityRole="header" style={[styles.title, titleStyle]}>
        {title || DEFAULT_TITLE}
      </Text>
      <ScrollView bounces={false} style={styles.scroll}>
        <Text style={[styles.content, contentStyle]}>{content}</Text>
      </ScrollView>
      <View style={styles.buttons}>
        <Pressable
          accessibilityRole="button"
          onPress={answer(leftClick)}
          style={({ pressed }) => [styles.button, leftWrapper, pressed && styles.pressed]}
        >
          <Text numberOfLines={1} style={[styles.buttonText, leftTxtStyle]}>
            {leftText}
          </Text>
        </Pressable>
        <View style={styles.rule} />
        <Pressable
          accessibilityRole="button"
          onPress={answer(rightClick)}
          style={({ pressed }) => [styles.button, rightWrapper, pressed && styles.pressed]}
        >
          <Text numberOfLines={1} style={[styles.buttonText, rightTxtStyle]}>
            {rightText}
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The text area stops growing at 450 and may shrink further on a low screen, while the button row
 * has a fixed height, so long content scrolls and leaves the answers in reach.
 */
const styles = createStyle({
  box: { width: 320, maxWidth: '100%', flexShrink: 1, borderRadius: 8, backgroundColor: '$white' },
  title: {
    height: 44,
    paddingTop: 20,
    fontSize: 17,
    fontWeight: 'bold',
    lineHeight: 24,
    color: '$darkGray',
    textAlign: 'center',
  },
  scroll: { maxHeight: 450, flexGrow: 0, flexShrink: 1 },
  content: { minHeight: 30, margin: 20, fontSize: 15, color: '$darkGray', textAlign: 'center' },
  buttons: { height: 50, flexDirection: 'row', borderTopWidth: 0.5, borderColor: '#e5e5e5' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  buttonText: { fontSize: 16, fontWeight: 'bold', color: '$darkGray' },
  rule: { width: 0.5, backgroundColor: '#e5e5e5' },
});
