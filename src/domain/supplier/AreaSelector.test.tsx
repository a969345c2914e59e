/*
 * Drives the region sheet the way a supplier does and compares the ids that it confirms. `Page`
 * hands the modal's operations to the tests, so it must be rendered before `open` is called. Each
 * `open` starts with what was confirmed last, which lets one test go through several sheets in a
 * row.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ModalOperations, ModalProvider, useModal } from '@/components/overlay/ModalProvider';
import { startPlatform } from '../../../tests/support/startPlatform';
import { press, pressButton } from '../../../tests/support/steps';
import { AreaSelector } from './AreaSelector';
import { type SelectedArea, toAreaIdList, wholeCountry } from './selectedAreas';

let modal: ModalOperations;
function Page() {
  modal = useModal();
  return null;
}

const confirmed = jest.fn<void, [SelectedArea[]]>();
/**
 * As texts, in the order of the confirmed list; empty if nothing was confirmed.
 */
const ids = () => toAreaIdList(confirmed.mock.lastCall?.[0] ?? []).map(String);

/** Opens the sheet with what was confirmed last. */
async function open(isSingleSelect = false) {
  // After `mockClear` there is no last call, so each test begins with the whole country.
  const areas = confirmed.mock.lastCall?.[0] ?? [wholeCountry];
  const content = (
    <AreaSelector areaIdListOut={areas} isSingleSelect={isSingleSelect} onConfirm={confirmed} />
  );
  act(() => modal.showBottom({ scrollEnable: false, content }));
  // The provinces are loaded, so nothing can be pressed before they show.
  await screen.findByText('浙江省');
}

/** Opens a province and one of its cities. */
async function enter(province: string, city: string) {
  press(province);
  fireEvent.press(await screen.findByText(city));
  await waitFor(() => expect(screen.getAllByText('全部')).toHaveLength(2));
}
/**
 * Column 0 is the whole province, column 1 the whole city.
 */
const pressWhole = (column: number) =>
  fireEvent.press(screen.getAllByText('全部')[column] as never);

beforeEach(async () => {
  await startPlatform('supplier');
  confirmed.mockClear();
  render(
    <ModalProvider>
      <Page />
    </ModalProvider>,
  );
});

test('of several regions none lies in another', async () => {
  await open();
  await enter('浙江省', '杭州市');
  press('西湖区');
  press('滨江区');
  press('广东省');
  expect(screen.getByLabelText('浙江省，有已选地区')).toBeTruthy();
  // No city is open here, so there is a single '全部'.
  fireEvent.press(await screen.findByText('全部'));
  pressButton('确定');
  expect(ids()).toEqual(['330106', '330108', '440000']);

  await open();
  await enter('浙江省', '杭州市');
  expect(screen.getByRole('checkbox', { name: '西湖区' })).toBeChecked();
  pressWhole(1);
  pressButton('确定');
  // The whole city takes the place of its two districts and goes to the end of the list.
  expect(ids()).toEqual(['440000', '330100']);

  await open();
  await enter('浙江省', '杭州市');
  press('西湖区');
  pressButton('确定');
  // The other way round, a district replaces its whole city, while the other province stays.
  expect(ids()).toEqual(['440000', '330106']);

  await open();
  press('全国区域');
  pressButton('确定');
  expect(ids()).toEqual(['1']);
});

test('who looks into a province no longer wants the whole of it; nothing is no choice', async () => {
  await open();
  press('浙江省');
  fireEvent.press(await screen.findByText('全部'));
  // Opening the city unticks the province, which leaves nothing to confirm.
  press('杭州市');
  await screen.findByText('西湖区');
  pressButton('确定');
  await screen.findByText('请选择地区');
  expect(confirmed).not.toHaveBeenCalled();
});

test('a single region takes the place of the former one', async () => {
  await open(true);
  await enter('浙江省', '杭州市');
  press('西湖区');
  press('滨江区');
  // A second press on a chosen district doesn't untick it in single choice.
  press('滨江区');
  pressButton('确定');
  expect(confirmed).toHaveBeenLastCalledWith([
    {
      id: 330108,
      pid: 330100,
      gid: 330000,
      selectedAreaName: '滨江区',
      pName: '杭州市',
      gName: '浙江省',
    },
  ]);

  await open(true);
  press('全国区域');
  // The whole country can be unticked, so the confirmation is refused and the count stays at 1.
  press('全国区域');
  pressButton('确定');
  expect(confirmed).toHaveBeenCalledTimes(1);
});

test('cities that could not be loaded are asked for again', async () => {
  const { switches } = await startPlatform('supplier');
  await open();
  // Must be set before the province is pressed, as its cities are asked for only then. The other
  // tests don't open 江苏省, so its cities can't have been remembered.
  switches.failing['/api/user/web/address/'] = 500;
  press('江苏省');
  await screen.findByText('加载失败，点击重试');
  switches.failing = {};
  press('加载失败，点击重试');
  expect(await screen.findByText('南京市')).toBeTruthy();
});
