/*
 * Tests the picture field inside a real form, with the device's picker and the upload replaced.
 * `choose` answers the picker at once, whereas each upload stays open in `uploads` until the test
 * calls its `end`, so the tests can look at the form and change it in between. `expectPhotos`
 * reads the form's own value, not the tiles on the screen.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { AppForm, Field, useForm } from '@/components/form/AppForm';
import { useFormState } from '@/components/form/Field';
import { OverlayHost } from '@/components/overlay/OverlayHost';
import { imagePicker } from '@/device/pictures';
import { press, pressButton } from '../../../tests/support/steps';
import { PictureField } from './PictureField';

type Values = { photos: string[] };

/** The uploads that have begun, in their order; each waits for its end. */
let uploads: { names: string[]; end: (works?: boolean) => Promise<void> }[] = [];

function Screen({ max }: { max?: number }) {
  const [form] = useForm<Values>({ photos: ['a', 'b'] });
  const { isBusy } = useFormState(form);
  const [shown, setShown] = useState('');
  return (
    <OverlayHost>
      <AppForm form={form} onSubmit={({ photos }) => setShown(`${photos} 已提交`)}>
        <Field name="photos">
          <PictureField
            max={max}
            upload={(files) =>
              new Promise((resolve, reject) => {
                const names = files.map(({ name }) => name);
                // A success answers with the file names, which then stand in the form as
                // addresses. `act` lets React finish the updates that follow before the test goes
                // on.
                const end = (works = true) =>
                  act(async () => (works ? resolve(names) : reject(new Error('offline'))));
                uploads.push({ names, end });
              })
            }
          />
        </Field>
      </AppForm>
      <Text>{isBusy ? '上传中' : '空闲'}</Text>
      <Text onPress={() => setShown(form.getFieldValue('photos')?.join() ?? '')}>读取</Text>
      <Text onPress={form.submit}>提交</Text>
      <Text>{`照片：${shown}`}</Text>
    </OverlayHost>
  );
}

/**
 * One name is answered as a single object, several as an array, none as an empty object. The spy
 * has to be in place before the button is pressed.
 */
function choose(button: string, ...names: string[]) {
  const answers = names.map((fileName) => ({ uri: fileName, fileName, fileSize: 1 }));
  jest
    .spyOn(imagePicker, 'showImagePicker')
    .mockImplementation((_, callback) =>
      callback(answers.length > 1 ? answers : (answers[0] ?? {})),
    );
  pressButton(button);
}
function expectPhotos(photos: string) {
  press('读取');
  expect(screen.getByText(`照片：${photos}`)).toBeTruthy();
}

beforeEach(() => {
  uploads = [];
});
afterEach(() => jest.restoreAllMocks());

// Two of four places are taken, so the third file chosen is left out. With two uploads running the
// field is full, and the button for adding goes.
test('pictures are uploaded by themselves, no more than fit, and the form waits for them', async () => {
  render(<Screen max={4} />);
  choose('添加图片', 'c.jpg', 'd.jpg', 'e.jpg');
  expect(uploads[0]?.names).toEqual(['c.jpg', 'd.jpg']);
  expect(screen.getByText('上传中')).toBeTruthy();
  expect(screen.queryByRole('button', { name: '添加图片' })).toBeNull();
  // Deleting pictures during the upload counts, too.
  pressButton('删除第 1 张图片');
  // After the first deletion the tiles are b, c.jpg and d.jpg, so the third is an upload still
  // running. Its answer must not reach the form later.
  pressButton('删除第 3 张图片');
  expectPhotos('b');
  await uploads[0]?.end();
  expect(screen.getByText('空闲')).toBeTruthy();
  expectPhotos('b,c.jpg');
});

test('an upload that fails is tried again or given up', async () => {
  render(<Screen max={5} />);
  choose('添加图片', 'c.jpg');
  await uploads[0]?.end(false);
  press('重试');
  expect(screen.getByText('上传中')).toBeTruthy();
  // Trying again starts a new upload, hence the second entry here and the third for d.jpg.
  await uploads[1]?.end();
  expectPhotos('a,b,c.jpg');

  choose('添加图片', 'd.jpg');
  await uploads[2]?.end(false);
  press('取消');
  expect(screen.getByText('空闲')).toBeTruthy();
  expectPhotos('a,b,c.jpg');
});

test('a form that was sent meanwhile goes with its pictures, or not at all', async () => {
  render(<Screen max={5} />);
  choose('添加图片', 'c.jpg');
  press('提交');
  await uploads[0]?.end(false);
  press('取消');
  // Gives a submission that was wrongly still waiting the chance to run, so that the empty text
  // below proves something.
  await act(async () => {});
  expect(screen.getByText('照片：')).toBeTruthy();

  choose('添加图片', 'c.jpg');
  press('提交');
  await uploads[1]?.end();
  expect(await screen.findByText('照片：a,b,c.jpg 已提交')).toBeTruthy();
});

test('another picture takes the place of the one that is looked at', async () => {
  render(<Screen max={2} />);
  pressButton('查看第 1 张图片');
  choose('更换图片', 'new.jpg');
  // The old picture keeps its place in the form until the new one is uploaded.
  expectPhotos('a,b');
  await uploads[0]?.end();
  expectPhotos('new.jpg,b');
});
