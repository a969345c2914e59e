import { NavigationContext } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { useOnShow } from './page';

/** Asks whether the caller's screen is the one in front: what follows a wait acts only there. */
export function useInFront(): () => boolean {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}

/** Whether the screen around the caller is in front: countdowns and carousels pause while it isn't. */
export function useIsShown(): boolean {
  const isInFront = useInFront();
  const [isShown, setShown] = useState(isInFront);
  useOnShow(() => {
    setShown(true);
    return () => setShown(false);
  });
  return isShown;
}
