import { useEffect } from 'react';
import { deviceEvents } from '@/kernel/events';

const SAVED = 'account_record_saved';

/** An address or an invoice title has arrived. */
export const tellSaved = () => deviceEvents.emit(SAVED);

/** Who leaves a form while it is sent is back on its list before the platform has what he typed. */
export function useReloadWhenSaved(reload: () => unknown) {
  useEffect(() => {
    const listener = deviceEvents.addListener(SAVED, reload);
    return () => listener.remove();
  }, [reload]);
}
