import { quietly } from '@/kernel/request';

/** The platform learns of a payment seconds after the wallet was closed. */
const PATIENCE = 4000;
const PAUSE = 1000;

/**
 * Asks again until the answer will not change, or some seconds have passed. Gives the newest answer,
 * or nothing where none came.
 */
export async function askPatiently<Answer>(
  ask: () => Promise<Answer | null | undefined>,
  isFinal: (answer: Answer) => boolean,
): Promise<Answer | undefined> {
  const end = Date.now() + PATIENCE;
  let newest: Answer | undefined;
  for (;;) {
    newest = (await quietly(ask).catch(() => undefined)) ?? newest;
    if ((newest && isFinal(newest)) || Date.now() + PAUSE > end) return newest;
    await new Promise((done) => setTimeout(done, PAUSE));
  }
}
