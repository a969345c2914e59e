import { FlashList } from '@shopify/flash-list';
import {
  act,
  fireEvent,
  isHiddenFromAccessibility,
  screen,
  waitFor,
} from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { AppState, RefreshControl } from 'react-native';
import { sendSmsForNoRegisterLogin } from '@/domain/session/api';
import { NavigationService } from '@/kernel/navigation';
import { loginBySms } from '@/login/api';
import type { Platform } from '../../server/platform';
import { shownTexts } from './shownTexts';

/** Types a text into the field with this placeholder. */
export function type(placeholder: string, text: string) {
  const field = screen.getByPlaceholderText(placeholder);
  // Phones cut off a pasted text that is too long.
  fireEvent.changeText(field, text.slice(0, field.props.maxLength));
}
export const press = (text: string) => fireEvent.press(screen.getByText(text));
export const pressButton = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
export const leaveField = (placeholder: string) =>
  act(async () => fireEvent(screen.getByPlaceholderText(placeholder), 'blur'));
export const arriveAt = (name: string) =>
  waitFor(() => expect(NavigationService.getCurrentNav()?.name).toBe(name));

/** The props of a component on the page in front, not of those on the pages below. */
const inSight = <Props>(part: ComponentType<Props>) =>
  screen.UNSAFE_getAllByType(part).find((view) => !isHiddenFromAccessibility(view))?.props ?? {};

/** Pulls the page or its list down, which loads it again. */
export const pullDown = () => act(async () => inSight(RefreshControl).onRefresh());

/** Scrolls the list to its end, which loads the next page. */
export const loadMore = () =>
  act(async () =>
    inSight(FlashList).onMomentumScrollBegin({
      nativeEvent: {
        contentOffset: { x: 0, y: 9000 },
        contentSize: { width: 375, height: 9000 },
        layoutMeasurement: { width: 375, height: 800 },
      },
    }),
  );

/** The user comes back to the app. */
export const comeBack = () =>
  act(async () => {
    for (const [, follow] of jest.mocked(AppState.addEventListener).mock.calls) follow('active');
  });

const { now } = Date;
const steadyNow = performance.now.bind(performance);
let passed = 0;
/** Moves the clock of the phone and the platform forward. */
export function letTimePass(milliseconds: number) {
  passed += milliseconds;
  Date.now = () => now() + passed;
  performance.now = () => steadyNow() + passed;
}

/** Waits until a text has gone. */
export const seeVanish = (text: string | RegExp) =>
  waitFor(() => expect(screen.queryByText(text)).toBeNull());

/** Waits until these texts are shown directly one after the other. */
export const seeInRow = (...texts: string[]) =>
  waitFor(() => expect(shownTexts(screen.toJSON())).toContain(texts.join(' | ')));

/** Taps the view with this text, or with this name for screen readers. */
export async function tap(name: string) {
  const found = await waitFor(
    () => screen.queryAllByLabelText(name)[0] ?? (screen.getAllByText(name)[0] as never),
  );
  // Nobody waits here for what the tap begins.
  fireEvent.press(found);
}

/** Types the characters that the newest captcha shows. */
export async function solveCaptcha(platform: Platform, placeholder = '图片验证码') {
  await waitFor(() => expect(platform.state.captchas.size).toBeGreaterThan(0));
  await act(async () => {});
  type(placeholder, [...platform.state.captchas.values()].at(-1) ?? '');
}

/** Requests an SMS code and types it into the field. */
export async function takeSmsCode(platform: Platform, placeholder = '短信验证码') {
  press('发送验证码');
  await screen.findByText('60s后重新发送');
  type(placeholder, platform.state.smsCodes.at(-1)?.code ?? '');
}

/** Logs in on the login page. */
export async function fillInLogin(platform: Platform, mobile: string) {
  await screen.findByPlaceholderText('请输入手机号');
  type('请输入手机号', mobile);
  await takeSmsCode(platform, '请输入验证码');
  fireEvent.press(screen.getByRole('checkbox'));
  press('登  录');
}

/** Logs in by SMS code, without the login page. */
export async function logInAs({ state }: Platform, mobile: string) {
  await sendSmsForNoRegisterLogin(mobile);
  return loginBySms(mobile, state.smsCodes.at(-1)?.code ?? '');
}

export const whoIsIn = ({ state }: Platform) =>
  [...state.sessions.values()].flatMap(({ userId }) => userId ?? []);

type Sent = Record<string, unknown>;

/** Collects the calls whose address contains `part`: the query or body of each, in their order. */
export function listenTo(platform: Platform, part: string): Sent[] {
  const { handle } = platform;
  const sent: Sent[] = [];
  platform.handle = async (request) => {
    const { pathname, searchParams } = new URL(request.url);
    if (pathname.includes(part)) {
      const text = await request.clone().text();
      sent.push({ ...Object.fromEntries(searchParams), ...JSON.parse(text || '{}') });
    }
    return handle(request);
  };
  return sent;
}

/** Makes the platform answer with `data` whenever the address contains `part`. */
export function answerWith(platform: Platform, part: string, data: unknown) {
  // A slash at the beginning would make the switch match whole paths only.
  const text = JSON.stringify({ success: true, data });
  platform.switches.failing[part.replace(/^\//, '')] = { text };
}

/** Holds back the answers to addresses that contain `part`, until the returned function is called. */
export function hold(platform: Platform, part: string) {
  const { handle } = platform;
  let letGo = () => {};
  const free = new Promise<void>((done) => {
    letGo = done;
  });
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (decodeURIComponent(request.url).includes(part)) await free;
    return answer;
  };
  return () => act(async () => letGo());
}

/** The platform carries out the next call of a path that changes something, but its answer is lost. */
export function loseAnswer(path: string) {
  const answer = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    const response = await answer(input, init);
    if (init?.method === 'GET' || !String(input).includes(path)) return response;
    globalThis.fetch = answer;
    throw new TypeError('Network request failed');
  };
}

/** The next call of a path gets no answer. It only arrives when the returned function is called. */
export function delayCall(platform: Platform, path: string) {
  const { handle } = platform;
  let late: Request | undefined;
  platform.handle = async (request) => {
    if (!request.url.includes(path)) return handle(request);
    late = request;
    throw new TypeError('Network request failed');
  };
  return async () => {
    platform.handle = handle;
    if (late) await handle(late);
  };
}

/**
 * The calls of a path get no answer, and don't arrive, until the returned function is called. Then the next
 * call is answered first, and they arrive just after it.
 */
export function overtakeCalls(platform: Platform, path: string) {
  const { handle } = platform;
  const late: Request[] = [];
  let isSlow = true;
  platform.handle = async (request) => {
    if (!request.url.includes(path)) return handle(request);
    if (isSlow) {
      late.push(request);
      throw new TypeError('Network request failed');
    }
    const answer = await handle(request);
    for (const call of late.splice(0)) await handle(call);
    return answer;
  };
  return () => {
    isSlow = false;
  };
}
