/*
 * Stacks a picture, one line of text and a button near the top of its space. Without any props it
 * shows a stock picture and a button that leads to the business home, but no text. The caller's
 * styles come after the built-in ones and so win.
 */
import {
  type ImageStyle,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { pictures } from '@/images';
import { replaceToBusinessHome } from '@/kernel/homes';

type Props = {
  /** Address of a picture. */
  emptyImg?: string;
  /**
   * Cut to one line; if it is left out or empty, the button moves up.
   */
  emptyText?: string;
  btnText?: string;
  showBtn?: boolean;
  /**
   * Runs in place of the way to the business home; changing `btnText` alone leaves that target as
   * it is.
   */
  onPress?: () => unknown;
  /**
   * Merged over the 200 by 160 default, so a width given alone keeps the height of 160.
   */
  imgStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  emptyWrapStyle?: StyleProp<ViewStyle>;
};

/** For a page on which the user has nothing yet, with a button to where he gets it. */
export const EmptyView = ({
  emptyImg,
  emptyText,
  btnText = '去首页逛逛',
  showBtn = true,
  onPress = () => replaceToBusinessHome(),
  imgStyle,
  textStyle,
  emptyWrapStyle,
}: Props) => (
  <View style={[styles.place, emptyWrapStyle]}>
    <SafeImage
      source={emptyImg ? { uri: emptyImg } : pictures.collect_empty}
      style={[styles.picture, imgStyle]}
    />
    {emptyText ? (
      <Text style={[styles.text, textStyle]} numberOfLines={1}>
        {emptyText}
      </Text>
    ) : null}
    {showBtn ? (
      <View style={styles.button}>
        <GradientButton text={btnText} onPress={onPress} styles={button} />
      </View>
    ) : null}
  </View>
);

const styles = createStyle({
  place: { alignItems: 'center', paddingTop: 60, paddingHorizontal: 60 },
  picture: { width: 200, height: 160 },
  button: { alignSelf: 'stretch' },
  text: { marginTop: 12, fontSize: 14, textAlign: 'center', color: '$inkFaint' },
});

/**
 * With no side margins the button fills what `place` leaves: 360 - 2 * 60 = 240 in a space 360
 * wide.
 */
const button = createStyle({
  container: { height: 40, marginVertical: 50, marginHorizontal: 0 },
  btnTitle: { fontSize: 16 },
});
