import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type StyleProp, Text, type ViewStyle } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { request, type Server } from '@/kernel/request';

export interface ImageCaptchaAnswer {
  imageUrl: string;
  /** Names this captcha on the server: it is sent along with the text that was typed. */
  token: string;
}

export const getImageCaptcha = (query: { t: number }, server?: Server) =>
  request<ImageCaptchaAnswer>('/api/user/web/get-captcha', { data: query, server });

export interface ImageCaptchaHandle {
  refresh: () => void;
}

export interface ImageCaptchaProps {
  /** Called with the token of each new picture. */
  getToken: (token: string) => void;
  /** The server that checks the typed text: the picture has to come from there. */
  server?: Server;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ImageCaptchaHandle>;
}

/** A faint grey pixel, stretched over the place of the first picture. */
const BLANK =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNgYGCQAgAAHwAbv80TXgAAAABJRU5ErkJggg==';

/** The picture of an image captcha; a tap loads another one. */
export function ImageCaptcha({ getToken, server, style, ref }: ImageCaptchaProps) {
  const [uri, setUri] = useState(BLANK);
  const [isMissing, setMissing] = useState(false);
  const lastAsked = useRef(0);

  // The server keeps only the captcha that was asked for last, so an older answer is of no use.
  const refresh = async () => {
    const asked = ++lastAsked.current;
    const answer = await getImageCaptcha({ t: Date.now() }, server).catch(() => undefined);
    if (asked !== lastAsked.current) return;
    setMissing(!answer?.imageUrl);
    if (!answer?.imageUrl) return;
    getToken(answer.token);
    setUri(answer.imageUrl);
  };

  useImperativeHandle(ref, () => ({ refresh }));

  useEffect(() => {
    refresh();
    return () => {
      lastAsked.current = -1;
    };
  }, []);

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="换一张验证码"
      onPress={refresh}
      style={[styles.area, style]}
    >
      {isMissing ? (
        <Text style={styles.missing}>点击重试</Text>
      ) : (
        <SafeImage
          source={{ uri }}
          cachePolicy="none"
          resizeMode="stretch"
          style={styles.picture}
        />
      )}
    </Pressable>
  );
}

const styles = createStyle({
  area: { width: 80, height: 39 },
  picture: { width: '100%', height: '100%' },
  missing: { fontSize: 14, lineHeight: 39, textAlign: 'center', color: '$primaryColor' },
});
