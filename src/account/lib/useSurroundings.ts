import { useEffect, useEffectEvent, useState } from 'react';
import { getPosition, locationService, openLocationSettings } from '@/device/position';
import { geocode, type Surroundings } from '@/domain/area/mapApi';
import { toMapLocation } from '@/domain/area/mapPosition';
import { openAppSettings } from '@/kernel/appInfo';
import { deviceEvents } from '@/kernel/events';
import { isAndroid } from '@/kernel/platform';
import { useReturnToApp } from '@/kernel/useReturnToApp';
import { useSubmit } from '@/kernel/useSubmit';
import { within } from '@/kernel/utils';

/** How long to wait for the phone's position, and for the map's answers. */
export const PATIENCE = 15_000;

/** The centre of the map until the phone's position is known. */
const START = '116.310003,39.991957';

/** Why the phone's position can't be found. */
type Obstacle = 'service' | 'permission';

/** The phone's position and the places around it, looked up anew when the location service is switched on. */
export function useSurroundings(hasPermission: boolean) {
  const [location, setLocation] = useState(START);
  const [isFound, setFound] = useState(false);
  const [surroundings, setSurroundings] = useState<Surroundings>();
  const [isLocating, setLocating] = useState(false);
  const [obstacle, setObstacle] = useState<Obstacle>();

  const locate = useSubmit(async () => {
    setLocating(true);
    const position = await within(PATIENCE, getPosition()).catch(() => undefined);
    setLocating(false);
    if (!position) return setObstacle('permission');
    if (!position.latitude || !position.longitude) return;
    const found = toMapLocation(position);
    setLocation(found);
    setFound(true);
    setSurroundings(await within(PATIENCE, geocode(found)).catch(() => undefined));
  });

  const start = useEffectEvent((isOn: boolean) => {
    if (!isOn) setObstacle('service');
    else if (hasPermission) locate();
    else setObstacle('permission');
  });
  const goOn = useEffectEvent(({ isEnabled }: { isEnabled?: boolean }) => {
    if (!isEnabled) return;
    setObstacle(undefined);
    locate();
  });
  useEffect(() => {
    if (!isAndroid) return;
    locationService?.registerAndroidReceiver();
    const subscription = deviceEvents.addListener('gpsStatusChanged', goOn);
    if (locationService) locationService.getGPSState(start);
    else start(true);
    return () => {
      locationService?.unRegisterAndroidReceiver();
      subscription.remove();
    };
  }, []);

  // Looks the position up again when the user comes back from the settings.
  const markAway = useReturnToApp(locate);
  function openSettings() {
    markAway(true);
    if (obstacle === 'service') openLocationSettings();
    else openAppSettings();
  }

  return {
    location,
    isFound,
    surroundings,
    isLocating,
    obstacle,
    openSettings,
    dismiss: () => setObstacle(undefined),
  };
}
