import type { ReactNode } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { LoadingPicture } from '@/components/page/LoadingPicture';
import { Picture } from '@/components/picture/Picture';
import { Wording } from '@/components/text/Wording';
import { createStyle } from '@/components/theme';
import { deviceHeight, deviceWidth } from '@/kernel/constants';
import { useSystemBar } from './layers';
import { useDismissal } from './modality';
import { useEntrance } from './motion';

export type AlertButton = { title: string; active?: boolean; loading?: boolean };

export type ModalRequest = {
  id: number;
  type: 'alert' | 'bottom' | 'middle' | 'TopModal' | 'toast' | 'BottomCustomToast';
  title: string;
  content: ReactNode;
  buttons: AlertButton[];
  callback?: (index?: number) => unknown;
  outPressClose?: boolean;
  scrollEnable?: boolean;
  toastType?: string;
};

type Props = { request: ModalRequest; hide: () => void };

const DURATION = 200;

export function ModalLayer({ request, hide }: Props) {
  switch (request.type) {
    case 'bottom':
      return <Bottom request={request} hide={hide} />;
    case 'middle':
      return <Middle request={request} hide={hide} duration={DURATION} />;
    case 'TopModal':
      return <Middle request={request} hide={hide} duration={0} atTop />;
    case 'toast':
      return <ToastBox request={request} />;
    case 'BottomCustomToast':
      return <BottomToast content={request.content} />;
    default:
      return <Alert request={request} />;
  }
}

function Backdrop({ onPress }: { onPress?: () => void }) {
  return <Pressable accessible={false} style={styles.backdrop} onPress={onPress} />;
}

function Alert({ request }: { request: ModalRequest }) {
  const progress = useEntrance(DURATION);
  const { title, content, buttons, callback } = request;
  useDismissal(true, { onDismiss: undefined, back: false });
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

function Bottom({ request, hide }: Props) {
  const { content, callback, outPressClose = true, scrollEnable = true } = request;
  const progress = useEntrance(scrollEnable ? DURATION : 0);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [deviceHeight, 0] });
  const systemBar = useSystemBar();
  const leave = () => {
    callback?.();
    if (outPressClose) hide();
  };
  useDismissal(true, { onDismiss: leave, back: false });
  return (
    <View style={styles.layer}>
      <Backdrop onPress={leave} />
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
          style={styles.sheetScroll}
        >
          <Wording style={styles.text}>{content}</Wording>
        </ScrollView>
      </Animated.View>
    </View>
  );
}

function Middle({ request, hide, duration, atTop }: Props & { duration: number; atTop?: boolean }) {
  const progress = useEntrance(duration);
  const leave = () => {
    if (request.outPressClose ?? true) hide();
  };
  useDismissal(true, { onDismiss: leave, back: false });
  return (
    <View style={[styles.layer, atTop && styles.atTop]}>
      <Backdrop onPress={leave} />
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-modal
        style={{ opacity: progress, transform: [{ scale: progress }] }}
      >
        <Wording style={styles.text}>{request.content}</Wording>
      </Animated.View>
    </View>
  );
}

function ToastBox({ request: { content, toastType } }: { request: ModalRequest }) {
  const tick = toastType === 'success';
  return (
    // It takes the touches, so it must stay a view of its own.
    <View collapsable={false} style={styles.layer}>
      <View accessibilityRole="alert" style={[styles.toast, tick && styles.tickToast]}>
        {tick ? <Picture name="toast_success" style={styles.tick} /> : null}
        <Wording style={[styles.toastText, tick && styles.underTick]}>{content}</Wording>
      </View>
    </View>
  );
}

function BottomToast({ content }: { content: ReactNode }) {
  return (
    <View pointerEvents="none" accessibilityRole="alert" style={styles.pill}>
      <Wording style={styles.pillText}>{content}</Wording>
    </View>
  );
}

const styles = createStyle({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  atTop: { justifyContent: 'flex-start' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.4)' },
  text: { fontSize: 15, lineHeight: 22, color: '$darkGray' },

  alert: {
    maxHeight: '92%',
    width: deviceWidth - 72,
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
  alertScroll: { minHeight: 15, maxHeight: deviceHeight - 100, flexGrow: 0 },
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
  sheetScroll: { minHeight: 15, maxHeight: deviceHeight - 100 },

  toast: {
    maxWidth: '76%',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  tickToast: { width: 120, height: 120, padding: 0 },
  tick: { width: 48, height: 48 },
  toastText: { fontSize: 14, color: '$white', textAlign: 'center' },
  underTick: { marginTop: 6 },

  pill: {
    position: 'absolute',
    bottom: 60,
    left: '50%',
    marginLeft: -100,
    width: 200,
    minHeight: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  pillText: { fontSize: 12, color: '$white', textAlign: 'center' },
});
