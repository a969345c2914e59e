import { crashOf, faults } from './app';
import { copied } from './expo';
import { CACHE, filesIn } from './files';
import { setNetwork } from './http';
import { isKeyboardOpen, showKeyboard } from './keyboard';
import { comeToFront, lastLink, openLink, pressBackKey } from './modules/activity';
import { frontDialog } from './modules/dialogs';
import { tellNetwork } from './modules/network';
import { frontPage, openPage } from './pages';
import { emit } from './renderer/events';
import { placeOf, viewAt } from './renderer/places';
import { root } from './renderer/tree';
import { ancestorsOf, isField, isScroll, isWithin, propsOf, type View } from './renderer/view';
import { barButtons, fields, middleOf, named, nameOf, read, seen, unreadable } from './sight';
import { disk, type PermissionAnswer } from './start';
import { now, pause, untilCalm } from './tasks';
import { blur, focus, focusedField, submit, type } from './views/field';
import { scrollTo } from './views/scroll';

/** How long to look for something, and to wait for an app that is busy; in ms. */
const PATIENCE = 8000;
const CALM = 2000;
const LOOK = 20;

/** How much of a field has to be visible before somebody types in it. */
const LINE = 40;

type Wanted = { name: string | RegExp; role?: string };

/** Looks for something until it is there, or until a person would give up. */
async function until<T>(look: () => T | undefined, problem: string): Promise<T> {
  for (let turn = 0; ; turn++) {
    if (crashOf()) throw new Error(`The app has ended: ${crashOf()}`);
    const found = look();
    if (found) return found;
    if (turn > PATIENCE / LOOK) throw new Error(`${problem}\n\n${read()}`);
    await pause(LOOK);
  }
}

/** Scrolls a view to the middle of its scroll view. False if nothing moved. */
function scrollNear(view: View): boolean {
  for (const at of ancestorsOf(view.parent)) {
    const [box, room] = [placeOf(view), placeOf(at)];
    if (!isScroll(at) || !box || !room) continue;
    const { x, y } = at.offset;
    const [[middleX, middleY], [roomX, roomY]] = [middleOf(box), middleOf(room)];
    scrollTo(at, x + middleX - roomX, y + middleY - roomY);
    if (at.offset.x !== x || at.offset.y !== y) return true;
  }
  return false;
}

function fieldInUse(): View {
  const field = focusedField();
  if (!field) throw new Error('No field has the keyboard');
  return field;
}

/** The keyboard has a key that submits this field and closes the keyboard. */
const hasOwnKey = (field: View) => /search|go/.test(String(propsOf(field).returnKeyType));

let touches = 0;

/** Touches a view with one finger. TouchesHelper.kt. */
function touch(target: View, x: number, y: number) {
  const box = placeOf(target) ?? { x: 0, y: 0 };
  const at = { pageX: x, pageY: y, locationX: x - box.x, locationY: y - box.y };
  const finger = { ...at, identifier: touches++ % 10, target: target.tag, timestamp: now() };
  const start = { touches: [finger], changedTouches: [finger], targetTouches: [finger] };
  emit(target, 'topTouchStart', { ...finger, ...start }, 'discrete');
  const end = { touches: [], changedTouches: [finger], targetTouches: [] };
  emit(target, 'topTouchEnd', { ...finger, ...end }, 'discrete');
}

/** Where a finger can touch a view; undefined if something covers it. */
function reach(view: View) {
  const box = seen(view);
  const under = box && viewAt(root, ...middleOf(box), 'finger');
  if (!under || !(isWithin(under, view) || isWithin(view, under))) return undefined;
  // A part of a text, such as a link in a sentence, gets the touch itself.
  return { target: view.name === 'RCTVirtualText' ? view : under, at: middleOf(box) };
}

/** How to tap something, or undefined after scrolling to it. A system dialog covers everything else. */
function wayTo({ name, role }: Wanted): (() => void) | undefined {
  const dialog = frontDialog();
  if (dialog) return dialog.buttons.get(String(name));
  const views = [...named(name, role)];
  for (const view of views) {
    const reached = reach(view);
    if (!reached) continue;
    return () => {
      touch(reached.target, ...reached.at);
      if (isField(reached.target)) focus(reached.target);
    };
  }
  if (!views.some(seen)) views.some(scrollNear);
  return undefined;
}

/** What a person can do with the phone. */
export const hand = {
  /** Taps the button, link, tab or text with this name. */
  async tap(name: string | RegExp, role?: string) {
    const find = () =>
      until(() => wayTo({ name, role }), `No ${role ?? 'text'} "${name}" to tap in`);
    await untilCalm(CALM);
    await find();
    // The view may still be moving after it was scrolled into sight.
    await untilCalm(CALM);
    const press = await find();
    press();
    await untilCalm(CALM);
  },

  /** Types into the field with this name, replacing its text. */
  async fill(name: string | RegExp, text: string) {
    await hand.tap(name, 'field');
    const field = fieldInUse();
    type(field, '');
    for (const sign of text) {
      type(field, field.typed + sign);
      await untilCalm(CALM);
    }
  },

  /** Presses the keyboard's enter key: "search", "next" or "done". */
  async enter() {
    submit(fieldInUse());
    await untilCalm(CALM);
  },

  /** Presses the back key. It closes a system dialog or the keyboard first. */
  async back() {
    const dialog = frontDialog();
    if (dialog) dialog.dismiss?.();
    else if (isKeyboardOpen()) showKeyboard(false);
    else pressBackKey();
    await untilCalm(CALM);
  },

  async see(text: string | RegExp) {
    const isThere = () => [...named(text)].some(seen) || frontDialog()?.text.includes(String(text));
    await until(isThere, `No text "${text}" in`);
  },
  read,

  async openLink(url: string) {
    openLink(url);
    await untilCalm(CALM);
  },
  /** Opens a page directly, and resolves with the name of the page that shows. */
  async openPage(name: string, params?: object) {
    openPage(name, params);
    await untilCalm(CALM);
    return frontPage();
  },
  /** The name of the page in front. */
  page: frontPage,

  /** Sets the owner's answer to a request for a permission, or his choice in the settings. */
  allow(permission: string, answer: PermissionAnswer) {
    disk.permissions.set(`android.permission.${permission}`, answer);
  },

  /** The link with which the app has opened another app. */
  async otherApp(): Promise<string> {
    return until(lastLink, 'No other app was opened from');
  },
  async comeBack() {
    comeToFront();
    await untilCalm(CALM);
  },

  async setNetwork(on: boolean) {
    setNetwork(on);
    tellNetwork();
    await untilCalm(CALM);
  },

  /** The fields that are hidden once their keyboard is open, and the buttons below them. */
  async coveredFields(): Promise<string[]> {
    const covered: string[] = [];
    const buttons = barButtons();
    for (const field of fields()) {
      if (!seen(field)) scrollNear(field);
      if (!seen(field) || propsOf(field).editable === false) continue;
      focus(field);
      await untilCalm(CALM);
      const height = Math.min(placeOf(field)?.height ?? 0, LINE);
      const isCovered = () => (seen(field)?.height ?? 0) < height;
      // A busy page may scroll to its field a little later.
      for (let turn = 0; isCovered() && turn < CALM / LOOK; turn++) await pause(LOOK);
      if (isCovered()) covered.push(nameOf(field));
      const hidden = hasOwnKey(field) ? [] : buttons.filter((button) => !seen(button));
      covered.push(...hidden.map((button) => `${nameOf(button)} below ${nameOf(field)}`));
      blur(field);
      await untilCalm(CALM);
    }
    return covered;
  },

  /** The app's copies of photos on the phone. */
  photos: () => filesIn(CACHE).filter((uri) => uri.endsWith('.jpeg')),
  copied,
  unreadableTexts: unreadable,
  faults: () => faults,
  disk: () => disk,
};
