import { Linking } from 'react-native';
import { ask } from './ask';
import { standInsAllowed } from './phone';
import { answerOf } from './standIns';

/** Opens the phone's dialler with the number; rejects, in words for people, where there is none. */
export async function dial(number: string | number): Promise<void> {
  if (standInsAllowed) {
    if (answerOf('dialler') === 'absent') throw new Error('设备不支持');
    void ask({
      title: '拨号',
      message: String(number),
      choices: [],
      cancel: '返回应用',
      isOtherApp: true,
    });
    return;
  }
  try {
    await Linking.openURL(`tel:${number}`);
  } catch {
    throw new Error('设备不支持');
  }
}
