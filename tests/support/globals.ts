import 'react-native-gesture-handler/jestSetup';
import '@shopify/flash-list/jestSetup';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// Tests have no clipboard, so copying always succeeds.
jest.mock('expo-clipboard', () => ({ setStringAsync: async () => true }));
// Tests have no web view, so it draws nothing.
jest.mock('react-native-webview', () => ({ WebView: () => null }));
// Animations end at once.
jest.mock('react-native/Libraries/Utilities/NativePlatformConstantsAndroid', () => ({
  __esModule: true,
  default: { getConstants: () => ({ isDisableAnimations: true, reactNativeVersion: {} }) },
}));
// Silences a deprecation warning that a library causes in every test file.
jest.mock('react-native/Libraries/Utilities/warnOnce', () => ({
  __esModule: true,
  default: () => {},
}));
// Gives every view a place on the screen, as menus open beside their buttons.
const { default: views } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods');
views.measureInWindow.mockImplementation((tell: (...place: number[]) => void) => tell(0, 0, 0, 0));

/** Accepts files as phones write them into forms: records of `uri`, `name` and `type`. */
class PhoneFormData extends FormData {
  override append(name: string, value: unknown, fileName?: string) {
    const file = value as { uri?: string; name?: string; type?: string };
    if (typeof value === 'object' && value !== null && typeof file.uri === 'string')
      super.append(name, new Blob([file.uri], { type: file.type ?? 'image/jpeg' }), file.name);
    else if (value instanceof Blob) super.append(name, value, fileName);
    else super.append(name, String(value));
  }
}
globalThis.FormData = PhoneFormData as typeof FormData;
