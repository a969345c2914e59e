import { type ReactNode, useEffect, useState } from 'react';
import { openLogin } from '@/kernel/openLogin';
import { store } from '@/kernel/store';
import { useInFront } from '@/kernel/useInFront';
import { ScreenCover } from './ScreenCover';

const isKnownGuest = () => store.isKnown('user') && !store.get('user')?.id;

/** Has guests log in before a page opens. Who logs out later on is led on by whatever does that. */
export function UserScreen({ children }: { children: ReactNode }) {
  const [isGuest] = useState(isKnownGuest);
  const isInFront = useInFront();
  useEffect(() => {
    // Where the platform does not tell who is there, nobody is sent away.
    store.know('user').then(() => {
      if (isKnownGuest() && isInFront()) openLogin('replace', true);
    });
  }, []);
  return isGuest ? <ScreenCover /> : children;
}
