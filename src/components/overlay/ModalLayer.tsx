/*
 * Draws one dialog request over a dimmed page: an alert with buttons, a sheet that slides up, or a
 * bare box in the middle or at the top. `ModalLayer` picks the frame by the request's type, and
 * the frame runs its own entrance on a value that goes from 0 to 1. Nothing here closes a dialog:
 * a tap beside it goes out through `onPressBeside`, a press on an alert's button through the
 * request's callback.
 */
import type { ReactNode } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { LoadingPicture } from '@/components/page/LoadingPicture';
import { Wording } from '@/components/text/Wording';
import { createStyle } from '@/components/theme';
import { useSystemBar } from './layers';
import { useReadOut } from './modality';
import { useEntrance } from './motion';

/**
 * The title is also the React key and the name for screen readers, so the buttons of one alert
 * need different titles. With `loading` a spinner replaces the text, but the name stays.
 */
export type AlertButton = { title: string; active?: boolean; loading?: boolean };

export type ModalRequest = {
  type: 'alert' | 'bottom' | 'middle' | 'TopModal';
  title: string;
  content: ReactNode;
  buttons: AlertButton[];
  /**
   * An alert passes the index of the pressed button: with the two of `showAlert`, 0 is the left
   * and 1 the right. A sheet that is dismissed calls it without an index.
   */
  callback?: (index?: number) => unknown;
  /**
   * Read by the host's `dismiss`, where a missing value counts as true. With false, a tap beside a
   * sheet still runs the callback, but the sheet stays.
   */
  outPressClose?: boolean;
  scrollEnable?: boolean;
};

type Props = { request: ModalRequest; onPressBeside: () => void };

const DURATION = 200;

export function ModalLayer(props: Props) {
  switch (props.request.type) {
    case 'bottom':
      return <Bottom {...props} />;
    case 'middle':
      return <Middle {...props} duration={DURATION} />;
    case 'TopModal':
      return <Middle {...props} duration={0} atTop />;
    default:
      // Gets no `onPressBeside`, so a tap beside it does nothing; the host's `dismiss` leaves
      // alerts alone as well.
      return <Alert request={props.request} />;
  }
}

/**
 * Comes before the box in each layer and so lies beneath it, taking the touches that miss the box.
 * Without `onPress` it still keeps them from the page.
 */
function Backdrop({ onPress }: { onPress?: () => void }) {
  return <Pressable accessible={false} tabIndex={-1} style={styles.backdrop} onPress={onPress} />;
}

function Alert({ request }: { request: ModalRequest }) {
  const progress = useEntrance(DURATION);
  const { title, content, buttons, callback } = request;
  useReadOut(title);
  useReadOut(content);
  return (
    <View style={styles.layer}>
      <Backdrop />
      <Animated.View
        accessibilityViewIsModal
        role="alertdialog"
        aria-modal
        style={[styles.alert, { opacity: progress, transform: [{ scale: progress }] }]}
      >
        {title ? (
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        ) : null}
        <ScrollView bounces={false} style={styles.alertScroll}>
          <View style={styles.alertContent}>
            <Wording style={styles.text}>{content}</Wording>
          </View>
        </ScrollView>
        <View style={styles.buttons}>
          {buttons.map((button, index) => (
            <Pressable
              key={button.title}
              accessibilityRole="button"
              accessibilityLabel={button.title}
              onPress={() => callback?.(index)}
              style={({ pressed }) => [
                styles.button,
                button.active && styles.buttonActive,
                pressed && styles.pressed,
              ]}
            >
              {button.loading ? (
                <LoadingPicture color={button.active ? '#fff' : '#808080'} style={styles.loading} />
              ) : (
                <Text
                  numberOfLines={1}
                  style={[styles.buttonText, button.active && styles.buttonTextActive]}
                >
                  {button.title}
                </Text>
              )}
            </Pressable>
          ))}
        </View>
      </Animated.View>
    </View>
  );
}

function Bottom({ request: { content, scrollEnable = true }, onPressBeside }: Props) {
  const { height } = useWindowDimensions();
  // `scrollEnable: false` takes away the slide as well as the scrolling, as the duration becomes
  // 0.
  const progress = useEntrance(scrollEnable ? DURATION : 0);
  // The way is the whole window height, so the sheet starts out of sight however tall it is. With
  // a height of 800 it stands 800 lower at 0, 200 lower at 0.75 and in place at 1.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const systemBar = useSystemBar();
  return (
    <View style={styles.layer}>
      <Backdrop onPress={onPressBeside} />
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-modal
        style={[styles.sheet, { paddingBottom: systemBar, transform: [{ translateY }] }]}
      >
        <ScrollView
          bounces={false}
          scrollEnabled={scrollEnable}
          keyboardShouldPersistTaps="handled"
          style={[styles.sheetScroll, { maxHeight: height - 100 }]}
        >
          <Wording style={styles.text}>{content}</Wording>
        </ScrollView>
      </Animated.View>
    </View>
  );
}

type MiddleProps = Props & { duration: number; atTop?: boolean };

/**
 * Draws the content alone; a title or buttons in the request don't show. `atTop` is laid over
 * `layer`, so its `flex-start` wins over the centring.
 */
function Middle({ request, onPressBeside, duration, atTop }: MiddleProps) {
  const progress = useEntrance(duration);
  return (
    <View style={[styles.layer, atTop && styles.atTop]}>
      <Backdrop onPress={onPressBeside} />
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-modal
        style={[styles.middle, { opacity: progress, transform: [{ scale: progress }] }]}
      >
        <Wording style={styles.text}>{request.content}</Wording>
      </Animated.View>
    </View>
  );
}

/**
 * The backdrop and the sheet are absolute, so the centring of `layer` places only the alert and
 * the middle box. `alertScroll` doesn't grow: a short text keeps the alert low, and a long one
 * scrolls while the buttons stay in view.
 */
const styles = createStyle({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  atTop: { justifyContent: 'flex-start' },
  // Pictures that are too wide for a narrow phone stand over on both sides alike.
  middle: { alignItems: 'center', maxWidth: '92%', maxHeight: '92%' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.4)' },
  text: { fontSize: 15, lineHeight: 22, color: '$darkGray' },

  alert: {
    maxHeight: '92%',
    width: '80%',
    maxWidth: 400,
    borderRadius: 12,
    paddingHorizontal: 25,
    backgroundColor: '$white',
  },
  title: {
    marginTop: 27,
    marginBottom: 20,
    fontSize: 20,
    fontWeight: '600',
    color: '$darkGray',
    textAlign: 'center',
  },
  alertScroll: { minHeight: 15, flexGrow: 0 },
  alertContent: {
    minHeight: 90,
    paddingVertical: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttons: { flexDirection: 'row', gap: 20, height: 40, marginTop: 10, marginBottom: 20 },
  button: { flex: 1, height: 40, borderRadius: 20, backgroundColor: '#f1f1f1' },
  buttonActive: { backgroundColor: '$primaryColor' },
  buttonText: {
    fontSize: 15,
    fontWeight: '500',
    lineHeight: 40,
    textAlign: 'center',
    color: '#808080',
  },
  buttonTextActive: { color: '$white' },
  loading: { height: 40 },
  pressed: { opacity: 0.7 },

  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    maxHeight: '100%',
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '$white',
  },
  sheetScroll: { minHeight: 15 },
});
