import { showKeyboard } from '../keyboard';
import { emit } from '../renderer/events';
import { propsOf, type View } from '../renderer/view';
import type { NativeView } from './nativeView';

let focused: View | undefined;
export const focusedField = () => focused;

export function focus(view: View) {
  if (focused === view) return;
  if (focused) blur(focused);
  focused = view;
  emit(view, 'topFocus', {}, 'discrete');
  showKeyboard(true);
}

export function blur(view: View) {
  if (focused !== view) return;
  focused = undefined;
  emit(view, 'topEndEditing', { text: view.typed }, 'discrete');
  emit(view, 'topBlur', {}, 'discrete');
  showKeyboard(false);
}

/** The characters that the keyboards for numbers have. ReactTextInputManager.kt: setKeyboardType. */
const KEYS: Record<string, RegExp> = {
  'number-pad': /\d/,
  numeric: /[\d.-]/,
  'decimal-pad': /[\d.]/,
  'phone-pad': /[\d#*+\-(),/N. ;]/,
};

/** Types a text as a person would, and returns what the field then contains. */
export function type(view: View, text: string): string {
  const { keyboardType, maxLength, editable } = propsOf(view);
  if (editable === false) throw new Error('The field takes nothing');
  const keys = KEYS[String(keyboardType)];
  const typed = [...text].filter((sign) => !keys || keys.test(sign));
  view.typed = typed.slice(0, Number(maxLength ?? typed.length)).join('');
  view.changes++;
  view.layout?.markDirty();
  emit(view, 'topChange', { text: view.typed, eventCount: view.changes }, 'discrete');
  return view.typed;
}

export function submit(view: View) {
  emit(view, 'topSubmitEditing', { text: view.typed }, 'discrete');
  if (propsOf(view).submitBehavior !== 'submit') blur(view);
}

/** Takes over a text from the app, unless the user has typed since. ReactEditText.kt: maybeSetText. */
function write(view: View, count: number, text: string | null) {
  if (text === null || count < view.changes) return;
  view.typed = text;
  view.layout?.markDirty();
}

/** ReactTextInputManager.kt. */
export const textField: NativeView = {
  update(view, before) {
    const { text, mostRecentEventCount, autoFocus } = propsOf(view);
    if (text !== before?.text) write(view, Number(mostRecentEventCount ?? 0), text ?? null);
    if (!before && autoFocus) focus(view);
  },
  leave(view) {
    // Without a "blur" event, as the view no longer exists.
    if (focused !== view) return;
    focused = undefined;
    showKeyboard(false);
  },
  commands: { focus, blur, setTextAndSelection: write },
};
