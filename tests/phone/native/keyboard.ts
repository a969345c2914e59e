import { tell } from './app';
import { device } from './device';

const { width, height, insets } = device;
const EDGE = height - insets.bottom - device.keyboard;

let isOpen = false;

/** Where the keyboard's upper edge is. The window stays as it is: the app makes room, or doesn't. */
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
