/*
 * Draws a white card with a heading, a scrolling body and one button at the foot. It keeps no
 * state of its own: whoever shows it decides when it appears, and closing goes through `hide` from
 * `useModal`. The title is handed to `useReadOut` as well as drawn. The cross calls `hide`
 * directly, while the button prefers `onConfirmPress` when there is one.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import { useModal } from './ModalProvider';
import { useReadOut } from './modality';

type Props = {
  title?: string;
  /**
   * Ignored as soon as `children` is neither null nor undefined; an empty string in `children`
   * also wins, since the choice is made with `??`.
   */
  content?: string;
  /** In place of the text: pictures, or texts in several parts. */
  children?: ReactNode;
  buttonText?: string;
  /** The button closes the dialog unless it has something else to do. */
  onConfirmPress?: () => unknown;
  /** Shows a cross at the upper corner too. */
  showClosed?: boolean;
  /** The least height. */
  height?: number;
  /**
   * Bounded by the `maxWidth` of the box, so a value wider than the parent shrinks to the parent's
   * width.
   */
  width?: number;
};

/** Rules to read, with a button that closes them: the content of `showMid`. */
export function ActivityRulesModal({
  title = '活动规则',
  content,
  children,
  buttonText = '我知道了',
  onConfirmPress,
  showClosed = false,
  height = 300,
  width = 280,
}: Props) {
  // With `onConfirmPress` given, the button leaves the dialog open; that handler has to call
  // `hide` itself if the dialog should go.
  const { hide } = useModal();
  useReadOut(title);
  return (
    <View style={[styles.box, { width, minHeight: height }]}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {showClosed ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={12}
          onPress={hide}
          style={styles.close}
        >
          <Icon type="bottom-modal-close" size={16} color={themes.$inkFaint} />
        </Pressable>
      ) : null}
      <ScrollView style={styles.scroll}>
        {children ?? <Text style={styles.text}>{content}</Text>}
      </ScrollView>
      <Pressable
        accessibilityRole="button"
        onPress={() => (onConfirmPress ?? hide)()}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <GradientView style={styles.button}>
          <Text style={styles.buttonText}>{buttonText}</Text>
        </GradientView>
      </Pressable>
    </View>
  );
}

/**
 * With the default height the box grows with its text from 300 up to 550. Beyond that the scroll
 * area gives way, because it may shrink, and the button below keeps its place.
 */
const styles = createStyle({
  box: {
    maxWidth: '100%',
    maxHeight: 550,
    flexShrink: 1,
    padding: 20,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  title: {
    marginHorizontal: 20,
    fontSize: 18,
    lineHeight: 24,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '$ink',
  },
  close: { position: 'absolute', top: 24, right: 20 },
  scroll: { flexGrow: 1, flexShrink: 1, marginVertical: 16 },
  text: { fontSize: 15, lineHeight: 20, color: '$inkSoft' },
  button: { height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 16, color: '$white' },
  pressed: { opacity: 0.7 },
});
