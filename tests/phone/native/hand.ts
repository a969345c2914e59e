import { crashOf, faults } from './app';
import { setNetwork } from './http';
import { isKeyboardOpen, keyboardEdge, showKeyboard } from './keyboard';
import { lastLink, openLink, pressBackKey, setState } from './modules/activity';
import { frontDialog } from './modules/dialogs';
import { tellNetwork } from './modules/network';
import { emit } from './renderer/events';
import { placeOf, viewAt } from './renderer/places';
import { root } from './renderer/tree';
import { ancestorsOf, isField, isScroll, isWithin, propsOf, type View } from './renderer/view';
import { fields, middleOf, named, nameOf, read, seen } from './sight';
import { disk } from './start';
import { now, pause, untilCalm } from './tasks';
import { blur, focus, focusedField, submit, type } from './views/field';
import { scrollTo } from './views/scroll';

/** How long people look for something, and wait for an app that is at work. */
const PATIENCE = 8000;
const CALM = 2000;

type Wanted = { name: string | RegExp; role?: string };

/** Looks until something is there of which `take` makes what is wanted; scrolls to what is below. */
async function find<T>({ name, role }: Wanted, take: (view: View) => T | undefined): Promise<T> {
  const end = now() + PATIENCE;
  for (;;) {
    if (crashOf()) throw new Error(`The app has ended: ${crashOf()}`);
    const views = [...named(name, role)];
    for (const view of views) {
      const taken = seen(view) && take(view);
      if (taken) return taken;
    }
    if (now() > end) throw new Error(`There is no ${role ?? 'text'} "${name}" in\n\n${read()}`);
    if (views.some(seen) || !views.some(scrollNear)) await pause(20);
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

async function tapOn(wanted: Wanted): Promise<View> {
  await find(wanted, reach);
  // What has come into sight may still be on its way.
  await untilCalm(CALM);
  const { target, at } = await find(wanted, reach);
  touch(target, ...at);
  if (isField(target)) focus(target);
  await untilCalm(CALM);
  return target;
}

/** What a person does with the phone. */
export const hand = {
  /** Taps what is named so: a button, a link, a tab or any text. */
  async tap(name: string | RegExp, role?: string) {
    await untilCalm(CALM);
    const press = frontDialog()?.buttons.get(String(name));
    if (!press) return void (await tapOn({ name, role }));
    press();
    await untilCalm(CALM);
  },

  /** Types into the field of this name, in place of what stands there. */
  async fill(name: string | RegExp, text: string) {
    const field = await tapOn({ name, role: 'field' });
    type(field, '');
    for (const sign of text) {
      type(field, field.typed + sign);
      await untilCalm(CALM);
    }
  },

  /** Presses the key that ends a field: "search", "next" or "done". */
  async enter() {
    const field = focusedField();
    if (!field) throw new Error('No field has the keyboard');
    submit(field);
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
    const inDialog = () =>
      frontDialog()
        ?.text.split('\n')
        .some((line) => line === text);
    if (!inDialog()) await find({ name: text }, () => true);
  },
  read,

  async openLink(url: string) {
    openLink(url);
    await untilCalm(CALM);
  },
  /** The link by which the app opens another one, which then lies over it. */
  async otherApp(): Promise<string> {
    const end = now() + PATIENCE;
    while (!lastLink() && now() < end) await pause(20);
    const link = lastLink();
    if (!link) throw new Error(`No other app has been opened from\n\n${read()}`);
    return link;
  },
  async comeBack() {
    setState('active');
    await untilCalm(CALM);
  },

  async setNetwork(on: boolean) {
    setNetwork(on);
    tellNetwork();
    await untilCalm(CALM);
  },

  /** Of the fields in sight, those that their own keyboard covers. */
  async coveredFields(): Promise<string[]> {
    const covered: string[] = [];
    for (const field of fields()) {
      if (!field.node || !seen(field) || propsOf(field).editable === false) continue;
      focus(field);
      await untilCalm(CALM);
      const box = placeOf(field);
      if (box && box.y + box.height > keyboardEdge()) covered.push(nameOf(field));
      blur(field);
      await untilCalm(CALM);
    }
    return covered;
  },

  faults: () => faults,
  disk: () => disk,
};
