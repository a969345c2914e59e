import { standInsAllowed } from './phone';

/**
 * What the stand-ins can answer, the usual answer first. Where an ability takes other texts
 * too (a phone number, the address of a picture), its line says so.
 */
export const ABILITIES = {
  /** For one permission alone: "permission.CAMERA" and the like. */
  permission: ['granted', 'ask', 'denied', 'never_ask_again'],
  /** Or the address of the picture that is taken or chosen; several are parted by blanks. */
  picture: ['ask', 'camera', 'cancel', 'fail'],
  savePicture: ['done', 'fail'],
  /** Or latitude, longitude and district code, parted by blanks. */
  position: ['30.2741 120.1551 330106', 'fail'],
  locationService: ['on', 'off'],
  /** Or any other device id. */
  deviceId: ['stand-in-device', 'empty', 'never'],
  notifications: ['on', 'off'],
  /** Or the link of the notice whose tap launched the app. */
  push: ['none', '/items/9'],
  /** What the carrier's login page does. Or the phone number that it logs in with. */
  oneKeyLogin: ['ask', '13800000001', 'cancel', 'fail'],
  oneKeyAvailable: ['yes', 'no'],
  /** The chat app's account at hand: bound to an account of ours, or not yet. */
  socialLogin: ['bound', 'unbound', 'cancel', 'fail'],
  chatApp: ['installed', 'absent'],
  share: ['done', 'cancel', 'fail'],
  /** Further apps of ours; mini programs open in any case. */
  siblingApps: ['installed', 'absent'],
  dialler: ['opens', 'absent'],
  /** What the user does in the wallet app. */
  payment: ['ask', 'done', 'cancel', 'fail'],
  walletApps: ['installed', 'absent'],
  download: ['done', 'fail', 'unknown size'],
  /** Bytes; after a clearing none. */
  cacheSize: ['1572864', '0'],
  /** "read" looks for a code in the picture. Or the code that is found in it. */
  codeInPicture: ['read', '6901028075831', 'fail'],
  /** The code that lies before the camera. Or any other. */
  codeBeforeCamera: ['none', '6901028075831'],
} as const satisfies Record<string, readonly string[]>;

export type Ability = keyof typeof ABILITIES;
type Known<A extends Ability> = (typeof ABILITIES)[A][number];
/** Completes to the known answers, yet takes any text. */
export type Answer<A extends Ability> = Known<A> | (string & {});
type Name = Ability | `permission.${string}`;

const KEPT = 'standIns';
const session = () => (typeof document === 'undefined' ? undefined : globalThis.sessionStorage);

const lasting = new Map<string, string>();
const once = new Map<string, string[]>();

/** Says what stand-ins do next, from a test, the developer panel or the page's address. */
export const standIns = {
  /** For the next call alone; further answers for one ability queue up. */
  next<A extends Ability>(name: A | `permission.${string}`, answer: Answer<A>) {
    once.set(name, [...(once.get(name) ?? []), answer]);
  },

  /** From now on, in a browser for as long as the tab lives. */
  always<A extends Ability>(name: A | `permission.${string}`, answer: Answer<A>) {
    // An answer for all permissions replaces those for single ones.
    if (name === 'permission')
      for (const key of lasting.keys()) if (key.startsWith('permission.')) lasting.delete(key);
    lasting.set(name, answer);
    session()?.setItem(KEPT, JSON.stringify([...lasting]));
  },

  reset() {
    lasting.clear();
    once.clear();
    session()?.removeItem(KEPT);
  },

  /** What the ability answers now, without using a single answer up. */
  current(name: Name): string {
    const answer = once.get(name)?.[0] ?? lasting.get(name);
    if (answer !== undefined) return answer;
    return isPermission(name) ? standIns.current('permission') : ABILITIES[name][0];
  },
};

const isPermission = (name: Name): name is `permission.${string}` => name.startsWith('permission.');

/** Takes the answer to one call. */
export function answerOf(name: Name): string {
  const answer = once.get(name)?.shift() ?? lasting.get(name);
  if (answer !== undefined) return answer;
  return isPermission(name) ? answerOf('permission') : ABILITIES[name][0];
}

/**
 * "?device=picture:cancel,permission.CAMERA:denied" plans answers from the page's address. The
 * text is taken out of the address, which is the app's own.
 */
function readAddress() {
  const address = new URL(globalThis.location.href);
  const plans = address.searchParams.get('device');
  if (!plans) return;
  for (const text of plans.split(/,(?=[\w.]+:)/)) {
    const [name = '', ...answer] = text.split(':');
    // A notice launches the app once; everything else holds.
    const plan = name === 'push' ? standIns.next : standIns.always;
    plan(name as Ability, answer.join(':'));
  }
  address.searchParams.delete('device');
  globalThis.history.replaceState(null, '', address);
}

/** Takes up what was planned in this tab. To be called before the app changes the address. */
export function wakeStandIns() {
  if (!standInsAllowed || !session()) return;
  for (const [name, answer] of JSON.parse(session()?.getItem(KEPT) || '[]'))
    lasting.set(name, answer);
  readAddress();
  (globalThis as { standIns?: typeof standIns }).standIns = standIns;
}
