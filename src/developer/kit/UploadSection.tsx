/*
 * Puts the upload controls through their states: inside a form, read-only, next to text, on their
 * own, and refusing what is picked. The form part shares one `form` object between the inputs, the
 * photo count, the status line and the submit button. The other controls stay outside that form,
 * so they change neither its values nor its status. Refusals are provoked by a tiny `limit` and by
 * accepting one file type, and the last button makes the next pick fail.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { KitButton } from '@/components/button/KitButton';
import { Field, useFieldValue, useForm, useFormState } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { createStyle } from '@/components/theme';
import { ImageUploadField } from '@/components/upload/ImageUploadField';
import { ImageUploadGrid } from '@/components/upload/ImageUploadGrid';
import { PictureField } from '@/components/upload/PictureField';
import { type TextAndImages, TextImageEditor } from '@/components/upload/TextImageEditor';
import { standIns } from '@/device/standIns';
import { samples } from './samples';

/**
 * The pictures of both fields are lists of strings, even for the licence, whose field sets no
 * `max`.
 */
type Values = { shop: string; licence: string[]; photos: string[] };

/** Picking, refusing, uploading and viewing pictures. */
export function UploadSection() {
  // Three of the five sample goods fill `photos`, so its label starts at 3/5. `shop` and `licence`
  // have no initial value and depend on their required rules, because `onSubmit` reads
  // `licence.length` directly.
  const [form] = useForm<Values>({ photos: samples.goods.slice(0, 3) });
  // Read from the same form, so the line above the submit button follows uploads and edits in any
  // of its fields.
  const { isBusy, isDirty } = useFormState(form);
  // The fallback keeps the count working when the field has no value: the label then reads 0/5.
  const photos = useFieldValue(form, 'photos') ?? [];
  // Called for its effect, since nothing it returns is used. As a hook it has to stay at the top
  // level of the component.
  usePermissionDesc();
  return (
    <View style={styles.section}>
      <PackInputForm
        form={form}
        packInputArray={[
          {
            name: 'shop',
            text: '店铺名称',
            rules: [{ required: true, message: '请输入店铺名称' }],
          },
          {
            name: 'licence',
            type: 'component',
            component: (
              <View style={styles.field}>
                <Text>营业执照</Text>
                <Field name="licence" rules={[{ required: true, message: '请上传营业执照' }]}>
                  <PictureField />
                </Field>
              </View>
            ),
          },
          {
            name: 'photos',
            type: 'component',
            component: (
              <View style={styles.field}>
                <Text>{`门店照片（${photos.length}/5）`}</Text>
                <Field name="photos">
                  <PictureField max={5} />
                </Field>
              </View>
            ),
          },
        ]}
        onSubmit={({ licence, photos }) =>
          toast.info(`${licence.length} + ${photos.length} 张图片`)
        }
      />
      <Text>{`${isDirty ? '有改动' : '无改动'}，${isBusy ? '上传中' : '可提交'}`}</Text>
      <GradientButton text="提交" onPress={form.submit} />
      <Text>只看</Text>
      <PictureField value={samples.goods.slice(2, 5)} disabled />
      <Text>文字和图片</Text>
      <Description />
      <Text>由页面上传</Text>
      <View style={styles.row}>
        <ImageUploadField />
        <ImageUploadField imgUrl={samples.goods[3]} />
        <ImageUploadField imgUrl={samples.goods[4]} enable={false} />
      </View>
      <ImageUploadGrid files={samples.goods.slice(0, 2)} />
      <Text>拒绝</Text>
      <View style={styles.row}>
        <ImageUploadField limit={0.00001} />
        <ImageUploadField accept={['heic']} />
        <ImageUploadGrid files={[]} limit={0.00001} />
      </View>
      <KitButton size="small" onPress={() => standIns.next('picture', 'fail')}>
        下一次选择失败
      </KitButton>
    </View>
  );
}

/**
 * Keeps the editor's value in a component of its own, so an edit renders this part again and not
 * the whole section. The value is undefined until the first change.
 */
function Description() {
  const [value, setValue] = useState<TextAndImages>();
  return <TextImageEditor value={value} onChange={setValue} showImgCount />;
}

const styles = createStyle({
  section: { padding: 16, gap: 16, minHeight: 500 },
  field: { padding: 15, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
});
