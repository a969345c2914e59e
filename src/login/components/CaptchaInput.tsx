/*
 * Joins two values that arrive separately: the characters typed into the row, and the token that
 * the picture reports through `getToken`. Both are kept in state here, and an effect passes them
 * on together when either changes. The caller's `ref` leads to the picture, not to the text field,
 * so that a parent can refresh it.
 */
import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import {
  ImageCaptcha,
  type ImageCaptchaHandle,
  type ImageCaptchaProps,
} from '@/domain/session/ImageCaptcha';
import { FieldRow } from './FieldRow';

export type CaptchaValue = { value?: string; token?: string };

type Props = Pick<ImageCaptchaProps, 'server'> & {
  onChange?: (captcha: CaptchaValue) => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
  returnKeyType?: 'next' | 'go';
  style?: StyleProp<ViewStyle>;
  ref?: Ref<ImageCaptchaHandle>;
};

/** A captcha picture with the field for its characters; a tap on the picture loads another. */
export function CaptchaInput({
  onChange,
  onBlur,
  onSubmitEditing,
  returnKeyType = 'next',
  server,
  style,
  ref,
}: Props) {
  const [text, setText] = useState('');
  // Stays undefined until the picture reports a token, so the first report after mounting carries
  // none.
  const [token, setToken] = useState<string>();

  // An effect event sees the latest `onChange` without being a dependency. Were `onChange` listed
  // below, a parent that passes a new function at each render and stores the value would render
  // without end.
  const report = useEffectEvent(() => onChange?.({ value: text.trim(), token }));
  useEffect(() => report(), [text, token]);

  return (
    <FieldRow
      icon="login-smsCode"
      value={text}
      onChange={setText}
      onBlur={onBlur}
      onSubmitEditing={onSubmitEditing}
      placeholder="图片验证码"
      maxLength={4}
      autoCorrect={false}
      autoComplete="off"
      selectTextOnFocus
      returnKeyType={returnKeyType}
      submitBehavior="submit"
      rowStyle={[styles.row, style]}
    >
      <ImageCaptcha ref={ref} getToken={setToken} server={server} style={styles.picture} />
    </FieldRow>
  );
}

const styles = createStyle({
  row: { paddingRight: 14 },
  picture: { width: 90, borderRadius: 4, overflow: 'hidden' },
});
