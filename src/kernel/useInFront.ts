import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Asks whether the caller's screen is the one in front: what follows a wait acts only there. */
export function useInFront(): () => boolean {
  const navigation = useContext(NavigationContext);
  return () => navigation?.isFocused() ?? true;
}
