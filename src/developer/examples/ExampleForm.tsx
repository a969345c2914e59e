/*
 * Renders a form page with a shop name, an optional phone number and a licence picture. The form
 * object made by `useForm` goes to both the page and the input list, while `Licence` ties its
 * picture to the form by the field's name. On submit the first picture goes to `identifyPhoto`,
 * and the pairs it resolves with are shown in a dialog; nothing is saved here.
 */
import { Text, View } from 'react-native';
import { Field, useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { errorModal } from '@/components/overlay/dialogs';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { FormPage } from '@/components/page/FormPage';
import { createStyle } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';
import { identifyPhoto } from '@/components/upload/uploadImage';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';

type Values = { shopName: string; mobile?: string; licence: string[] };

/** An example to copy from: a form with a picture. */
export default function ExampleForm() {
  const [form] = useForm<Values>({ shopName: '惠民便利店' });
  usePermissionDesc();

  // `licence` is a list, but just its first entry is used, and the default keeps the argument a
  // string when the list is empty. If `identifyPhoto` rejects, no dialog opens.
  async function send({ shopName, licence: [picture = ''] }: Values) {
    const fields = await identifyPhoto(picture);
    errorModal(shopName, fields.map(({ key, value }) => `${key}：${value}`).join('\n'));
  }

  return (
    <FormPage title="示例：表单" form={form}>
      <PackInputForm
        form={form}
        packInputArray={[
          {
            name: 'shopName',
            text: '店铺名称',
            rules: [{ required: true, message: '请输入店铺名称' }],
          },
          {
            name: 'mobile',
            text: '联系电话（选填）',
            keyboardType: 'number-pad',
            rules: [{ pattern: MOBILE_NUMBER_REG, message: '请输入正确的联系电话' }],
          },
          { name: 'licence', type: 'component', component: <Licence /> },
        ]}
        submitText="识别营业执照"
        onSubmit={send}
      />
    </FormPage>
  );
}

/**
 * The name `licence` has to match the key in `Values`, because `send` reads the picture under it.
 */
const Licence = () => (
  <View style={styles.licence}>
    <Text style={styles.label}>营业执照</Text>
    <Field name="licence" rules={[{ required: true, message: '请上传营业执照' }]}>
      <PictureField />
    </Field>
  </View>
);

const styles = createStyle({
  licence: { padding: 15, gap: 12 },
  label: { fontSize: 16, color: '$colorText' },
});
