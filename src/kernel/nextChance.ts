import { AppState } from 'react-native';
import { deviceEvents } from './events';

const FIRST_PAUSE = 3_000;
const LONGEST_PAUSE = 60_000;

/**
 * Resolves when it is worth asking again a platform that did not answer: as soon as the network is
 * back or the user returns to the app, and else after a pause that grows with each attempt.
 */
export function nextChance(attempt: number): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(go, Math.min(FIRST_PAUSE * 2 ** attempt, LONGEST_PAUSE));
    const subscriptions = [
      deviceEvents.addListener('androidNetworkStatusDidChange', ({ isConnected }) => {
        if (isConnected) go();
      }),
      AppState.addEventListener('change', (state) => {
        if (state === 'active') go();
      }),
    ];
    function go() {
      clearTimeout(timer);
      for (const subscription of subscriptions) subscription.remove();
      resolve();
    }
  });
}
