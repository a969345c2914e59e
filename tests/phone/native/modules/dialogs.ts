/*
 * Keeps the open alert dialogs on a stack, the newest at the end. Each button text is bound to a
 * function that removes its dialog at once and reports the action through `soon`; the back key
 * gets one too unless the dialog isn't cancelable.
 */
import { soon } from '../tasks';

type Options = {
  title?: string;
  message?: string;
  items?: string[];
  cancelable?: boolean;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
};
type Dialog = {
  text: string;
  buttons: Map<string, () => void>;
  /** What the back key does, if it can close the dialog. */
  dismiss?: () => void;
};

const dialogs: Dialog[] = [];
/** The system dialog that is in front of the app. */
export const frontDialog = () => dialogs.at(-1);

/** android.content.DialogInterface. */
const [POSITIVE, NEGATIVE, NEUTRAL] = [-1, -2, -3];

/** DialogModule.kt. */
export const DialogManagerAndroid = {
  getConstants: () => ({
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: POSITIVE,
    buttonNegative: NEGATIVE,
    buttonNeutral: NEUTRAL,
  }),
  showAlert(options: Options, _fail: unknown, done: (action: string, button?: number) => void) {
    // Makes the function without running it. It may name `dialog`, which is declared further down,
    // because it runs only after that is set.
    const close = (action: string, button?: number) => () => {
      dialogs.splice(dialogs.indexOf(dialog), 1);
      soon(() => done(action, button));
    };
    const { title, message, items = [], cancelable = true } = options;
    // Each text is one key, so of two equal items the later index counts, and a named button
    // replaces an item with its text.
    const buttons = new Map(items.map((text, at) => [text, close('buttonClicked', at)]));
    const named = [
      [options.buttonPositive, POSITIVE],
      [options.buttonNegative, NEGATIVE],
      [options.buttonNeutral, NEUTRAL],
    ] as const;
    for (const [text, button] of named) if (text) buttons.set(text, close('buttonClicked', button));
    const dialog: Dialog = {
      text: [title, message, ...buttons.keys()].filter(Boolean).join('\n'),
      buttons,
      dismiss: cancelable ? close('dismissed') : undefined,
    };
    dialogs.push(dialog);
  },
};
