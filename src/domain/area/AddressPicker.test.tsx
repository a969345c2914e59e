/*
 * Drives the address picker through its rendered texts, against the test platform that
 * `startPlatform` sets up before each rendering. `open` renders a picker, presses its child and
 * returns the `handleOk` mock with a `confirm` helper. The tests wait for a region or city name to
 * appear before they act, because the columns are loaded asynchronously. Between them they cover
 * the default start, remembering, retrying, overtaken answers and a confirm during a fling.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ADDRESS_STORAGE_KEY } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { AddressPicker, type AddressPickerProps } from './AddressPicker';

async function open(props: Partial<AddressPickerProps> = {}) {
  const handleOk = jest.fn();
  await renderInApp(
    <AddressPicker handleOk={handleOk} {...props}>
      <Text>所在地区</Text>
    </AddressPicker>,
  );
  fireEvent.press(screen.getByText('所在地区'));
  // The async `act` lets the promises that the press sets off run on before a test checks the
  // mock.
  return { handleOk, confirm: () => act(async () => fireEvent.press(screen.getByText('确定'))) };
}

test('starts at the default area and hands it back with the names of the server', async () => {
  await startPlatform();
  const { handleOk, confirm } = await open();
  await screen.findByText('朝阳区');
  await confirm();
  expect(handleOk).toHaveBeenCalledWith({
    province: '北京',
    provinceId: 110000,
    city: '北京市',
    cityId: 110100,
    region: '朝阳区',
    regionId: 110105,
    streetId: 110105001,
  });
});

test('a turned wheel resets the deeper ones; the chosen area is remembered', async () => {
  await startPlatform();
  const { confirm, handleOk } = await open({ remembered: true });
  await screen.findByText('朝阳区');
  fireEvent.press(screen.getByText('上海'));
  await screen.findByText('黄浦区');
  await confirm();
  await waitFor(() => expect(handleOk).toHaveBeenCalled());
  expect(handleOk.mock.calls[0][0]).toMatchObject({ province: '上海', region: '黄浦区' });
  expect(JSON.parse((await appStorage.get(ADDRESS_STORAGE_KEY)) ?? '')).toEqual(
    handleOk.mock.calls[0][0],
  );
});

test('a failed start can be tried again', async () => {
  const platform = await startPlatform();
  // Set before the picker opens, since the press on its child already starts the load.
  platform.switches.failing['/api/user/web/address/'] = 500;
  const { confirm, handleOk } = await open();
  const retry = await screen.findByText('加载失败，点击重试');
  platform.switches.failing = {};
  fireEvent.press(retry);
  await screen.findByText('朝阳区');
  await confirm();
  expect(handleOk).toHaveBeenCalled();
});

test('on fast turns the last choice wins, whatever order the answers come in', async () => {
  await startPlatform();
  const { confirm, handleOk } = await open();
  await screen.findByText('朝阳区');
  const answer = globalThis.fetch;
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  // Holds back just the requests for 310000 (上海), so that the later choice, 广东省, is answered
  // first.
  globalThis.fetch = async (input, init) => {
    if (String(input).includes('/310000/')) await held;
    return answer(input, init);
  };
  fireEvent.press(screen.getByText('上海'));
  fireEvent.press(screen.getByText('广东省'));
  await screen.findByText('广州市');
  // The overtaken answer arrives now, after 广州市 is on show, and must change nothing.
  await act(async () => release());
  await confirm();
  expect(handleOk.mock.calls[0][0]).toMatchObject({ province: '广东省', city: '广州市' });
});

test('"确定" during a fling hands back what the wheel stops at', async () => {
  await startPlatform();
  const { confirm, handleOk } = await open();
  await screen.findByText('朝阳区');
  const wheel = screen.getByLabelText('省份');
  const names = within(wheel).getAllByRole('radio');
  const row = names.findIndex((radio) => within(radio).queryByText('黑龙江省'));
  // Rows are 36 high, so an offset is the row index times 36: row 7 would rest at 252.
  const at = (y: number) => ({ nativeEvent: { contentOffset: { x: 0, y }, velocity: { y: 2 } } });

  fireEvent(wheel, 'scrollBeginDrag');
  // The finger lifts at row 1 with speed left, so the wheel has not come to rest yet.
  fireEvent(wheel, 'scrollEndDrag', at(36));
  await confirm();
  expect(handleOk).not.toHaveBeenCalled();
  fireEvent(wheel, 'momentumScrollEnd', at(row * 36));
  await waitFor(() => expect(handleOk).toHaveBeenCalledTimes(1));
  expect(handleOk.mock.calls[0][0]).toMatchObject({ province: '黑龙江省', city: '哈尔滨市' });
});
