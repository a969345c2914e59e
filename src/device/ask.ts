import { Alert } from 'react-native';

import { onPhone } from './phone';
import type { Question } from './question';

/** Lets the user choose; resolves with the choice's index, or -1 when they cancel. */
export const ask = ({ title, message, choices, cancel }: Question): Promise<number> =>
  new Promise((resolve) => {
    // Nobody can answer in a test: the first choice is taken.
    if (!onPhone) return resolve(choices.length ? 0 : -1);
    Alert.alert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => resolve(-1) },
        ...choices.map((text, index) => ({ text, onPress: () => resolve(index) })),
      ],
      // The back key, or a tap beside the dialog.
      { cancelable: true, onDismiss: () => resolve(-1) },
    );
  });
