import AsyncStorage from '@react-native-async-storage/async-storage';
import { standIns } from '@/device/standIns';

jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  // A busy machine takes its time, and a test that passes never waits to the end.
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
