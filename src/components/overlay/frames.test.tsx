/*
 * Tests the dialog frames inside the real provider and host, so that covering the page, the back
 * key and the turns of dialogs take part. `show` renders a page whose button tells whether the
 * page is within reach, and which leaves the modal operations in `modal` for the tests to call.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter, Pressable, Text } from 'react-native';
import { pressButton, seeVanish } from '../../../tests/support/steps';
import { PhotoWall } from '../upload/PhotoWall';
import { ActivityRulesModal } from './ActivityRulesModal';
import { type ModalOperations, ModalProvider, useModal } from './ModalProvider';
import { OperationContent } from './OperationContent';
import { OverlayHost } from './OverlayHost';
import { Popup } from './Popup';
import { PublicModal } from './PublicModal';

let modal: ModalOperations;
function Page() {
  modal = useModal();
  return <Pressable accessibilityRole="button" accessibilityLabel="页面按钮" />;
}
const show = (content: React.ReactNode) =>
  render(
    <ModalProvider>
      <OverlayHost>
        <Page />
        {content}
      </OverlayHost>
    </ModalProvider>,
  );
/**
 * React Native's `BackHandler` listens for this event, so emitting it stands for a press of the
 * back key.
 */
const back = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

test('a popup takes the page out of reach, and asks to be closed by its ring and the back key', () => {
  const close = jest.fn();
  show(
    <Popup accessibilityLabel="今日活动" onClose={close}>
      <Text>新年礼包</Text>
    </Popup>,
  );
  expect(screen.getByLabelText('今日活动')).toBeTruthy();
  // The page is still mounted; the query finds nothing because it passes over elements hidden from
  // accessibility.
  expect(screen.queryByRole('button', { name: '页面按钮' })).toBeNull();
  pressButton('关闭');
  back();
  // Once by the ring and once by the back key: the mock removes nothing, so the popup is still
  // there for the second.
  expect(close).toHaveBeenCalledTimes(2);
});

test('only its buttons answer a public modal, and none that is at work', () => {
  const cancel = jest.fn();
  const send = jest.fn();
  const btns = [
    { label: '取消', action: cancel },
    { label: '确定', type: 'danger', loading: true, action: send },
  ] as const;
  show(<PublicModal visible content={<OperationContent title="取消任务" btns={btns} />} />);
  // No `onClose` was given, so the back key must leave the modal standing.
  back();
  expect(screen.getByText('取消任务')).toBeTruthy();
  pressButton('确定');
  expect(send).not.toHaveBeenCalled();
  pressButton('取消');
  expect(cancel).toHaveBeenCalledTimes(1);
});

test('rules close with their button, unless it has something else to do', async () => {
  // Renders the page alone, which sets `modal` before its first use.
  show(null);
  const next = jest.fn();
  act(() =>
    modal.showMid({ content: <ActivityRulesModal content="满三件" onConfirmPress={next} /> }),
  );
  pressButton('我知道了');
  expect(next).toHaveBeenCalledTimes(1);
  expect(screen.getByText('活动规则')).toBeTruthy();
  // Without this the next request, coming within 500 ms of the first, would wait for its turn.
  act(() => modal.hide());
  act(() => modal.showMid({ content: <ActivityRulesModal title="配送范围" content="朝阳区" /> }));
  await waitFor(() => expect(screen.getByText('朝阳区')).toBeTruthy());
  pressButton('我知道了');
  await seeVanish('朝阳区');
});

test.each([
  [false, 2],
  [true, 0],
])(
  'a photo wall opens the touched picture; without introduction (%s) it has no labels',
  (doNotIntroduce, labels) => {
    const photos = ['一', '二', '三', '四', '五'].map((label) => ({ url: `${label}.png`, label }));
    show(<PhotoWall name="陈列商品：" photos={photos} doNotIntroduce={doNotIntroduce} />);
    // The button is found by this name in both runs, so the name can't depend on the visible
    // labels.
    fireEvent.press(screen.getByRole('button', { name: '三' }));
    expect(screen.getByText('3/5')).toBeTruthy();
    expect(screen.queryAllByText('三', { includeHiddenElements: true })).toHaveLength(labels);
    pressButton('关闭');
    expect(screen.queryByText('3/5')).toBeNull();
  },
);
