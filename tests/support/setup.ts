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

// Timers between 10 s and a minute never fire. As tests look for something for a minute, they would else pass
// although the page only shows something once a call has timed out. Jest has its own timers by now.
const { setTimeout: start } = globalThis;
globalThis.setTimeout = ((task: () => void, delay = 0, ...more: []) =>
  start(task, delay >= 10_000 && delay < 60_000 ? 1e9 : delay, ...more)) as typeof setTimeout;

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
