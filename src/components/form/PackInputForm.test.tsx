/*
 * Runs the form through what a user does: typing by placeholder, tapping, and reading the messages
 * on the screen. `show` mounts a `PackInputForm` with its own submit button for lists of rows,
 * while `ShopScreen` owns its form through `useForm` and sends it from a separate text. Between
 * them the tests cover the order of errors, single-field access, slow validators, and when a
 * submit is dropped or has to wait.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ContextType, createRef, useState } from 'react';
import { Keyboard, Text } from 'react-native';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { toast } from '@/components/overlay/toast';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { press, type } from '../../../tests/support/steps';
import { AppForm, InputField } from './AppForm';
import { Field, useBusyField, useForm, useFormState } from './Field';
import type { FormInstance } from './formStore';
import { type FormFieldDescriptor, PackInputForm } from './PackInputForm';

/** The message of one test must not be found by the next. */
afterEach(() => act(() => toast.info('', 0)()));

/**
 * The two rules fail at different inputs: an empty text breaks the first, "138" the second.
 */
const mobile: FormFieldDescriptor = {
  name: 'mobile',
  text: '手机号',
  rules: [
    { required: true, message: '请输入手机号' },
    { pattern: MOBILE_NUMBER_REG, message: '请输入正确的手机号' },
  ],
};
const password: FormFieldDescriptor = {
  name: 'password',
  type: 'password',
  text: '密码',
  rules: [{ required: true, message: '请输入密码' }],
};
/**
 * Has no `required` rule, so an empty text is expected to pass although it doesn't match the
 * pattern.
 */
const invitation: FormFieldDescriptor = {
  name: 'invitation',
  text: '邀请码',
  rules: [{ pattern: /^\d{6}$/g, message: '邀请码不正确' }],
};
const note: FormFieldDescriptor = { name: 'note', type: 'component', component: <Text>说明</Text> };

/**
 * Mounts the rows and returns what a test acts on. `props` is spread last, so a test can replace
 * anything set here.
 */
function show(rows: FormFieldDescriptor[], props = {}) {
  const onSubmit = jest.fn();
  const form = createRef<FormInstance>();
  const element = (array: FormFieldDescriptor[]) => (
    <OverlayHost>
      <PackInputForm
        ref={form}
        packInputArray={array}
        submitText="提交"
        onSubmit={onSubmit}
        {...props}
      />
    </OverlayHost>
  );
  const { rerender } = render(element(rows));
  // The async `act` lets the promises that the press starts settle before the test goes on.
  const submit = () => act(async () => fireEvent.press(screen.getByText('提交')));
  return {
    onSubmit,
    form,
    submit,
    // Renders the same tree with other rows, so the form and what was typed live on.
    change: (array: FormFieldDescriptor[]) => rerender(element(array)),
  };
}

// Several fields are wrong at once, and the message has to belong to the upper one: with the
// invitation at "12" and the password empty, the password is named first. The `note` row holds no
// `Field` and so adds nothing to the values sent.
test('a submit shows the first failing rule of the first failing field, then sends the values', async () => {
  const { onSubmit, submit } = show([mobile, note, password, invitation]);
  await submit();
  expect(await screen.findByText('请输入手机号')).toBeTruthy();
  type('手机号', '138');
  await submit();
  expect(await screen.findByText('请输入正确的手机号')).toBeTruthy();
  expect(screen.queryByText('请输入手机号')).toBeNull();
  type('手机号', '13800000001');
  type('邀请码', '12');
  await submit();
  expect(await screen.findByText('请输入密码')).toBeTruthy();
  type('密码', 'secret');
  await submit();
  expect(await screen.findByText('邀请码不正确')).toBeTruthy();
  expect(onSubmit).not.toHaveBeenCalled();

  type('邀请码', '');
  await submit();
  expect(onSubmit).toHaveBeenCalledWith({
    mobile: '13800000001',
    password: 'secret',
    invitation: '',
  });
});

// The password is mounted first, at place 0. After the change the mobile number has place 0 and
// the password 1, so the message must follow the places in the list, not the order of mounting.
test('errors come in the order of the rows, also of rows that appeared later', async () => {
  const { submit, change } = show([password]);
  change([mobile, password]);
  await submit();
  expect(await screen.findByText('请输入手机号')).toBeTruthy();
});

// Neither field is given an `order`, so new rules for the first one must not move it behind the
// second.
test('a field keeps its place among the others when its rules change', async () => {
  const form = createRef<FormInstance>();
  const element = (message: string) => (
    <AppForm ref={form}>
      <InputField name="name" rules={[{ required: true, message }]} />
      <InputField name="mobile" rules={[{ required: true, message: '请输入手机号' }]} />
    </AppForm>
  );
  const { rerender } = render(element('请输入姓名'));
  rerender(element('请输入收货人'));
  // `toMatchObject` wants arrays of equal length, so this checks that both errors are there, in
  // this order and with the new message.
  await expect(form.current?.validateFields()).rejects.toMatchObject({
    errorFields: [{ errors: ['请输入收货人'] }, { errors: ['请输入手机号'] }],
  });
});

test('the form instance reads, sets and checks single fields', async () => {
  const { form } = show([mobile, password], { initialValues: { mobile: '138' } });
  expect(form.current?.getFieldValue('mobile')).toBe('138');
  // The password is empty too, but it isn't among the names asked for and so must not appear in
  // the errors.
  await expect(form.current?.validateFields(['mobile'])).rejects.toMatchObject({
    errorFields: [{ name: 'mobile', errors: ['请输入正确的手机号'] }],
  });
  act(() => form.current?.setFieldsValue({ mobile: '13800000001' }));
  expect(screen.getByPlaceholderText('手机号').props.value).toBe('13800000001');
  await expect(form.current?.validateFields(['mobile'])).resolves.toEqual({
    mobile: '13800000001',
  });
});

test('a disabled submit does nothing, and a given value is shown but not sent', async () => {
  // `value` wins over the form's value in what is drawn, and `editable: false` takes the row out
  // of the enter key's path.
  const fixed: FormFieldDescriptor = {
    name: 'account',
    text: '账号',
    value: '138****0001',
    editable: false,
  };
  const { onSubmit, submit } = show([fixed, mobile], { submitEnabled: false });
  await submit();
  // The missing message shows that the press didn't even start the check.
  expect(screen.queryByText('请输入手机号')).toBeNull();
  expect(onSubmit).not.toHaveBeenCalled();
  expect(screen.getByPlaceholderText('账号').props.value).toBe('138****0001');
});

test('a validator may take its time', async () => {
  const taken: FormFieldDescriptor = {
    name: 'shop',
    text: '店名',
    rules: [
      {
        // A rejection fails the rule and its message is shown. For "惠民便利" the comparison gives
        // `false`, with which the promise resolves, and that counts as passed.
        validator: async (_, value) => value === '惠民' && Promise.reject(new Error('店名已存在')),
      },
    ],
  };
  const { onSubmit, submit } = show([taken]);
  type('店名', '惠民');
  await submit();
  expect(await screen.findByText('店名已存在')).toBeTruthy();
  type('店名', '惠民便利');
  await submit();
  await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
});

// The `Field` inside the component row has no `order` and takes its place, 1, from `FieldOrder`.
// It stands between the mobile number at 0 and the password at 2, so its message comes before that
// of the empty password.
test('a value chosen in a row of its own is checked in the order of the rows', async () => {
  const { submit } = show([
    mobile,
    {
      name: 'area',
      type: 'component',
      component: (
        <Field name="area" rules={[{ required: true, message: '请选择地区' }]}>
          {() => null}
        </Field>
      ),
    },
    password,
  ]);
  await submit();
  expect(await screen.findByText('请输入手机号')).toBeTruthy();
  type('手机号', '13800000001');
  await submit();
  expect(await screen.findByText('请选择地区')).toBeTruthy();
});

/**
 * Gets `value` from the `Field` that clones it. A tap starts or ends a pretended upload, and the
 * form is held for as long as it runs.
 */
function Photos({ value }: { value?: string[] }) {
  const [isUploading, setUploading] = useState(false);
  useBusyField(isUploading);
  return <Text onPress={() => setUploading(!isUploading)}>{`上传第 ${value?.length} 张`}</Text>;
}

/**
 * Gives no `submitText`, so the form draws no button and "保存" calls `form.submit`. The state is
 * written out as text for the tests to read.
 */
function ShopScreen({ onSubmit }: { onSubmit: (values: object) => unknown }) {
  const [form] = useForm<{ shop: string; photos: string[] }>({ shop: '惠民', photos: ['a.jpg'] });
  const { isDirty, isSending } = useFormState(form);
  const photos = (
    <Field name="photos">
      <Photos />
    </Field>
  );
  return (
    <OverlayHost>
      <PackInputForm
        form={form}
        onSubmit={onSubmit}
        packInputArray={[
          { name: 'shop', text: '店名' },
          { name: 'photos', type: 'component', component: photos },
        ]}
      />
      <Text>{isDirty ? '有改动' : '无改动'}</Text>
      <Text>{isSending ? '提交中' : '空闲'}</Text>
      <Text onPress={form.submit}>保存</Text>
    </OverlayHost>
  );
}

test('the second of two taps sends nothing more from a page that the first one has left', async () => {
  let isFocused = true;
  const navigation = { isFocused: () => isFocused } as ContextType<typeof NavigationContext>;
  // Sending takes the focus from the page, as moving on to another screen would.
  const onSubmit = jest.fn(async () => {
    isFocused = false;
  });
  render(
    <NavigationContext value={navigation}>
      <ShopScreen onSubmit={onSubmit} />
    </NavigationContext>,
  );
  // Each tap has an `act` of its own, so the first submit has ended before the second begins. That
  // leaves the lost focus, not a running submit, to stop the second.
  for (const _ of ['first', 'second']) await act(async () => press('保存'));
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

describe('a form with a button of its own', () => {
  const onSubmit = jest.fn();
  // The mock is shared by the tests of this group, so its calls and return value are reset before
  // each.
  beforeEach(() => {
    onSubmit.mockReset();
    render(<ShopScreen onSubmit={onSubmit} />);
  });
  const save = () =>
    act(async () => {
      press('保存');
    });

  test('knows whether something has been changed', () => {
    expect(screen.getByText('无改动')).toBeTruthy();
    type('店名', '惠民便利');
    expect(screen.getByText('有改动')).toBeTruthy();
    // Typing the initial text again makes the form unchanged: what counts is the difference from
    // the initial values, not whether anything was typed.
    type('店名', '惠民');
    expect(screen.getByText('无改动')).toBeTruthy();
  });

  test('is sent once however often it is tapped, and can be sent again after a failure', async () => {
    let fail = (_: Error) => {};
    // The promise stays open until `fail` is called, which keeps the form in its sending state for
    // the second tap. The executor runs at once, so `fail` is set before it is used.
    const sending = new Promise((_, reject) => {
      fail = reject;
    });
    onSubmit.mockReturnValue(sending);
    await save();
    await save();
    expect(onSubmit).toHaveBeenCalledTimes(1);
    expect(onSubmit).toHaveBeenCalledWith({ shop: '惠民', photos: ['a.jpg'] });
    expect(screen.getByText('提交中')).toBeTruthy();
    await act(async () => fail(new Error('网络异常')));
    expect(screen.getByText('空闲')).toBeTruthy();
    // The shop name is the one typed row and therefore the last, so its enter key sends the form.
    await act(async () => fireEvent(screen.getByPlaceholderText('店名'), 'submitEditing'));
    expect(onSubmit).toHaveBeenCalledTimes(2);
  });

  test('takes what the keyboard hands over when its field is left', async () => {
    type('店名', '惠民便');
    jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
    // Imitates a keyboard that delivers its last text 10 ms after being dismissed. At the tap the
    // form still holds "惠民便", so a submit that didn't wait would send that.
    jest
      .spyOn(Keyboard, 'dismiss')
      .mockImplementation(() => void setTimeout(() => type('店名', '惠民便利'), 10));
    await save();
    await waitFor(() =>
      expect(onSubmit).toHaveBeenCalledWith(expect.objectContaining({ shop: '惠民便利' })),
    );
    jest.restoreAllMocks();
  });

  test('waits for a field that is still at work', async () => {
    press('上传第 1 张');
    await save();
    expect(screen.getByText('图片上传中，请稍候')).toBeTruthy();
    expect(onSubmit).not.toHaveBeenCalled();
    // Ends the upload. The submit that was waiting must now go out by itself, without another tap
    // on "保存".
    press('上传第 1 张');
    await waitFor(() => expect(onSubmit).toHaveBeenCalledTimes(1));
  });
});
