/*
 * Builds a sheet from plain DOM elements over the page and resolves once one of its buttons is
 * pressed. If the question plays another app, the page counts as hidden while the sheet is open.
 */
import type { Question } from './question';

const STYLES = {
  shade: 'position:fixed;inset:0;z-index:10000;display:flex;align-items:flex-end;background:#0006',
  sheet:
    'width:100%;box-sizing:border-box;padding:20px 16px calc(12px + env(safe-area-inset-bottom));background:#fff;border-radius:16px 16px 0 0;font:16px/24px system-ui,sans-serif;text-align:center;color:#333',
  message: 'margin:4px 0 12px;font-size:14px;color:#888;white-space:pre-line',
  button:
    'display:block;width:100%;height:48px;border:0;border-top:1px solid #eee;background:none;font:inherit;color:inherit;cursor:pointer',
} as const;

function add(parent: HTMLElement, tag: 'div' | 'button', style: string, text = '') {
  const element = parent.appendChild(document.createElement(tag));
  element.style.cssText = style;
  element.textContent = text;
  return element;
}

/** Has the app believe that it went to the background, or came back from there. */
function setVisible(isVisible: boolean) {
  // The value set below is an own property that covers the browser's getter; deleting it uncovers
  // the real state. It has to be configurable, or this deletion would fail.
  if (isVisible) Reflect.deleteProperty(document, 'visibilityState');
  else Object.defineProperty(document, 'visibilityState', { configurable: true, value: 'hidden' });
  document.dispatchEvent(new Event('visibilitychange'));
}

/** The system's own sheet, as a phone would lay it over the app. */
export const ask = ({ title, message, choices, cancel, isOtherApp }: Question): Promise<number> =>
  new Promise((resolve) => {
    if (isOtherApp) setVisible(false);
    const shade = add(document.body, 'div', STYLES.shade);
    const sheet = add(shade, 'div', STYLES.sheet);
    sheet.setAttribute('role', 'dialog');
    sheet.setAttribute('aria-label', title);
    add(sheet, 'div', 'font-weight:600', title);
    add(sheet, 'div', STYLES.message, message);
    // Cancel comes last, so its index equals the number of choices. With two choices, 0 and 1
    // resolve as they are and 2 becomes -1; with none, the only button gives -1.
    for (const [index, text] of [...choices, cancel].entries()) {
      add(sheet, 'button', STYLES.button, text).onclick = () => {
        shade.remove();
        // Listeners run during this call, so whatever the app does on its return starts before the
        // caller gets the answer.
        if (isOtherApp) setVisible(true);
        resolve(index < choices.length ? index : -1);
      };
    }
  });
