import AsyncStorage from '@react-native-async-storage/async-storage';
import { standIns } from '@/device/standIns';

jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  // A slow machine may need this long. A test that passes doesn't wait to the end.
  library.configure({ asyncUtilTimeout: 60_000 });
  const { nameView } = jest.requireActual<typeof import('./shownTexts')>('./shownTexts');
  return Object.create(library, {
    render: {
      value: (...part: unknown[]) => {
        const view = library.render(...part);
        Object.getPrototypeOf(view.UNSAFE_root).toJSON = nameView;
        return view;
      },
    },
  });
});

// If a search fails, its message shows the visible texts, not the whole tree of views.
jest.mock('@testing-library/react-native/build/helpers/format-element', () => {
  const library = jest.requireActual('@testing-library/react-native/build/helpers/format-element');
  const { shownTexts } = jest.requireActual<typeof import('./shownTexts')>('./shownTexts');
  return {
    ...library,
    // Only `screen.debug()` gives options: it still prints the tree.
    formatJson: (views: never, options?: object) =>
      options ? library.formatJson(views, options) : shownTexts(views),
  };
});

// Tests wait for what shows, as a user does, so the app may draw outside of `act`.
beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

afterEach(async () => {
  standIns.reset();
  await AsyncStorage.clear();
});
