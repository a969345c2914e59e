import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { type Captcha, getCaptcha } from '../api';
import { FieldRow } from './FieldRow';

export type CaptchaValue = { value?: string; token?: string };
export type CaptchaHandle = { refresh: () => Promise<void> };

type Props = {
  onChange?: (captcha: CaptchaValue) => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<CaptchaHandle>;
};

const BLANK = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** A captcha picture with the field for its characters; a tap on the picture loads another. */
export function CaptchaInput({ onChange, onBlur, onSubmitEditing, style, ref }: Props) {
  const [text, setText] = useState('');
  const [captcha, setCaptcha] = useState<Partial<Captcha>>({});
  const newest = useRef({ text, onChange });
  useEffect(() => {
    newest.current = { text, onChange };
  });

  async function refresh() {
    const next = await getCaptcha().catch(() => undefined);
    if (!next) return;
    setCaptcha(next);
    newest.current.onChange?.({ value: newest.current.text.trim(), token: next.token });
  }
  useImperativeHandle(ref, () => ({ refresh }));
  useEffect(() => {
    refresh();
  }, []);

  function change(typed: string) {
    setText(typed);
    onChange?.({ value: typed.trim(), token: captcha.token });
  }

  return (
    <FieldRow
      icon="login-smsCode"
      value={text}
      onChange={change}
      onBlur={onBlur}
      onSubmitEditing={onSubmitEditing}
      placeholder="图片验证码"
      maxLength={4}
      autoCorrect={false}
      autoComplete="off"
      selectTextOnFocus
      returnKeyType="next"
      submitBehavior="submit"
      rowStyle={[styles.row, style]}
    >
      <Pressable accessibilityRole="button" accessibilityLabel="换一张图片验证码" onPress={refresh}>
        <Image
          source={{ uri: captcha.imageUrl || BLANK, cache: 'reload' }}
          resizeMode="stretch"
          style={styles.picture}
        />
      </Pressable>
    </FieldRow>
  );
}

const styles = createStyle({
  row: { paddingRight: 14 },
  picture: { width: 90, height: 39, borderRadius: 4 },
});
