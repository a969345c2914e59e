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
    const asked = Date.now();
    const answer = await quietly(ask).catch(() => undefined);
    newest = answer ?? newest;
    // An answer tells the state at the time of its request, however late it comes.
    const isOver = (answer ? asked : Date.now()) + PAUSE > end;
    if ((newest && isFinal(newest)) || isOver) return newest;
    await new Promise((done) => setTimeout(done, PAUSE));
  }
}
