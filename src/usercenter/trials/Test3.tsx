/*
 * Builds a trial page around one form whose starting values come from the route's parameters. The
 * people in the list are flattened into numbered keys, and the same numbering names the fields,
 * which is how a value finds its field. Three pieces of state sit beside the form: whether the
 * extra pair of fields is shown, the chosen day, and whether the date picker is open. The date row
 * opens the picker, whose answer sets the day and closes it again.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Field, useForm } from '@/components/form/Field';
import { type FormFieldDescriptor, PackInputForm } from '@/components/form/PackInputForm';
import { Header } from '@/components/page/Header';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { PictureField } from '@/components/upload/PictureField';
import { DatePickerModal } from '@/components/wheel/DatePickerModal';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { formatDate } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';

type Values = { tel?: string; images?: string[]; [person: string]: unknown };

/** Tries a form whose fields come and go. */
export default function Test3({ route }: ScreenProps<'Test3'>) {
  const { tel, date = '', imageUrl, list = [] } = route.params.params ?? {};
  // The numbers start at 1, so a list with the one entry { name: 'A', age: 3 } becomes name1: 'A'
  // and age1: 3, the keys that person(1) gives to its fields.
  const people = list.flatMap(({ name, age }, at) => [
    [`name${at + 1}`, name],
    [`age${at + 1}`, age],
  ]);
  // The images value is a list, so a single address becomes a list of one and a missing address an
  // empty list.
  const [form] = useForm<Values>({
    tel,
    images: imageUrl ? [imageUrl] : [],
    ...Object.fromEntries(people),
  });
  const [hasMore, setMore] = useState(false);
  const [day, setDay] = useState(date);
  const [isPicking, setPicking] = useState(false);

  // Called without a number, it gives names that differ from those of persons 1 and 2, so the
  // extra pair can come and go beside them.
  const person = (number: number | '' = ''): FormFieldDescriptor<Values>[] => [
    { name: `name${number}`, text: '姓名' },
    { name: `age${number}`, text: '年龄' },
  ];
  return (
    <SafePage>
      <Header title="Test3" />
      <KeyboardScroll>
        <PackInputForm
          form={form}
          submitText="提交表单"
          onSubmit={async () => {}}
          packInputArray={[
            {
              name: 'tel',
              text: '电话号码',
              operateEle: () => <Text>*</Text>,
              rules: [
                { required: true, message: '请填写电话号码' },
                { pattern: MOBILE_NUMBER_REG, message: '电话号码不正确' },
              ],
            },
            { name: 'images', type: 'component', component: <Pictures /> },
            {
              name: 'date',
              type: 'component',
              component: (
                <Pressable
                  accessibilityRole="button"
                  style={styles.row}
                  onPress={() => setPicking(true)}
                >
                  <Text>选择日期</Text>
                  <Text>{day}</Text>
                </Pressable>
              ),
            },
            ...(hasMore ? person() : []),
            ...person(1),
            ...person(2),
          ]}
        />
        <GradientButton
          text={hasMore ? '删除表单字段' : '添加表单字段'}
          onPress={() => setMore(!hasMore)}
        />
      </KeyboardScroll>
      <DatePickerModal
        visible={isPicking}
        currentValue={day}
        handleCancel={() => setPicking(false)}
        handleOk={(chosen) => {
          // The day is kept as formatted text, since the same state is both the text of the row
          // and the current value of the picker.
          setDay(formatDate(chosen, 'day'));
          setPicking(false);
        }}
      />
    </SafePage>
  );
}

const Pictures = () => (
  <View style={styles.pictures}>
    <Text>图片上传</Text>
    <Field name="images">
      <PictureField />
    </Field>
  </View>
);

const styles = createStyle({
  row: { flexDirection: 'row', justifyContent: 'space-between', padding: 15 },
  pictures: { padding: 15, rowGap: 12 },
});
