import { tell } from './app';
import { device } from './device';

const { width, height, insets } = device;
const EDGE = height - insets.bottom - device.keyboard;

let isOpen = false;

/** The upper edge of the keyboard. The window keeps its size, so the app has to make room. */
export const keyboardEdge = () => (isOpen ? EDGE : height);
export const isKeyboardOpen = () => isOpen;

/** ReactRootView.java: checkForKeyboardEvents. */
export function showKeyboard(on: boolean) {
  if (on === isOpen) return;
  isOpen = on;
  tell(on ? 'keyboardDidShow' : 'keyboardDidHide', {
    endCoordinates: {
      screenX: 0,
      screenY: keyboardEdge(),
      width,
      height: on ? device.keyboard : 0,
    },
    duration: 0,
    easing: 'keyboard',
  });
}
