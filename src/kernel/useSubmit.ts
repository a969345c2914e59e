import { useRef } from 'react';

/**
 * The handler of something that must not be sent twice: while `send` runs, further calls do nothing.
 * `onFailure` gets the reason if it rejects; most pages need none, as the request client has shown it.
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
