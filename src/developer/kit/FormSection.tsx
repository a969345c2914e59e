/*
 * Shows the form controls in working order around a single form object. PackInputForm builds its
 * fields from the `rows` descriptors, and the two InputFields further down join the same form
 * through FormProvider, so the name `kind` means one shared value in both places. Submitted values
 * are turned into JSON and printed below the buttons. The money field stays outside the form and
 * keeps its text in local state.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { ChoiceRow } from '@/components/form/ChoiceRow';
import { InputField } from '@/components/form/dataForm/InputField';
import { Field, FormProvider, useForm } from '@/components/form/Field';
import { type FormFieldDescriptor, PackInputForm } from '@/components/form/PackInputForm';
import { TextInputField } from '@/components/form/TextInputField';
import { showFieldError } from '@/components/form/useFormSubmit';
import { createStyle } from '@/components/theme';
import { ImageCaptcha } from '@/domain/session/ImageCaptcha';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { formatMoney, formatPrice } from '@/kernel/format';
import { filterMoneyInput, formatShowPric, toCents } from '@/kernel/money';

/**
 * Label and value are the same text, so the form holds the words the user sees. The list feeds
 * both the ChoiceRow and the Select, which keeps the two in step on `kind`.
 */
const KINDS = ['便利店', '超市', '餐饮店'].map((label) => ({ label, value: label }));

export function FormSection() {
  // As long as nothing has been submitted, the note below the buttons shows the captcha token. Any
  // submit replaces it for good, since even the JSON of no values, {}, is a non-empty string.
  const [sent, setSent] = useState('');
  const [token, setToken] = useState('');
  // Kept as text because that is what the field edits, and converted only for display. formatPrice
  // and formatMoney get the result of toCents, while formatShowPric gets the plain number, so
  // their arguments must not be swapped.
  const [typed, setTyped] = useState('123456.78');
  const [form] = useForm();

  // maxLength limits what can be typed, whereas the rules decide what passes and which message
  // appears. Entries of type 'component' bring their own element: the note holds no value, and the
  // choice row is wrapped in a Field to tie it to the form.
  const rows: FormFieldDescriptor[] = [
    {
      name: 'mobile',
      text: '请输入手机号',
      maxLength: 11,
      keyboardType: 'number-pad',
      rules: [
        { required: true, message: '请输入手机号' },
        { pattern: MOBILE_NUMBER_REG, message: '请输入正确的手机号' },
      ],
    },
    {
      name: 'captcha',
      text: '请输入图形验证码',
      maxLength: 4,
      rules: [{ required: true, message: '请输入图形验证码' }],
      // The captcha hands its token to local state and not to the form, so the token is not one of
      // the fields declared for submitting.
      operateEle: () => <ImageCaptcha getToken={setToken} />,
    },
    {
      name: 'password',
      type: 'password',
      text: '请输入密码',
      rules: [{ required: true, message: '请输入密码' }],
    },
    { name: 'account', text: '账号', value: '138****0000', editable: false },
    { name: 'note', type: 'component', component: <Text style={styles.note}>仅用于演示</Text> },
    {
      name: 'kind',
      type: 'component',
      component: (
        <Field name="kind">
          <ChoiceRow title="店铺类型" data={KINDS} required />
        </Field>
      ),
    },
    { name: 'shop', text: '店铺名称（选填）', last: true },
  ];

  // The second button validates `mobile` alone and leaves the other fields unchecked. A failed
  // check rejects the promise, so the catch is what brings the message to the user; a passed check
  // shows nothing.
  return (
    <View>
      <PackInputForm
        form={form}
        packInputArray={rows}
        submitText="提交"
        onSubmit={(values) => setSent(JSON.stringify(values))}
      />
      <GradientButton
        text="只校验手机号"
        onPress={() => form.validateFields(['mobile']).catch(showFieldError)}
      />
      <GradientButton text="不可提交" enabled={false} onPress={() => {}} />
      <Text style={styles.note}>{sent || `token: ${token}`}</Text>
      <TextInputField placeholder="单独的输入框" value={null} style={styles.single} />
      <TextInputField
        placeholder="金额（元）"
        keyboardType="decimal-pad"
        value={typed}
        onChangeText={(text) => setTyped(filterMoneyInput(text))}
        style={styles.single}
      />
      <Text style={styles.note}>
        {`¥${formatPrice(toCents(typed))} · ¥${formatMoney(toCents(typed))} · ${formatShowPric(Number(typed))}`}
      </Text>
      <FormProvider form={form}>
        <View style={styles.dataForm}>
          <InputField type="Input" name="goods" label="商品名称" placeholder="请输入商品名称" />
          <InputField type="Select" name="kind" label="店铺类型" data={KINDS} required deleteBtn />
        </View>
      </FormProvider>
    </View>
  );
}

const styles = createStyle({
  note: { padding: 15, fontSize: 13, color: '$colorTextNote' },
  dataForm: { paddingHorizontal: 15, backgroundColor: '$white' },
  single: { height: 44, marginHorizontal: 15, backgroundColor: '$white', paddingHorizontal: 12 },
});
