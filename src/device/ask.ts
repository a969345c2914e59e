import { Alert } from 'react-native';

import { onPhone } from './phone';
import type { Question } from './question';

/** Lets the user choose; resolves with the choice's index, or -1 when they cancel. */
export const ask = ({ title, message, choices, cancel }: Question): Promise<number> =>
  new Promise((resolve) => {
    // Nobody sits before a test: the first choice holds.
    if (!onPhone) return resolve(choices.length ? 0 : -1);
    Alert.alert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => resolve(-1) },
        ...choices.map((text, index) => ({ text, onPress: () => resolve(index) })),
      ],
      // The back key and a tap beside it.
      { cancelable: true, onDismiss: () => resolve(-1) },
    );
  });
