import { useRef } from 'react';

/**
 * The handler of something that must not be sent twice: while `send` runs, further calls do
 * nothing. `onFailure` is told what it rejected with; most pages need none, as the request client has
 * told it.
 */
export function useSubmit<Args extends unknown[]>(
  send: (...args: Args) => Promise<unknown>,
  onFailure: (reason: unknown) => unknown = () => {},
) {
  const isSending = useRef(false);
  return async (...args: Args) => {
    if (isSending.current) return;
    isSending.current = true;
    await send(...args)
      .catch(onFailure)
      .finally(() => {
        isSending.current = false;
      });
  };
}
