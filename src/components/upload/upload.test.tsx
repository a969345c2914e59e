/*
 * Runs picking and uploading from a button press to the stored bytes. A spy stands in for the
 * picker and answers within the press itself, so the answer has to be set first and the handlers
 * can be checked on the next line. The picked files pass through the real checks and reach
 * `onUpload`, `onChange` or a failure handler. Uploads go to a started test platform, those of the
 * mini-program to a fake host.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import * as dialogs from '@/components/overlay/dialogs';
import { imagePicker, type PickerResponse } from '@/device/pictures';
import { startPlatform } from '../../../tests/support/platform';
import { pressButton } from '../../../tests/support/steps';
import { ImageUploadField } from './ImageUploadField';
import { ImageUploadGrid } from './ImageUploadGrid';
import { formatResult, miniProgram, upload } from './miniProgramUpload';
import { MediaPickerButton } from './PickerButton';
import { checkFileSize, checkFileTypes, type PickedFile } from './pickedFile';
import { uploadImage, valuesInOrder } from './uploadImage';

const MB = 1024 * 1024;

/** The user's answer to the next question for pictures. */
function answerWith(...pictures: PickerResponse[]) {
  // The shape follows the options as they reach the picker: a list for `multiple`, otherwise the
  // first picture by itself. Pictures beyond the first are then dropped.
  jest
    .spyOn(imagePicker, 'showImagePicker')
    .mockImplementation(({ multiple }, callback) =>
      callback(multiple ? pictures : (pictures[0] as PickerResponse)),
    );
}
/**
 * `more` is spread last, so a test can override any default, such as the size.
 */
const photo = (name: string, more?: PickerResponse): PickerResponse => ({
  uri: `file:///album/${name}`,
  fileName: name,
  fileSize: MB,
  type: 'image/jpeg',
  ...more,
});

// `uploadImage` logs the failures that some tests provoke.
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
});
// Puts the real picker and console back; the groups reset their own `jest.fn()` handlers before
// each test.
afterEach(() => jest.restoreAllMocks());

// Sizes are rounded up to whole kilobytes: 5 MB gives 5120 and just fits 5 * 1024, one byte more
// gives 5121. An unknown size becomes NaN, which fails the comparison.
test.each([
  [5 * MB, 5, true],
  [5 * MB + 1, 5, false],
  [undefined, 5, false],
])('a picture of %s bytes passes a limit of %s MB: %s', (bytes, limit, passes) => {
  expect(checkFileSize(bytes, limit)).toBe(passes);
});

// Without a dot the whole name counts as the extension, so "photo" is refused. "unknown" passes
// whatever the list holds.
test.each([
  ['photo.JPG', true],
  ['photo.svg', false],
  ['photo', false],
  ['content.unknown', true],
])('%s passes as a photo: %s', (name, passes) => {
  expect(checkFileTypes(name, ['jpg', 'png'])).toBe(passes);
});

describe('a choice of pictures', () => {
  const onUpload = jest.fn();
  const onError = jest.fn();
  beforeEach(() => {
    onUpload.mockReset();
    onError.mockReset();
    render(<MediaPickerButton multiple mediaType="photo" onUpload={onUpload} onError={onError} />);
  });

  // The compressed copy supplies both address and name, since with `multiple` the picker's
  // `fileName` is passed over for a file path. `data` must not travel along.
  test('is handed on ready for the upload', () => {
    answerWith(photo('a.jpg', { data: 'AA', compressPath: 'file:///cache/small-a.jpg' }));
    pressButton('选择图片');
    expect(onUpload).toHaveBeenCalledWith([
      { uri: 'file:///cache/small-a.jpg', name: 'small-a.jpg', type: 'image/jpeg', fileSize: MB },
    ]);
  });

  // The refused picture stands between two good ones, so handing on a part of the choice would
  // show. The PDF keeps the type image/jpeg from `photo`: the extension decides.
  test.each([
    ['one too large', photo('b.jpg', { fileSize: 6 * MB }), 'file size exceeds limit'],
    ['one of another type', photo('b.pdf'), 'file type does not match'],
  ])('is refused as a whole for %s', (_, refused, message) => {
    answerWith(photo('a.jpg'), refused, photo('c.jpg'));
    pressButton('选择图片');
    expect(onUpload).not.toHaveBeenCalled();
    expect(onError).toHaveBeenCalledWith(expect.objectContaining({ message }));
  });

  // This answer has no size and would be refused as too large if cancelling weren't looked at
  // first.
  test('may be called off', () => {
    answerWith({ didCancel: true });
    pressButton('选择图片');
    expect(onUpload).not.toHaveBeenCalled();
    expect(onError).not.toHaveBeenCalled();
  });
});

test('a refused picture tells the user why', () => {
  const alert = jest.spyOn(dialogs, 'errorModal').mockImplementation();
  // This spy lets the real function run. It must exist before the render, which reads
  // `dialogs.onUploadError` for the prop.
  const tell = jest.spyOn(dialogs, 'onUploadError');
  render(<ImageUploadField onFail={dialogs.onUploadError} limit={2} />);
  answerWith(photo('a.jpg', { fileSize: 3 * MB }));
  pressButton('上传图片');
  expect(tell).toHaveBeenCalledWith('文件不能超过2M');
  alert.mockRestore();
});

describe('the tile for one picture', () => {
  const onChange = jest.fn();
  // The fifth argument of `onChange` is the function by which the screen hands back the uploaded
  // picture. Calls count from 0, and the press in `beforeEach` is call 0.
  const showOf = (call: number) => onChange.mock.calls[call]?.[4] as (picture: object) => void;
  beforeEach(() => {
    onChange.mockReset();
    render(<ImageUploadField imgKey="licence" onChange={onChange} />);
    answerWith(photo('a.jpg'));
    pressButton('上传图片');
  });

  test('shows the picture once the screen has uploaded it, and gives it up again', async () => {
    expect(onChange).toHaveBeenCalledWith(
      expect.objectContaining({ name: 'a.jpg' }),
      'add',
      undefined,
      'licence',
      expect.any(Function),
    );
    expect(screen.queryByRole('button', { name: '删除图片' })).toBeNull();
    // `waitFor` repeats both steps until neither throws, so the press may come before the tile has
    // drawn the delete button.
    await waitFor(() => {
      showOf(0)({ url: 'https://pictures/a.jpg' });
      pressButton('删除图片');
    });
    expect(onChange).toHaveBeenLastCalledWith({}, 'remove', undefined, 'licence');
    expect(screen.getByRole('button', { name: '上传图片' })).toBeTruthy();
  });

  // The second press makes call 1, after which the function from call 0 must have no effect.
  test('does not let a late upload take the place of a newer choice', async () => {
    pressButton('上传图片');
    act(() => showOf(0)({ url: 'https://pictures/old.jpg' }));
    expect(screen.queryByRole('button', { name: '删除图片' })).toBeNull();
    act(() => showOf(1)({ url: 'https://pictures/new.jpg' }));
    expect(screen.getByRole('button', { name: '删除图片' })).toBeTruthy();
  });
});

describe('the grid', () => {
  const files = ['a', 'b', 'c', 'd'].map((name) => ({ url: `https://pictures/${name}.jpg` }));

  // Four pictures are there already and two more are still accepted: `total` bounds what is added
  // at once, not the sum.
  test('hands on new pictures alone, no more than allowed', () => {
    const onChange = jest.fn();
    render(<ImageUploadGrid multiple files={files} total={2} onChange={onChange} />);
    answerWith(photo('1.jpg'), photo('2.jpg'), photo('3.jpg'));
    pressButton('添加图片');
    const [added, kind] = onChange.mock.calls[0];
    expect([added.map(({ name }: PickedFile) => name), kind]).toEqual([['1.jpg', '2.jpg'], 'add']);
  });

  // The label counts from 1 and the reported index from 0, so picture 3 is index 2.
  test('loses the deleted picture and no other, however few may still be added', () => {
    const onChange = jest.fn();
    render(<ImageUploadGrid files={files} total={2} onChange={onChange} />);
    pressButton('删除第 3 张图片');
    expect(onChange).toHaveBeenCalledWith([files[0], files[1], files[3]], 'remove', 2);
  });
});

describe('an upload', () => {
  // The names are out of alphabetical order, so a sorted answer would not pass for the right one.
  const files = ['b.jpg', 'a.jpg'].map((name) => ({
    uri: `file:///${name}`,
    name,
    type: 'image/jpeg',
  }));

  test('gives each picture its address', async () => {
    const platform = await startPlatform('certified shop');
    const urls = await uploadImage(files);
    expect(urls).toHaveLength(2);
    // The stored bytes decode to the `uri` of their file, which shows whether each address leads
    // to its own picture.
    const contents = urls?.map((url) => {
      const stored = platform.state.uploads.get(url.split('/').pop() ?? '');
      return new TextDecoder().decode(stored?.bytes);
    });
    expect(contents).toEqual(files.map(({ uri }) => uri));
  });

  test('resolves with nothing when the platform refuses it', async () => {
    const platform = await startPlatform('certified shop');
    platform.switches.failing['/api/user/files/upload'] = 500;
    expect(await uploadImage(files)).toBeUndefined();
  });

  // Plain parsing would put "2" before "10" and keep just "again" for the repeated key. Keys are
  // renumbered "#0" to "#3" instead. The escaped quotes and colons check that text inside a string
  // isn't taken for a key.
  test('keeps the order of the answer, whatever its keys look like', () => {
    expect(valuesInOrder('{"10":"ten","2":"two","a\\":b":"x:\\"y\\":","2":"again"}')).toEqual([
      'ten',
      'two',
      'x:"y":',
      'again',
    ]);
    expect(valuesInOrder('')).toEqual([]);
  });

  // Two files are sent, so a single address fails by its count, and the null fails although the
  // count is right.
  test.each(['{"0":"https://pictures/b.jpg"}', '{"0":"https://pictures/b.jpg","1":null}', ''])(
    'fails when a picture comes back without an address: %s',
    async (answer) => {
      await startPlatform('certified shop');
      globalThis.fetch = async () => new Response(answer);
      expect(await uploadImage(files)).toBeUndefined();
    },
  );
});

describe('the upload of a mini-program', () => {
  const uploadFile = jest.fn();
  const options = { url: '/upload', param: 'file' };
  // The reset also removes the failing answer that the last group of cases sets.
  beforeEach(() => {
    uploadFile.mockReset().mockImplementation(async ({ filePath }) => ({
      statusCode: 200,
      data: `{"${filePath}":"url of ${filePath}"}`,
    }));
    miniProgram.host = {
      getImageInfo: async ({ src }) => ({ path: src, type: 'png' }),
      uploadFile,
    };
  });

  test('answers in the order of the files', async () => {
    const answers = await upload(['a', { tempFilePath: 'b.jpg', size: 9 }], options);
    expect(formatResult(answers)).toEqual({ a: 'url of a', 'b.jpg': 'url of b.jpg' });
  });

  // The last column counts the calls to the host: a file refused for size or type must not be sent
  // at all, while a failed upload has been tried once.
  test.each([
    [{ tempFilePath: 'b.jpg', size: 3 * MB }, 'file size exceeds limit', 0],
    [{ tempFilePath: 'b.pdf', size: 1 }, 'file type does not match', 0],
    [{ tempFilePath: 'broken.jpg', size: 1 }, 'upload failed', 1],
  ])('fails for %j: %s', async (file, message, sent) => {
    uploadFile.mockResolvedValue({ statusCode: 500, data: '' });
    await expect(upload([file], options)).rejects.toThrow(message);
    expect(uploadFile).toHaveBeenCalledTimes(sent);
  });
});
