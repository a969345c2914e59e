/** Makes a queue: each task begins once the one before it has ended, whatever came of that. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Answer>(task: () => Promise<Answer>): Promise<Answer> => {
    const turn = last.then(task);
    last = turn.catch(() => {});
    return turn;
  };
}
