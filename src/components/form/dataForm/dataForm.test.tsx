/*
 * Drives form fields by typing, pressing and blurring, then checks the values held, the texts
 * shown and the toasts asked for. `Form` puts the fields under an overlay host and hands its form
 * instance to the shared variable `form`, so a test may use that only after rendering. Setting
 * values through it redraws the fields and therefore needs `act`. Pictures come from a spy on the
 * picker that calls back at once, while `validateFormData` is called without any rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { toast } from '@/components/overlay/toast';
import { UploadImg } from '@/components/upload/UploadImg';
import { imagePicker } from '@/device/pictures';
import { press, pressButton, type } from '../../../../tests/support/steps';
import { AppForm, useForm } from '../AppForm';
import type { FormInstance } from '../formStore';
import { type FormConfigItem, InputField } from './InputField';
import { MultiLineText } from './MultiLineText';
import { validateFormData } from './validateFormData';

afterEach(() => {
  act(() => toast.info('', 0)());
  jest.restoreAllMocks();
});

let form: FormInstance;

function Form({
  fields = [],
  children,
}: {
  fields?: FormConfigItem[];
  children?: React.ReactNode;
}) {
  const [own] = useForm();
  return (
    <OverlayHost>
      <AppForm
        form={own}
        ref={(instance) => {
          // React also calls a ref with null on unmount; the check keeps the last instance.
          if (instance) form = instance;
        }}
      >
        {fields.map((field) => (
          <InputField key={field.name} {...field} />
        ))}
        {children}
      </AppForm>
    </OverlayHost>
  );
}

const price: FormConfigItem = {
  type: 'Input',
  name: 'price',
  label: '价格',
  placeholder: '请输入价格',
  keyboardType: 'numeric',
};
const unit: FormConfigItem = {
  type: 'Select',
  name: 'unit',
  label: '单位',
  labelKey: 'title',
  valueKey: 'id',
  data: [
    { id: 7, title: '箱' },
    { id: 8, title: '瓶' },
  ],
};

// A refused text is dropped whole, so the earlier 3 stays. "12." has to pass, or nobody could type
// on to "12.5", and "0690" keeps its zero because the form holds text, not a number.
test.each([
  ['0.5', '0.5'],
  ['12.', '12.'],
  ['0690', '0690'],
  ['', ''],
  ['1x', '3'],
  ['1.234', '3'],
])('a field for amounts that holds 3 and is given "%s" keeps "%s"', (text, kept) => {
  render(<Form fields={[price]} />);
  act(() => form.setFieldsValue({ price: '3' }));
  type('请输入价格', text);
  expect(form.getFieldValue('price')).toBe(kept);
  expect(screen.getByPlaceholderText('请输入价格').props.value).toBe(kept);
});

test('a choice is confirmed without turning the wheel, and follows the form', () => {
  render(<Form fields={[unit, price]} />);
  type('请输入价格', '3');
  press('请选择');
  press('确定');
  // Confirming at once takes the first entry, and `valueKey` makes that 7 rather than the whole
  // record.
  expect(form.getFieldsValue()).toEqual({ unit: 7, price: '3' });
  act(() => form.setFieldsValue({ unit: 8 }));
  expect(screen.getByRole('button', { name: '单位 瓶' })).toBeTruthy();
  // No entry has the id 9, so the placeholder comes back.
  act(() => form.setFieldsValue({ unit: 9 }));
  expect(screen.getByText('请选择')).toBeTruthy();
});

test('a text outside of any form shows what it is given and tells what is typed', () => {
  const onChange = jest.fn();
  render(
    <MultiLineText
      usageScenarios="singleExample"
      value="旧"
      placeholder="原因"
      maxLength={100}
      onChange={onChange}
    />,
  );
  expect(screen.getByText('1/100')).toBeTruthy();
  type('原因', '新');
  fireEvent(screen.getByPlaceholderText('原因'), 'blur');
  // Nobody passes the new text back as `value`, so leaving the field reports the old one.
  expect(onChange.mock.calls).toEqual([['新'], ['旧']]);
});

// The first row has both texts: a rule's message wins over the placeholder, and the label serves
// only when both are missing.
test.each([
  [{ rules: [{ required: true, message: '请输入名称' }], placeholder: '名称' }, '请输入名称'],
  [{ placeholder: '名称' }, '名称'],
  [{ label: '营业执照' }, '请上传营业执照'],
])('what is missing is told: %j', (field, told) => {
  const info = jest.spyOn(toast, 'info');
  for (const empty of ['', '  ', [], undefined])
    expect(validateFormData({ a: empty }, [{ name: 'a', ...field }])).toBe(false);
  expect(info).toHaveBeenLastCalledWith(told);
  // Zero is an answer: only undefined, null, blank text and an empty list count as missing.
  expect(validateFormData({ a: 0 }, [{ name: 'a', ...field }])).toBe(true);
});

test('each picture is stored by itself, up to the most that there may be', async () => {
  jest
    .spyOn(imagePicker, 'showImagePicker')
    .mockImplementation((_, callback) =>
      callback(
        ['a.jpg', 'b.jpg', 'c.jpg'].map((name) => ({ uri: name, fileName: name, fileSize: 1 })),
      ),
    );
  const store = jest.fn(async ([file]: { name: string }[]) => ({ url: `stored ${file?.name}` }));
  render(
    <Form>
      <UploadImg name="photos" total={3} multiple uploadMethod={store} />
      <Text>其他</Text>
    </Form>,
  );
  // One of three places is taken, so of the three picked pictures only a.jpg and b.jpg fit.
  act(() => form.setFieldsValue({ photos: ['first'] }));
  expect(screen.getByText('1/3')).toBeTruthy();
  await act(async () => pressButton('添加图片'));
  expect(form.getFieldValue('photos')).toEqual(['first', 'stored a.jpg', 'stored b.jpg']);
  expect(screen.queryByRole('button', { name: '添加图片' })).toBeNull();
  pressButton('删除第 1 张图片');
  expect(screen.getByText('2/3')).toBeTruthy();
});

test('a picture that is too large is refused in words', () => {
  const fail = jest.spyOn(toast, 'fail');
  // 20 MB are 20971520 bytes; this picture has one byte more.
  jest
    .spyOn(imagePicker, 'showImagePicker')
    .mockImplementation((_, callback) =>
      callback({ uri: 'a.jpg', fileName: 'a.jpg', fileSize: 20 * 1024 * 1024 + 1 }),
    );
  render(
    <Form>
      <UploadImg name="photos" limit={20} />
    </Form>,
  );
  pressButton('添加图片');
  expect(fail).toHaveBeenCalledWith('文件不能超过20M');
});
