import { useRef, useState } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { Picture } from '@/components/picture/Picture';
import { saveView } from '@/components/picture/saveView';
import { createStyle } from '@/components/theme';
import { isNative } from '@/kernel/platform';
import { useSubmit } from '@/kernel/useSubmit';
import { wxGroupBg, wxGroupBottom, wxGroupQrCode, wxGroupText } from './pictures';

export type Poster = {
  view: View | null;
  setView: (view: View | null) => void;
  /** All of its pictures are there: it can be saved. */
  isReady: boolean;
  onReady: (isReady: boolean) => void;
};

/** What a poster and the button that saves it share, wherever the two stand. */
export function useGroupPoster(): Poster {
  const [view, setView] = useState<View | null>(null);
  const [isReady, onReady] = useState(false);
  return { view, setView, isReady, onReady };
}

type Props = {
  poster: Poster;
  /** The picture of the group's QR code. */
  qrCode: string;
  style?: StyleProp<ViewStyle>;
};

/** Invites people to the platform's WeChat group: they save it and scan it there. */
export function GroupPoster({ poster, qrCode, style }: Props) {
  // A new attempt loads all pictures anew.
  const [attempt, setAttempt] = useState(0);
  return (
    <View style={style}>
      <PosterPictures
        key={`${attempt} ${qrCode}`}
        poster={poster}
        qrCode={qrCode}
        onRetry={() => setAttempt(attempt + 1)}
      />
    </View>
  );
}

function PosterPictures({ poster, qrCode, onRetry }: Props & { onRetry: () => void }) {
  const { setView, onReady } = poster;
  const loaded = useRef(new Set<string>());
  const [hasFailed, setFailed] = useState(false);
  const picture = (source: string) => ({
    source,
    resizeMode: 'stretch' as const,
    onLoad() {
      loaded.current.add(source);
      if (loaded.current.size === 5) onReady(true);
    },
    onError() {
      onReady(false);
      setFailed(true);
    },
  });
  return (
    <View ref={setView} collapsable={false} style={styles.poster}>
      <CachedImage {...picture(wxGroupBg)} style={styles.ground} />
      <CachedImage {...picture(wxGroupText)} style={styles.heading} alt="扫码加入社群" />
      <View style={styles.frame}>
        <CachedImage {...picture(wxGroupQrCode)} style={styles.frameGround} />
        <CachedImage {...picture(qrCode)} style={styles.code} alt="社群二维码" />
        {hasFailed ? (
          <Pressable accessibilityRole="button" style={styles.failure} onPress={onRetry}>
            <Text style={styles.failureText}>图片加载失败，点击重试</Text>
          </Pressable>
        ) : null}
      </View>
      <CachedImage {...picture(wxGroupBottom)} style={styles.bottom} />
    </View>
  );
}

/** Saves the poster to the phone's album; a browser has none. */
export function SavePosterButton({
  poster: { view, isReady },
  style,
}: {
  poster: Poster;
  style?: StyleProp<ViewStyle>;
}) {
  usePermissionDesc();
  const save = useSubmit(() => saveView(view));
  if (!isNative) return null;
  return (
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
  );
}

const styles = createStyle({
  poster: { width: 310, height: 512, borderRadius: 8, overflow: 'hidden', alignItems: 'center' },
  ground: { position: 'absolute', left: 0, top: 0, width: 310, height: 512 },
  heading: { width: 259, height: 80, marginTop: 32 },
  frame: { width: 310, height: 293, alignItems: 'center' },
  frameGround: { position: 'absolute', left: 0, top: 0, width: 310, height: 293 },
  code: { width: 160, height: 160, marginTop: 60 },
  failure: {
    position: 'absolute',
    top: 60,
    width: 160,
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  failureText: { fontSize: 13, color: '$primaryColor' },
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
