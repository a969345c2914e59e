import 'react-native-gesture-handler/jestSetup';
import '@shopify/flash-list/jestSetup';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// A test has no clipboard, yet copying works.
jest.mock('expo-clipboard', () => ({ setStringAsync: async () => true }));
// Nor has it a web view.
jest.mock('react-native-webview', () => ({ WebView: () => null }));
// Animations are at their end as soon as they start.
jest.mock('react-native/Libraries/Utilities/NativePlatformConstantsAndroid', () => ({
  __esModule: true,
  default: { getConstants: () => ({ isDisableAnimations: true, reactNativeVersion: {} }) },
}));
// A deprecation that a library reads with every test file.
jest.mock('react-native/Libraries/Utilities/warnOnce', () => ({
  __esModule: true,
  default: () => {},
}));
// Every view stands somewhere: menus open beside their buttons.
const { default: views } = jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods');
views.measureInWindow.mockImplementation((tell: (...place: number[]) => void) => tell(0, 0, 0, 0));

/** Takes files as a phone's form does: a record of `uri`, `name` and `type`. */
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
