import AsyncStorage from '@react-native-async-storage/async-storage';
import { standIns } from '@/device/standIns';

// A cold start of a screen takes its time on a busy machine.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 15000 });
  return library;
});

// What a search did not find is told beside the texts that show, not beside the whole tree of views.
jest.mock('@testing-library/react-native/build/helpers/format-element', () => {
  const library = jest.requireActual('@testing-library/react-native/build/helpers/format-element');
  const { shownTexts } = jest.requireActual<typeof import('./shownTexts')>('./shownTexts');
  return {
    ...library,
    // `screen.debug()` gives options, and still prints the tree.
    formatJson: (views: never, options?: object) =>
      options ? library.formatJson(views, options) : shownTexts(views),
  };
});

// Tests wait for what shows, as a user does: the app may draw at any time, not only in `act`.
beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

afterEach(async () => {
  standIns.reset();
  await AsyncStorage.clear();
});
