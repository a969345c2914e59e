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

/** How long people look for something, and wait for an app that is at work. */
const PATIENCE = 8000;
const CALM = 2000;
const LOOK = 20;

/** As much of a field has to show as people begin to type in. */
const LINE = 40;

type Wanted = { name: string | RegExp; role?: string };

/** Looks again and again, as long as people would. */
async function until<T>(look: () => T | undefined, problem: string): Promise<T> {
  for (let turn = 0; ; turn++) {
    if (crashOf()) throw new Error(`The app has ended: ${crashOf()}`);
    const found = look();
    if (found) return found;
    if (turn > PATIENCE / LOOK) throw new Error(`${problem}\n\n${read()}`);
    await pause(LOOK);
  }
}

/** Brings something into the middle of what it is scrolled in; false where that changes nothing. */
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

/** A key of its keyboard does what the field is there for, and the keyboard then goes away. */
const hasOwnKey = (field: View) => /search|go/.test(String(propsOf(field).returnKeyType));

let touches = 0;

/** A finger on the screen. TouchesHelper.kt. */
function touch(target: View, x: number, y: number) {
  const box = placeOf(target) ?? { x: 0, y: 0 };
  const at = { pageX: x, pageY: y, locationX: x - box.x, locationY: y - box.y };
  const finger = { ...at, identifier: touches++ % 10, target: target.tag, timestamp: now() };
  const start = { touches: [finger], changedTouches: [finger], targetTouches: [finger] };
  emit(target, 'topTouchStart', { ...finger, ...start }, 'discrete');
  const end = { touches: [], changedTouches: [finger], targetTouches: [] };
  emit(target, 'topTouchEnd', { ...finger, ...end }, 'discrete');
}

/** Where a finger meets a view, unless something lies over it. */
function reach(view: View) {
  const box = seen(view);
  const under = box && viewAt(root, ...middleOf(box), 'finger');
  if (!under || !(isWithin(under, view) || isWithin(view, under))) return undefined;
  // A part of a text, such as a link in a sentence, is touched for itself.
  return { target: view.name === 'RCTVirtualText' ? view : under, at: middleOf(box) };
}

/** How something is tapped; what is below is scrolled to. A dialog of the system lies over all else. */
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

/** What a person does with the phone. */
export const hand = {
  /** Taps what is named so: a button, a link, a tab or any text. */
  async tap(name: string | RegExp, role?: string) {
    const find = () =>
      until(() => wayTo({ name, role }), `No ${role ?? 'text'} "${name}" to tap in`);
    await untilCalm(CALM);
    await find();
    // What has come into sight may still be on its way.
    await untilCalm(CALM);
    const press = await find();
    press();
    await untilCalm(CALM);
  },

  /** Types into the field of this name, in place of what stands there. */
  async fill(name: string | RegExp, text: string) {
    await hand.tap(name, 'field');
    const field = fieldInUse();
    type(field, '');
    for (const sign of text) {
      type(field, field.typed + sign);
      await untilCalm(CALM);
    }
  },

  /** Presses the key that ends a field: "search", "next" or "done". */
  async enter() {
    submit(fieldInUse());
    await untilCalm(CALM);
  },

  /** The back key closes the system's dialog or the keyboard first. */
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
  /** Opens a page without a way there, and tells which one has come. */
  async openPage(name: string, params?: object) {
    openPage(name, params);
    await untilCalm(CALM);
    return frontPage();
  },
  /** The name of the page in front. */
  page: frontPage,

  /** What the phone's owner answers when he is asked for a permission, or has chosen in the settings. */
  allow(permission: string, answer: PermissionAnswer) {
    disk.permissions.set(`android.permission.${permission}`, answer);
  },

  /** The link by which the app opens another one, which then lies over it. */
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

  /** The fields that can't be seen any more once their keyboard is there, and the buttons below them. */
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
      // A page that is still at work follows its field a little later.
      for (let turn = 0; isCovered() && turn < CALM / LOOK; turn++) await pause(LOOK);
      if (isCovered()) covered.push(nameOf(field));
      const hidden = hasOwnKey(field) ? [] : buttons.filter((button) => !seen(button));
      covered.push(...hidden.map((button) => `${nameOf(button)} below ${nameOf(field)}`));
      blur(field);
      await untilCalm(CALM);
    }
    return covered;
  },

  /** The copies of photos that the app has on the phone. */
  photos: () => filesIn(CACHE).filter((uri) => uri.endsWith('.jpeg')),
  copied,
  unreadableTexts: unreadable,
  faults: () => faults,
  disk: () => disk,
};
