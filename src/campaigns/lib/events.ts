import { useEffect, useEffectEvent } from 'react';
import { deviceEvents } from '@/kernel/events';

/** The new description of the activity whose form is open. */
export const DESC_CONTENT_CHANGED = 'descContentChanged';
/** The operators that were chosen for it. */
export const AREA_SELECTED_LIST = 'area_selected_list';
export const CREATE_ACTIVITY_SUCCEED = 'create_activity_succeed';

/** Listens for as long as the screen is there, under other ones too. */
export function useDeviceEvent<Payload>(name: string, listener: (payload: Payload) => void) {
  const listen = useEffectEvent(listener);
  useEffect(() => {
    const subscription = deviceEvents.addListener(name, (payload: Payload) => listen(payload));
    return () => subscription.remove();
  }, [name]);
}
