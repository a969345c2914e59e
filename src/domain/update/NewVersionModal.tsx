/*
 * Draws the pop-up that offers a new version; what has been loaded so far is known to the caller,
 * which passes it in as props. The wording of the main button doubles as its state: `UPDATE` is an
 * offer, `INSTALL` a package that is ready, and other text is taken for progress.
 * `NewVersionModal` lays out the box and hands the props of the main button on to `MainButton`,
 * which decides from the label what a press does. With `onCancelBtnClick` a second button appears
 * and shares the row.
 */
import { Animated, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { LayerPortal } from '@/components/overlay/layers';
import { usePresence } from '@/components/overlay/motion';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

type Props = {
  visible: boolean;
  content?: string;
  /** The app loads the version itself, for which it has to stay open. */
  isLoadedHere: boolean;
  /** Label of the main button: an offer to update, the progress, or an offer to install. */
  sureText?: string;
  onSureBtnClick: () => void;
  onCompletedBtnClick?: () => void;
  /** Without it the update can't be put off. */
  onCancelBtnClick?: () => void;
  /** How far the progress fills the main button. */
  backgroundColorWidth?: number;
};

/**
 * Label and signal in one: `MainButton` compares its text with this constant, so an offer worded
 * differently would count as progress and leave the button disabled.
 */
export const UPDATE = '立即更新';
/**
 * The only label besides `UPDATE` with which the main button can be pressed; a press then goes to
 * `onCompletedBtnClick`.
 */
export const INSTALL = '去安装';
/** Width of the main button: alone, and beside the button that puts the update off. */
export const FULL_WIDTH = { forced: 280, optional: 134 } as const;

export function NewVersionModal({
  visible,
  content,
  isLoadedHere,
  onCancelBtnClick,
  ...button
}: Props) {
  // `present` and `visible` are separate because the box is still drawn while it goes away, when
  // the portal gets the kind 'leaving'.
  const { present, progress } = usePresence(visible, 300);
  if (!present) return null;
  // Drops the box in from above while it grows: at progress 0 it is 240 too high and has no size,
  // at 0.5 it is 120 too high and half as large, at 1 it is in place.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-240, 0] });
  return (
    <LayerPortal kind={visible ? 'modal' : 'leaving'} onDismiss={onCancelBtnClick}>
      <Animated.View style={[styles.shade, { opacity: progress }]} />
      <View style={styles.layer}>
        <Animated.View
          accessibilityViewIsModal
          role="dialog"
          aria-modal
          aria-label="发现新版本"
          style={[
            styles.box,
            { opacity: progress, transform: [{ translateY }, { scale: progress }] },
          ]}
        >
          <Picture name="new_version_bg" contentFit="fill" style={styles.picture} />
          <ScrollView style={styles.text}>
            <Text style={styles.content}>{content}</Text>
          </ScrollView>
          {isLoadedHere ? (
            <Text style={styles.notice}>
              {'请在下载过程中保持应用页面打开\n若不慎离开,可在【手机通知栏】查看进度与安装'}
            </Text>
          ) : null}
          <View style={styles.buttons}>
            {onCancelBtnClick ? (
              <Pressable accessibilityRole="button" style={styles.later} onPress={onCancelBtnClick}>
                <Text style={styles.laterText}>下次再说</Text>
              </Pressable>
            ) : null}
            <MainButton {...button} />
          </View>
        </Animated.View>
      </View>
    </LayerPortal>
  );
}

type MainButtonProps = Pick<
  Props,
  'sureText' | 'onSureBtnClick' | 'onCompletedBtnClick' | 'backgroundColorWidth'
>;

function MainButton({
  sureText = UPDATE,
  onSureBtnClick,
  onCompletedBtnClick,
  backgroundColorWidth = 0,
}: MainButtonProps) {
  // With '立即更新' this is true and a press starts the update. With '42.0%' both this and INSTALL
  // fail to match, so the button is busy and disabled. With '去安装' it is pale but can be pressed.
  const isOffer = sureText === UPDATE;
  const isBusy = !isOffer && sureText !== INSTALL;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={isBusy}
      style={[styles.main, !isOffer && styles.pale]}
      onPress={isOffer ? onSureBtnClick : onCompletedBtnClick}
    >
      {isOffer ? null : <View style={[styles.fill, { width: backgroundColorWidth }]} />}
      <Text style={[styles.mainText, !isOffer && styles.paleText]}>{sureText}</Text>
    </Pressable>
  );
}

/**
 * The box is 320 wide with a padding of 20 on both sides, which leaves 280 for a single button.
 * Two buttons with a gap of 12 get (280 - 12) / 2 = 134 each. `FULL_WIDTH` repeats these results
 * for the progress fill, so a change of width, padding or gap has to be made there too.
 */
const styles = createStyle({
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0,0,0,0.75)',
  },
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: 320, height: 410, paddingTop: 135, paddingHorizontal: 20, paddingBottom: 20 },
  picture: { position: 'absolute', top: 0, left: 0, width: 320, height: 410 },
  text: { flex: 1 },
  content: { fontSize: 14, lineHeight: 21, color: '$gray' },
  notice: {
    marginTop: 12,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: '$primaryColor',
  },
  buttons: { flexDirection: 'row', gap: 12, height: 40, marginTop: 12 },
  later: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: '$lightGray',
    borderRadius: 20,
  },
  laterText: { fontSize: 15, color: '$gray' },
  main: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 20,
    backgroundColor: '$primaryColor',
  },
  pale: { backgroundColor: '#FFEFED' },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: '#FFD9D4' },
  mainText: { fontSize: 15, fontWeight: '500', color: '$white' },
  paleText: { color: '$primaryColor', fontVariant: ['tabular-nums'] },
});
