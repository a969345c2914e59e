/*
 * Draws a question with two answers over a picture. The modal is always visible, so mounting this
 * component opens it and the parent closes it by no longer rendering it. Closing the modal in its
 * own way runs the same handler as the right button.
 */
import { Pressable, Text, View } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

type Props = {
  title?: string;
  detailText?: string;
  leftBtnTitle: string;
  rightBtnTitle: string;
  /**
   * Belongs to the filled button. The result is ignored, so an async handler fits, but it has to
   * deal with its own failures.
   */
  onLeftBtnPress: () => unknown;
  /**
   * Stands for dismissing the dialog as well, so it also runs without a press on the right button.
   */
  onRightBtnPress: () => unknown;
};

/** A question below a picture. The page that shows it has to close it after either answer. */
export const ImageTitleDialog = ({
  title = '',
  detailText = '',
  leftBtnTitle,
  rightBtnTitle,
  onLeftBtnPress,
  onRightBtnPress,
}: Props) => (
  <KitModal
    visible
    animationType="fade"
    accessibilityLabel={title}
    style={styles.box}
    bodyStyle={styles.body}
    onClose={onRightBtnPress}
  >
    <Picture name="payment/locate_alter_dialog_bg" contentFit="cover" style={styles.picture} />
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.detail}>{detailText}</Text>
    <View style={styles.buttons}>
      <Pressable
        accessibilityRole="button"
        style={[styles.button, styles.primary]}
        onPress={onLeftBtnPress}
      >
        <Text style={styles.primaryText}>{leftBtnTitle}</Text>
      </Pressable>
      <Pressable accessibilityRole="button" style={styles.button} onPress={onRightBtnPress}>
        <Text style={styles.text}>{rightBtnTitle}</Text>
      </Pressable>
    </View>
  </KitModal>
);

/**
 * The picture is taken out of the flow and drawn first, which puts the title on top of it. The
 * buttons are out of the flow too: in a box of 267 they begin at 267 - 20 - 40 = 207. The detail
 * text has to end above that, as nothing pushes the buttons down.
 */
const styles = createStyle({
  box: { width: '81%', height: 267, borderRadius: 12 },
  body: { height: 267 },
  picture: { position: 'absolute', top: 0, left: 0, right: 0, height: 73 },
  title: {
    marginTop: 27,
    marginHorizontal: 23,
    fontSize: 20,
    fontWeight: 'bold',
    color: '$darkGray',
  },
  detail: { marginTop: 28, marginHorizontal: 23, fontSize: 14, lineHeight: 22, color: '$gray' },
  buttons: {
    position: 'absolute',
    left: 23,
    right: 23,
    bottom: 20,
    flexDirection: 'row',
    columnGap: 12,
  },
  button: {
    flex: 1,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  primary: { backgroundColor: '$primaryColor' },
  primaryText: { fontSize: 15, color: '$white' },
  text: { fontSize: 15, color: '$lightGray' },
});
