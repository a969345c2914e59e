/*
 * Plays through the overlays as a user would meet them: tests render the hosts, open a dialog,
 * sheet or note, press its buttons or the back key, and check what can be seen. `Screen` hands the
 * operations of `useModal` out to `modal`, so a test has to render the hosts before it uses that
 * variable. The clock is faked, and moves when a test calls `pass` or lets `userEvent` do so.
 * Tests with pages put a stack navigator inside the hosts, and run the same story over the tables
 * `asking` and `telling`: a question belongs to the page that asked it, a message to none.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { type ComponentType, createContext, type ReactNode, use, useState } from 'react';
import { DeviceEventEmitter, Pressable, Text, TextInput, View } from 'react-native';
import { NavigationService } from '@/kernel/navigation';
import { pressButton } from '../../../tests/support/steps';
import { ConfirmDialog } from './ConfirmDialog';
import { errorModal, isConfirmed, onUploadError, showConfirmDialog } from './dialogs';
import { KitModal } from './KitModal';
import { carryIntoLayers } from './layers';
import { type ModalOperations, ModalProvider, useModal } from './ModalProvider';
import { OverlayHost } from './OverlayHost';
import { type StatedModalHandle, showStatedModal } from './statedModal';
import { toast } from './toast';

let modal: ModalOperations;

/**
 * A hook can be called only while a component renders, so this one sits inside both hosts and
 * leaves the result where the tests reach it. Each new render replaces it.
 */
function Screen({ children }: { children?: ReactNode }) {
  modal = useModal();
  return children;
}

/**
 * The asynchronous form also lets promises go on between the timers, so `pass(0)` is enough for a
 * `then` whose promise has been settled.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** The app's two hosts. */
const hosts = (content?: ReactNode) => (
  <ModalProvider>
    <OverlayHost>
      <Screen>{content}</Screen>
    </OverlayHost>
  </ModalProvider>
);
const renderHosts = (content?: ReactNode) => render(hosts(content));
/**
 * `BackHandler` asks the handler added last first and stops at the first that returns true.
 * `dismissTop` returns true while there is a modal layer, even if that layer stays open, and so
 * the navigator doesn't get the key.
 */
const back = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

// Comes before anything is rendered: a timer started on the real clock could not be moved by
// `pass`.
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // Has to run before the real clock is back. A timer left over from `settle` would never fire,
  // `settling` would stay set in the module, and the next test would start with the shield over
  // its layers.
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

describe('the modal host', () => {
  test('whoever asks in the half second after another dialog came waits his turn, once', async () => {
    await renderHosts();
    const answers = jest.fn();
    const ask = (content: string) =>
      act(() =>
        modal.showOneAlert({ content }, () => {
          answers(content);
          modal.hide();
        }),
      );
    ask('活动');
    await pass(499);
    // At 499 ms the half second isn't over, so these wait. Of the five questions in all, two are
    // dropped: the second 活动 equals the one on show, the second 积分 one that waits already. Three
    // answers remain, in the order of asking.
    for (const content of ['积分', '活动', '优惠券', '积分']) ask(content);
    for (const content of ['活动', '积分', '优惠券']) {
      expect(screen.getByText(content)).toBeVisible();
      pressButton('确定');
      await pass(1);
    }
    expect(screen.queryByRole('button')).toBeNull();
    expect(answers.mock.calls).toEqual([['活动'], ['积分'], ['优惠券']]);
  });

  test('what an answer opens comes before those that wait; after half a second a dialog is replaced', async () => {
    await renderHosts();
    const openNext = () => modal.showOneAlert({ content: '已发货' });
    act(() => modal.showMid({ content: <ConfirmDialog content="发货？" rightClick={openNext} /> }));
    act(() => modal.showMid({ content: <ConfirmDialog content="去评价？" /> }));
    expect(screen.getByText('温馨提示')).toBeVisible();
    pressButton('确定');
    // Takes 已发货 past its half second, so that the next alert replaces it at once and doesn't join
    // 去评价？ in waiting.
    await pass(500);
    expect(screen.getByText('已发货')).toBeVisible();
    act(() => modal.showOneAlert({ content: '请先登录' }));
    expect(screen.queryByText('已发货')).toBeNull();
    act(() => modal.hide());
    await pass(1);
    // The one that waited since the beginning has outlasted both the answer's dialog and the one
    // that replaced it.
    expect(screen.getByText('去评价？')).toBeVisible();
  });

  test('the back key closes a sheet as a tap beside it does; an alert keeps the page and waits', async () => {
    await renderHosts();
    const told = jest.fn();
    act(() => modal.showBottom({ content: '凑单', outPressClose: false }, told));
    // With `outPressClose: false` the key is reported to the callback, but the sheet stays.
    back();
    expect(told).toHaveBeenCalledTimes(1);
    expect(screen.getByText('凑单')).toBeVisible();
    // The first sheet is still open; after the half second the next one takes its place.
    await pass(500);
    act(() => modal.showBottom({ content: '优惠券' }));
    back();
    expect(screen.queryByText('优惠券')).toBeNull();
    act(() => modal.showOneAlert({ content: '请先登录' }));
    back();
    expect(screen.getByText('请先登录')).toBeVisible();
  });

  test('an alert tells which button was pressed and stays until it is hidden', async () => {
    await renderHosts();
    const answer = jest.fn();
    act(() => modal.showAlert({ title: '提示', content: '去认证？' }, answer));
    pressButton('我再看看');
    pressButton('确定');
    // 我再看看 reports 0 and 确定 reports 1. Both can be pressed in turn because the alert doesn't close
    // itself.
    expect(answer.mock.calls).toEqual([[0], [1]]);
    expect(screen.getByText('去认证？')).toBeVisible();
    act(() => modal.hide());
    expect(screen.queryByText('去认证？')).toBeNull();
  });

  test('notes have places of their own: they end by themselves and leave dialogs alone', async () => {
    await renderHosts();
    act(() => modal.showOneAlert({ content: '请先登录' }));
    act(() => modal.showToast({ content: '验证码已发送', toastType: 'info' }));
    act(() => modal.showBottomCustomToast({ content: '积分 +1' }));
    await pass(1000);
    act(() => modal.showBottomCustomToast({ content: '积分 +2' }));
    expect(screen.queryByText('积分 +1')).toBeNull();
    // Now at 2000 ms: the note in the middle has ended, while 积分 +2, opened at 1000 ms, is still
    // there. The time of 积分 +1, which it replaced, must not end it early. At 3000 ms it has gone
    // too.
    await pass(1000);
    expect(screen.queryByText('验证码已发送')).toBeNull();
    act(() => modal.hide());
    expect(screen.getByText('积分 +2')).toBeVisible();
    act(() => modal.showOneAlert({ content: '请先认证' }));
    await pass(1000);
    expect(screen.queryByText('积分 +2')).toBeNull();
    expect(screen.getByText('请先认证')).toBeVisible();
  });
});

describe('toasts', () => {
  test('one shows at a time; each reports its end once', async () => {
    await renderHosts();
    const ended = jest.fn();
    act(() => void toast.info('一', 1, ended));
    act(() => void toast.success('二'));
    expect(screen.queryByText('一')).toBeNull();
    // The one second given to 一 runs out here, after 二 has taken its place, and must not lead to a
    // second report.
    await pass(1000);
    expect(ended).toHaveBeenCalledTimes(1);
    expect(screen.getByText('二')).toBeVisible();

    let close = () => {};
    act(() => {
      // Zero seconds sets no end: the note outlasts the minute below and goes only when `close` is
      // called.
      close = toast.loading('定位中', 0);
    });
    await pass(60_000);
    expect(screen.getByText('定位中')).toBeVisible();
    act(() => close());
    expect(screen.queryByText('定位中')).toBeNull();
  });

  test('one that comes before there is a root shows with the root', async () => {
    // Needs no `act`, as nothing is mounted yet. Layers are kept in a variable of their module,
    // where the first `LayerOutlet` finds them.
    toast.fail('启动失败');
    await renderHosts();
    expect(screen.getByText('启动失败')).toBeVisible();
  });
});

/**
 * Made before a sheet opens, because a `LayerPortal` copies the list of carried contexts when it
 * mounts. The provider stands around the modal, whose content is drawn elsewhere, so without
 * `carryIntoLayers` the label would get the default.
 */
const ShopName = carryIntoLayers(createContext(''));

const Sheet = ({ onClose }: { onClose: () => void }) => (
  <ShopName value="小卖部">
    <KitModal visible popup maskClosable animationType="slide-up" onClose={onClose}>
      <ShopLabel />
      <Note />
    </KitModal>
  </ShopName>
);
/**
 * Holds the text in its own state: if the layer's content were built anew, the field would be
 * empty. Several tests rely on this to tell hidden from closed.
 */
function Note() {
  const [text, setText] = useState('');
  return <TextInput accessibilityLabel="备注" value={text} onChangeText={setText} />;
}
const ShopLabel = () => <Text>{use(ShopName)}</Text>;

const Shop = () => <Sheet onClose={() => {}} />;
const Login = () => <Text>登录页</Text>;

const Stack = createStackNavigator();
const renderPages = (First: ComponentType) =>
  renderHosts(
    <NavigationContainer ref={NavigationService.setTopLevelNavigator}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Shop" component={First} />
        <Stack.Screen name="Login" component={Login} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

/** Each way to ask something, and to tell it. */
const asking: Record<string, (text: string, told: jest.Mock) => unknown> = {
  showConfirmDialog: (text, told) => showConfirmDialog('', text, told, { onCancel: told }),
  // This one calls `told` also when nobody answers, with undefined.
  isConfirmed: (text, told) => isConfirmed('', text).then(told),
  'errorModal that leads on': (text, told) => errorModal('', text, told),
  // `modal` is read when the entry is called. The table is built before any host has rendered,
  // when there is nothing in it yet.
  showAlert: (text, told) => modal.showAlert({ content: text }, told),
  showMid: (text, told) =>
    modal.showMid({ content: <ConfirmDialog content={text} rightClick={told} /> }),
};
const telling: Record<string, (text: string) => unknown> = {
  errorModal: (text) => errorModal('', text),
  showOneAlert: (text) => modal.showOneAlert({ content: text }, modal.hide),
};

describe('the page below a dialog', () => {
  test.each(Object.entries(asking))(
    '%s is out of sight while another page lies above, and goes with its own',
    async (_, ask) => {
      const told = jest.fn();
      await renderPages(View);
      // `void` keeps the promise of `isConfirmed` from `act`, which would otherwise wait for an
      // answer that nobody gives.
      act(() => void ask('删除？', told));
      act(() => NavigationService.push('Login'));
      expect(screen.queryByText('删除？')).toBeNull();
      // The page above asks for itself.
      act(() => void ask('登录？', jest.fn()));
      expect(screen.getByText('登录？')).toBeVisible();
      act(() => NavigationService.pop());
      expect(screen.queryByText('登录？')).toBeNull();
      expect(screen.getByText('删除？')).toBeVisible();
      expect(told).not.toHaveBeenCalled();
      // Awaited, so that promises settled by the page's end have reached `told` before it is
      // looked at.
      await act(async () => NavigationService.replace('Login'));
      expect(screen.queryByText('删除？')).toBeNull();
      // Drops the undefined that `isConfirmed` hands over when its page goes; a truthy answer
      // would fail the test.
      expect(told.mock.calls.flat().filter(Boolean)).toEqual([]);
    },
  );

  test.each(Object.entries(telling))(
    'what %s tells stays wherever its reader goes',
    async (_, tell) => {
      await renderPages(View);
      act(() => void tell('已发货'));
      await act(async () => NavigationService.replace('Login'));
      expect(screen.getByText('已发货')).toBeVisible();
      pressButton('确定');
    },
  );

  test('what waits to be told comes when the page of the dialog before it has gone', async () => {
    await renderPages(View);
    act(() => modal.showMid({ content: <ConfirmDialog content="去评价？" /> }));
    act(() => modal.showOneAlert({ content: '已发货' }, modal.hide));
    expect(screen.queryByText('已发货')).toBeNull();
    await act(async () => NavigationService.replace('Login'));
    await pass(1);
    expect(screen.getByText('已发货')).toBeVisible();
    pressButton('确定');
  });

  test('the back key closes the sheet that has come back with its page, and nothing else', async () => {
    await renderPages(View);
    act(() => modal.showBottom({ content: '选择区域' }));
    act(() => NavigationService.push('Login'));
    act(() => modal.showOneAlert({ content: '已发货' }, modal.hide));
    // When a layer turns from hidden to modal, `update` puts it on top again. The sheet that
    // returns here is therefore what `dismissTop` finds, though it was opened first.
    act(() => NavigationService.pop());
    back();
    expect(screen.queryByText('选择区域')).toBeNull();
    expect(screen.getByText('已发货')).toBeVisible();
    pressButton('确定');
  });

  test('who waits for an answer has one once nobody can give it any more', async () => {
    const answers: unknown[] = [];
    const ask = (page?: string) =>
      act(
        async () => void isConfirmed('', '删除？', { page }).then((answer) => answers.push(answer)),
      );
    const view = await renderPages(View);
    // Kept from before the page is replaced, so that it later names a page that no longer exists.
    const page = NavigationService.getPageKey();
    await ask();
    await act(async () => NavigationService.replace('Login'));
    expect(answers).toEqual([undefined]);
    // Its page has gone while the code waited.
    await ask(page);
    expect(screen.queryByText('删除？')).toBeNull();
    expect(answers).toEqual([undefined, undefined]);
    // The whole app is taken down.
    await ask();
    expect(screen.getByText('删除？')).toBeVisible();
    // When the last outlet goes, `loseLayers` empties the stack and calls `onLost`, the way for
    // code outside components to hear of it.
    view.unmount();
    await pass(0);
    expect(answers).toEqual([undefined, undefined, undefined]);
  });

  test('a question about leaving its page is answered once', async () => {
    const left = jest.fn(NavigationService.pop);
    await renderPages(View);
    act(() => NavigationService.push('Login'));
    // One function serves for yes, no and the page's end. Yes pops the very page that the dialog
    // belongs to, so a report of that end as well would make two calls.
    act(() => showConfirmDialog('', '离开？', left, { onCancel: left, onGone: left }));
    pressButton('确定');
    await pass(1000);
    expect(left).toHaveBeenCalledTimes(1);
  });
});

describe('KitModal', () => {
  test('its content sees what its screen hands on and keeps up with its owner', async () => {
    await renderHosts(<Sheet onClose={jest.fn()} />);
    expect(screen.getByText('小卖部')).toBeVisible();
    // `userEvent` pauses between its events on a timer; this moves the faked clock past each
    // pause.
    const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
    await user.type(screen.getByLabelText('备注'), '送到后门');
    expect(screen.getByLabelText('备注')).toHaveDisplayValue('送到后门');
  });

  test('what is typed stays when code that is loaded meanwhile carries a context of its own', async () => {
    const view = await renderHosts(<Sheet onClose={jest.fn()} />);
    fireEvent.changeText(screen.getByLabelText('备注'), '送到后门');
    // Lengthens the list while the sheet is open. If the portal read it anew, the render below
    // would put one more provider around the content, and React would rebuild the field without
    // its text.
    carryIntoLayers(createContext(''));
    view.rerender(hosts(<Sheet onClose={jest.fn()} />));
    expect(screen.getByLabelText('备注')).toHaveDisplayValue('送到后门');
  });

  test('the back key asks to close the newest one, and takes the page behind out of reach', async () => {
    const onClose = jest.fn();
    await renderHosts(
      <>
        <Pressable accessibilityRole="button" accessibilityLabel="页面按钮" />
        <Sheet onClose={onClose} />
      </>,
    );
    // The button is still mounted, but queries leave out what is hidden from screen readers.
    expect(screen.queryByRole('button', { name: '页面按钮' })).toBeNull();
    act(() => showConfirmDialog('提示', '放弃修改？'));
    // Goes to the confirmation, which lies on top and stays open, as 取消 can still be pressed. Only
    // the second press of the key gets to the sheet.
    back();
    expect(onClose).not.toHaveBeenCalled();
    pressButton('取消');
    back();
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('a sheet goes out of sight with its screen and comes back as it was', async () => {
    await renderPages(Shop);
    fireEvent.changeText(screen.getByLabelText('备注'), '送到后门');
    act(() => NavigationService.push('Login'));
    expect(screen.getByText('登录页')).toBeVisible();
    expect(screen.queryByLabelText('备注')).toBeNull();
    // A hidden layer doesn't count as modal, so the screens aren't covered and the key goes to the
    // navigator, which pops the login page.
    back();
    expect(screen.getByLabelText('备注')).toHaveDisplayValue('送到后门');
  });

  test('an alert closes before its button does its work', async () => {
    await renderHosts();
    act(() => showConfirmDialog('提示', '删除？', () => showConfirmDialog('提示', '真的删除？')));
    pressButton('确定');
    // A string has to match the whole text, so 真的删除？ isn't taken for the first question.
    expect(screen.queryByText('删除？')).toBeNull();
    expect(screen.getByText('真的删除？')).toBeVisible();
  });
});

describe('showStatedModal', () => {
  test('is closed by its handle, but not before it was drawn', async () => {
    await renderHosts();
    let sheet = {} as StatedModalHandle;
    act(() => {
      sheet = showStatedModal({ popup: true, content: <Text>性别</Text> });
      // Comes before the sheet has been drawn and has no effect; the same call after the render
      // closes it.
      sheet.hide();
    });
    expect(screen.getByText('性别')).toBeVisible();
    act(() => sheet.hide());
    expect(screen.queryByText('性别')).toBeNull();
  });

  test('waits for its owner’s onClose; when that fails it stays', async () => {
    await renderHosts();
    jest.spyOn(console, 'log').mockReturnValueOnce();
    const onClose = jest.fn().mockRejectedValueOnce(new Error('busy')).mockResolvedValue(undefined);
    act(() => {
      showStatedModal({ popup: true, closable: true, onClose, content: <Text>银行</Text> });
    });
    pressButton('关闭');
    // The same time is enough further down for the sheet to go, so what is visible now has stayed
    // and isn't just moving out.
    await pass(1000);
    expect(screen.getByText('银行')).toBeVisible();
    pressButton('关闭');
    await pass(1000);
    expect(screen.queryByText('银行')).toBeNull();
  });
});

// The last row has a message without a text of its own, and gets the general one.
test.each([
  ['file type does not match', '上传图片类型错误'],
  ['file size exceeds limit', '图片应小于1M,请重新上传'],
  ['upload failed', '上传失败'],
  ['boom', '读取图片信息失败'],
])('a failed upload with "%s" tells "%s"', async (message, text) => {
  await renderHosts();
  act(() => onUploadError(new Error(message)));
  expect(screen.getByText(text)).toBeVisible();
  pressButton('确定');
  expect(screen.queryByText(text)).toBeNull();
});
