import { Alert } from 'react-native';

export type Question = { title: string; message?: string; choices: string[]; cancel: string };

/** Lets the user choose; resolves with the choice's index, or -1 when they cancel. */
export const ask = ({ title, message, choices, cancel }: Question): Promise<number> =>
  new Promise((resolve) => {
    Alert.alert(
      title,
      message,
      [
        { text: cancel, style: 'cancel', onPress: () => resolve(-1) },
        ...choices.map((text, index) => ({ text, onPress: () => resolve(index) })),
      ],
      { onDismiss: () => resolve(-1) },
    );
  });
