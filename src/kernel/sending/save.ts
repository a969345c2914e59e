import { isAnswer, quietly } from '../request';

/** What was sent without an answer, and may still come. */
const unanswered = new Set<string>();

/**
 * Sends what sets a value, such as an address or a stock. It can be sent again and again, so nobody
 * guesses what became of a try: the next tap sends what the form holds then. Where an older try for
 * the same `record` has had no answer, it may have come after this one: this one is sent once more.
 */
export async function save<Answer>(record: string, send: () => Promise<Answer>): Promise<Answer> {
  const mayBeOvertaken = unanswered.has(record);
  try {
    const answer = await send();
    // The platform has it by now, and may not take the same twice.
    const isSettled = !mayBeOvertaken || (await quietly(send).then(() => true, isAnswer));
    if (isSettled) unanswered.delete(record);
    return answer;
  } catch (failure) {
    if (!isAnswer(failure)) unanswered.add(record);
    throw failure;
  }
}
