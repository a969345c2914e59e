import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Picture } from '@/components/picture/Picture';
import { type Poster, PosterFailure, PosterPicture, PosterView } from '@/components/picture/poster';
import { createStyle } from '@/components/theme';
import { isNative } from '@/kernel/platform';
import { wxGroupBg, wxGroupBottom, wxGroupQrCode, wxGroupText } from './pictures';

type Props = {
  poster: Poster;
  /** The picture of the group's QR code. */
  qrCode: string;
  style?: StyleProp<ViewStyle>;
};

/** Invites users to the platform's WeChat group: they save the poster and scan it in WeChat. */
export const GroupPoster = ({ poster, qrCode, style }: Props) => (
  <View style={style}>
    <PosterView poster={poster} style={styles.poster}>
      <PosterPicture poster={poster} source={wxGroupBg} style={styles.ground} />
      <PosterPicture
        poster={poster}
        source={wxGroupText}
        style={styles.heading}
        alt="扫码加入社群"
      />
      <View style={styles.frame}>
        <PosterPicture poster={poster} source={wxGroupQrCode} style={styles.frameGround} />
        <PosterPicture poster={poster} source={qrCode} style={styles.code} alt="社群二维码" />
        <PosterFailure poster={poster} />
      </View>
      <PosterPicture poster={poster} source={wxGroupBottom} style={styles.bottom} />
    </PosterView>
  </View>
);

type ButtonProps = { poster: Poster; style?: StyleProp<ViewStyle> };

/** Saves the poster to the phone's album; a browser has none. */
export const SavePosterButton = ({ poster: { isReady, save }, style }: ButtonProps) =>
  isNative ? (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="保存到相册"
      aria-disabled={!isReady}
      disabled={!isReady}
      onPress={save}
      style={({ pressed }) => [pressed && styles.pressed, !isReady && styles.waiting, style]}
    >
      <GradientView style={styles.button}>
        <Picture name="payment/share-photo-icon" style={styles.icon} />
        <Text style={styles.label}>保存到相册</Text>
      </GradientView>
    </Pressable>
  ) : null;

const styles = createStyle({
  poster: { width: 310, height: 512, borderRadius: 8, overflow: 'hidden', alignItems: 'center' },
  ground: { position: 'absolute', left: 0, top: 0, width: 310, height: 512 },
  heading: { width: 259, height: 80, marginTop: 32 },
  frame: { width: 310, height: 293, alignItems: 'center' },
  frameGround: { position: 'absolute', left: 0, top: 0, width: 310, height: 293 },
  code: { width: 160, height: 160, marginTop: 60 },
  bottom: { width: 251, height: 99, marginTop: 4 },
  button: {
    height: 44,
    borderRadius: 22,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
  },
  icon: { width: 20, height: 20 },
  label: { fontSize: 16, fontWeight: '600', color: '$white' },
  pressed: { opacity: 0.7 },
  waiting: { opacity: 0.4 },
});
