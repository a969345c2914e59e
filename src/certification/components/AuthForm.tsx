/*
 * Lays out the certification form, with the reason of an earlier refusal above it. The parent owns
 * the form instance and does the sending in `onSubmit`; this component supplies the rows and holds
 * a submission back while pictures are missing.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import type { FormInstance } from '@/components/form/formStore';
import { PackInputForm } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import {
  type AuthFormValues,
  areaRow,
  picturesRow,
  type RowOptions,
  type TextName,
  textRow,
} from '@/domain/papers/recordRows';
import { PHONE_REG, typedMobile, typedPhone } from '@/domain/session/typedText';
import { DETAIL_ADDRESS_REG, USER_NAME_REG } from '@/kernel/constants';

type Props = {
  form: FormInstance<AuthFormValues>;
  /** Why the certification was refused. */
  errorMsg?: string;
  /**
   * Called only with at least one picture. Its promise is awaited, so a rejection reaches the form
   * that started the submission.
   */
  onSubmit: (values: AuthFormValues) => Promise<unknown>;
};

/**
 * Serves both the picture row and the toast, so the two always ask for the same thing.
 */
const PICTURES = '请上传营业执照,门头,场地照';

/**
 * Builds the prompt from the title: '店铺名称' gives '请输入店铺名称'.
 */
const row = (name: TextName, title: string, more?: RowOptions) =>
  textRow(name, title, `请输入${title}`, more);

/** The form for a customer's certification. */
export function AuthForm({ form, errorMsg, onSubmit }: Props) {
  // Lasts while the form is mounted, so a new `errorMsg` stays hidden too once the box was tapped
  // away.
  const [isDismissed, setIsDismissed] = useState(false);

  async function submit(values: AuthFormValues) {
    // Covers both a missing and an empty list. The submission then ends normally, without
    // `onSubmit` being called.
    if (!values.images?.length) toast.info(PICTURES);
    else await onSubmit(values);
  }

  // The referrer's row goes through `withTitle` directly, because its prompt says that it may stay
  // empty and so differs from what `row` builds.
  return (
    <>
      {errorMsg && !isDismissed ? (
        <Pressable
          accessibilityRole="button"
          onPress={() => setIsDismissed(true)}
          style={styles.reason}
        >
          <Text style={styles.reasonText}>{`审核失败原因:${errorMsg}`}</Text>
        </Pressable>
      ) : null}
      <PackInputForm
        form={form}
        submitText="提交审核"
        onSubmit={submit}
        packInputArray={[
          row('shopName', '店铺名称'),
          row('tel', '联系电话', {
            pattern: PHONE_REG,
            message: '请输入正确的联系电话',
            clean: typedPhone,
            keyboardType: 'phone-pad',
            autoComplete: 'tel',
          }),
          row('contact', '联系人', { pattern: USER_NAME_REG, message: '请输入正确的联系人' }),
          areaRow(form),
          row('address', '店铺详细地址', {
            pattern: DETAIL_ADDRESS_REG,
            message: '店铺详细地址为5-120个字符',
          }),
          withTitle<AuthFormValues>('推荐人账号', {
            name: 'salesManTel',
            text: '没有可不填',
            keyboardType: 'phone-pad',
            clean: typedMobile,
            rules: [{ pattern: PHONE_REG, message: '请输入正确的联系电话' }],
          }),
          row('license', '统一信用社代码', {
            pattern: DETAIL_ADDRESS_REG,
            message: '统一信用社代码为5-120个字符',
            inputStyle: styles.afterLongTitle,
          }),
          picturesRow(PICTURES),
        ]}
      />
    </>
  );
}

/**
 * `afterLongTitle` moves the input of the credit code to the right, since its title is longer than
 * the others.
 */
const styles = createStyle({
  reason: {
    margin: 12,
    marginTop: 0,
    padding: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '$primaryColor',
    backgroundColor: '#FFF2F3',
  },
  reasonText: { fontSize: 14, lineHeight: 20, color: '$primaryColor' },
  afterLongTitle: { marginLeft: 124 },
});
