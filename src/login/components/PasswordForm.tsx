/*
 * Draws the account and password fields, with a captcha between them when one is needed. Apart
 * from whether the password is hidden, the form keeps nothing: each edit goes up through
 * `onChange` as a partial update, and the new text comes back through `fields`.
 */
import { type RefObject, useRef, useState } from 'react';
import type { TextInputHandle } from '@/components/form/TextInputField';
import { Icon } from '@/components/icons/Icon';
import type { ImageCaptchaHandle } from '@/domain/session/ImageCaptcha';
import { typedAccount } from '@/domain/session/typedText';
import type { LoginFields } from '../lib/quickLogin';
import { CaptchaInput } from './CaptchaInput';
import { FieldRow } from './FieldRow';
import { RevealButton } from './RevealButton';

type Props = {
  fields: LoginFields;
  needsCaptcha: boolean;
  /**
   * Filled only while the captcha is drawn, so its holder has to expect null.
   */
  captcha: RefObject<ImageCaptchaHandle | null>;
  onChange: (part: Partial<LoginFields>) => void;
  /**
   * Called when the account field loses focus, which is the moment the account can be taken as
   * complete.
   */
  onAccountLeft: () => void;
  onSubmit: () => void;
};

export function PasswordForm({
  fields: { account, password },
  needsCaptcha,
  captcha,
  onChange,
  onAccountLeft,
  onSubmit,
}: Props) {
  // Lives as long as this form is mounted, so a form that is mounted anew starts with the password
  // hidden.
  const [isHidden, setHidden] = useState(true);
  const passwordInput = useRef<TextInputHandle>(null);
  // Serves the keyboard's "next" key of both the account field and the captcha.
  const toPassword = () => passwordInput.current?.focus();

  // The password is trimmed at each change, so a pasted " abc1 " is stored and shown as "abc1".
  return (
    <>
      <FieldRow
        icon="login-account"
        value={account}
        onChange={(text) => onChange({ account: typedAccount(text) })}
        onBlur={onAccountLeft}
        placeholder="请输入账号"
        maxLength={32}
        keyboardType="email-address"
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={toPassword}
      />
      {needsCaptcha ? (
        <CaptchaInput
          ref={captcha}
          onChange={(value) => onChange({ captcha: value })}
          onSubmitEditing={toPassword}
        />
      ) : null}
      <FieldRow
        ref={passwordInput}
        icon="login-pwd"
        value={password}
        onChange={(text) => onChange({ password: text.trim() })}
        placeholder="请输入密码"
        secureTextEntry={isHidden}
        keyboardType="email-address"
        autoCorrect={false}
        autoComplete="new-password"
        returnKeyType="go"
        onSubmitEditing={onSubmit}
      >
        <RevealButton isHidden={isHidden} onChange={setHidden}>
          <Icon type={isHidden ? 'login-pwd-hide' : 'login-pwd-preview'} size="md" color="#999" />
        </RevealButton>
      </FieldRow>
    </>
  );
}
