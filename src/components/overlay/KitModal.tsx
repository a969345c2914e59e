/*
 * Shows dialogs on a layer over the page, in two ways. `KitModal` is driven by its owner through
 * `visible`, and animates a mask together with a `Sheet` or a `Box`; `KitModal.alert` is called
 * from code and puts an `Alert` up through `openOver`. Both ways meet in `Box` and `Content`,
 * which lay out the title, body, footer and close control. One `progress` value from 0 to 1 drives
 * the mask and the dialog alike.
 */
import { type ReactNode, useState } from 'react';
import {
  Animated,
  Pressable,
  type Role,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { Wording } from '@/components/text/Wording';
import { createStyle, themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { LayerPortal, useSystemBar } from './layers';
import { useReadOut } from './modality';
import { useEntrance, usePresence } from './motion';
import { openOver, type PageKey } from './pageLayer';

export type KitModalButton = {
  /**
   * Also the React key in the footer, so two buttons of one dialog need different texts.
   */
  text: string;
  onPress?: () => unknown;
  /** Colour and weight apply to the text, everything else to the button. */
  style?: StyleProp<TextStyle>;
};

export type KitModalProps = {
  visible: boolean;
  /** A sheet at the bottom edge, or with "slide-down" at the top, in place of a centred box. */
  popup?: boolean;
  /**
   * A centred box looks at nothing but "none", which sets the duration to 0; the other values all
   * give it the same fade and growth. The direction matters for a sheet.
   */
  animationType?: 'none' | 'fade' | 'slide-up' | 'slide-down';
  /**
   * Left out, it counts as false: a tap on the mask then does nothing, though `onClose` still
   * serves the layer's own dismissal.
   */
  maskClosable?: boolean;
  /** Without effect: the screen shines through the mask of every modal. */
  transparent?: boolean;
  closable?: boolean;
  title?: ReactNode;
  /** What screen readers call it where it has no heading. */
  accessibilityLabel?: string;
  /** Called by the mask, the close control and the back key. The owner clears `visible`. */
  onClose?: () => unknown;
  style?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  /**
   * Its buttons don't close the dialog by themselves; the owner clears `visible` in `onPress`.
   */
  footer?: readonly KitModalButton[];
  children?: ReactNode;
};

const DURATION = 200;

export function KitModal(props: KitModalProps) {
  const { visible, animationType, popup } = props;
  // `present` can outlast `visible`, so the dialog stays mounted to animate out. During that time
  // the layer is marked as leaving.
  const { present, progress } = usePresence(visible, animationType === 'none' ? 0 : DURATION);
  if (!present) return null;
  return (
    <LayerPortal kind={visible ? 'modal' : 'leaving'} onDismiss={props.onClose}>
      <Animated.View style={[styles.mask, { opacity: progress }]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={() => props.maskClosable && props.onClose?.()}
        />
      </Animated.View>
      {popup ? <Sheet {...props} progress={progress} /> : <Box {...props} progress={progress} />}
    </LayerPortal>
  );
}

type ContentProps = Omit<KitModalProps, 'visible'>;
type PartProps = ContentProps & { progress: Animated.Value };

/**
 * The mask lies beneath this full-size view, and "box-none" lets taps beside the sheet fall
 * through to it.
 */
function Sheet({ progress, ...props }: PartProps) {
  const window = useWindowDimensions();
  // From just beyond the edge, so that the sheet is in sight at once.
  const [height, setHeight] = useState(window.height);
  const systemBar = useSystemBar();
  const atTop = props.animationType === 'slide-down';
  // Starts as the window height and becomes the sheet's own height once laid out. For a sheet of
  // 300 at the bottom, half way through gives an offset of 150; at the top it is -150. A fading
  // sheet stays in place.
  const away = props.animationType === 'fade' ? 0 : atTop ? -height : height;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  const opacity = props.animationType === 'fade' ? progress : 1;
  return (
    <View
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, atTop ? styles.top : styles.bottom]}
    >
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-modal
        aria-label={props.accessibilityLabel}
        onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
        style={[
          styles.sheet,
          atTop ? styles.fromTop : { paddingBottom: systemBar },
          props.style,
          { opacity, transform: [{ translateY }] },
        ]}
      >
        <Content {...props} />
      </Animated.View>
    </View>
  );
}

/**
 * The role is a parameter because alerts announce themselves differently. Opacity and transform
 * come after the caller's `style`, which therefore can't disturb the animation.
 */
function Box({ progress, role = 'dialog', ...props }: PartProps & { role?: Role }) {
  const scale = progress.interpolate({ inputRange: [0, 1], outputRange: [0.9, 1] });
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.centre]}>
      <Animated.View
        accessibilityViewIsModal
        role={role}
        aria-modal
        aria-label={props.accessibilityLabel}
        style={[styles.box, props.style, { opacity: progress, transform: [{ scale }] }]}
      >
        <Content {...props} />
      </Animated.View>
    </View>
  );
}

function Content(props: ContentProps) {
  const { title, closable, onClose, popup, style, bodyStyle, footer = [], children } = props;
  // An empty title falls through to the label, and the header below is left out as well.
  useReadOut(title || props.accessibilityLabel);
  // Sheets, and boxes of a given height, have content with a part that scrolls by itself.
  const laysOutItself = popup || StyleSheet.flatten(style)?.height !== undefined;
  return (
    <>
      {title ? (
        <View style={[styles.header, closable && styles.besideClose]}>
          <Wording accessibilityRole="header" style={styles.title}>
            {title}
          </Wording>
        </View>
      ) : null}
      {laysOutItself ? (
        <View style={[styles.body, bodyStyle]}>{children}</View>
      ) : (
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
          contentContainerStyle={bodyStyle}
        >
          {children}
        </ScrollView>
      )}
      {footer.length ? <Footer buttons={footer} /> : null}
      {closable ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={12}
          style={styles.close}
          onPress={() => onClose?.()}
        >
          <KitIcon type="close" size="sm" color={themes.$lightGray} />
        </Pressable>
      ) : null}
    </>
  );
}

/**
 * The properties moved from a button's style to its text; any text property not listed here stays
 * on the button.
 */
const TEXT_STYLES = ['color', 'fontSize', 'fontWeight', 'lineHeight', 'textAlign'] as const;

function Footer({ buttons }: { buttons: readonly KitModalButton[] }) {
  // Up to two buttons share a row in equal parts; three or more are stacked.
  const inRow = buttons.length <= 2;
  return (
    <View style={inRow ? styles.footerRow : styles.footerColumn}>
      {buttons.map((button, index) => {
        // The rest pattern makes a copy. `flatten` may return the caller's own object, and the
        // deletions below would otherwise change it and lose the text style at the next render.
        const { ...outer }: TextStyle = StyleSheet.flatten(button.style) ?? {};
        const inner: TextStyle = {};
        // `{ color: 'red', height: 60 }` splits into `{ color: 'red' }` for the text and `{
        // height: 60 }` for the button.
        for (const name of TEXT_STYLES) {
          if (outer[name] !== undefined) Object.assign(inner, { [name]: outer[name] });
          delete outer[name];
        }
        return (
          <Pressable
            key={button.text}
            accessibilityRole="button"
            onPress={() => button.onPress?.()}
            style={({ pressed }) => [
              styles.button,
              inRow && styles.share,
              inRow && index > 0 && styles.parted,
              pressed && styles.pressed,
              outer as ViewStyle,
            ]}
          >
            <Text numberOfLines={1} style={[styles.buttonText, inner]}>
              {button.text}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

type AlertProps = {
  title: ReactNode;
  content: ReactNode;
  buttons: readonly KitModalButton[];
  close: () => void;
};

/**
 * The mask here has no press handler and the box no close control, so the buttons and the returned
 * `close` are the ways out that this component offers.
 */
function Alert({ title, content, buttons, close }: AlertProps) {
  const progress = useEntrance(DURATION);
  useReadOut(content);
  // The work comes last, so that a dialog it opens stays.
  const answers = buttons.map((button) => ({
    ...button,
    // Replaces the button's own handler, so one without `onPress` closes the alert too.
    onPress: () => {
      close();
      button.onPress?.();
    },
  }));
  return (
    <>
      <Animated.View style={[styles.mask, { opacity: progress }]} />
      <Box role="alertdialog" progress={progress} title={title} footer={answers}>
        <View style={[styles.alertContent, !title && styles.alone]}>
          <Wording style={styles.alertText}>{content}</Wording>
        </View>
      </Box>
    </>
  );
}

type AlertOptions = {
  /** Key of the page that asks, if another may be in front by now; by default the page in front. */
  page?: PageKey;
  /** Called if the page closes before an answer; no button is called then. */
  onGone?: () => unknown;
};

/**
 * Shows an alert; each of its buttons closes it and then does its work. The back key neither closes it
 * nor leaves the page. An alert that asks something goes with its page.
 */
KitModal.alert = (
  title: ReactNode,
  content: ReactNode,
  buttons: readonly KitModalButton[] = [{ text: '确定' }],
  { page, onGone }: AlertOptions = {},
): { close: () => void } => {
  // True for the default button, which has no work, and for an empty list. Such an alert isn't
  // tied to the page in front.
  const onlyTells = buttons.every(({ onPress }) => !onPress);
  // A given `page` wins in either case. Otherwise an alert that asks takes the page in front at
  // the time of the call, and one that only tells gets undefined.
  const own = page === undefined && !onlyTells ? NavigationService.getPageKey() : page;
  // Refers to `layer` before its declaration, which works because it isn't called until `openOver`
  // has returned.
  const close = () => layer.close();
  const layer = openOver(
    own,
    <Alert title={title} content={content} buttons={buttons} close={close} />,
    { onGone },
  );
  return { close };
};

/**
 * Sheet and box are bounded in height, and `body` and `scroll` may shrink, so long content gives
 * way before the fixed-height footer buttons do.
 */
const styles = createStyle({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: '$fill_mask' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  top: { justifyContent: 'flex-start' },
  sheet: {
    maxHeight: '100%',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  fromTop: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  box: {
    width: 288,
    maxWidth: '92%',
    maxHeight: '88%',
    backgroundColor: '$white',
    borderRadius: 8,
    overflow: 'hidden',
  },
  header: { paddingTop: 24, paddingHorizontal: 24, alignItems: 'center' },
  besideClose: { paddingHorizontal: 44 },
  title: {
    fontSize: '$modal_font_size_heading',
    fontWeight: '600',
    color: '$colorText',
    textAlign: 'center',
  },
  body: { flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  close: { position: 'absolute', top: 16, right: 16 },
  footerRow: { flexDirection: 'row', borderTopWidth: 0.5, borderColor: '$border_color_base' },
  footerColumn: { borderTopWidth: 0.5, borderColor: '$border_color_base' },
  button: {
    height: '$modal_button_height',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  share: { flex: 1 },
  parted: { borderLeftWidth: 0.5, borderColor: '$border_color_base' },
  pressed: { opacity: 0.6, backgroundColor: '$fill_grey' },
  buttonText: { fontSize: 17, color: '$colorText' },
  alertContent: { paddingTop: 12, paddingBottom: 24, paddingHorizontal: 24 },
  alone: { paddingTop: 28 },
  alertText: { fontSize: 15, lineHeight: 22, color: '$gray', textAlign: 'center' },
});
