import { type ReactNode, useEffect, useState } from 'react';
import { openLogin } from '@/kernel/openLogin';
import { store } from '@/kernel/store';
import { useInFront } from '@/kernel/useInFront';
import { ScreenCover } from './ScreenCover';

const isKnownGuest = () => store.isKnown('user') && !store.get('user')?.id;

/**
 * Sends guests to the login before a page opens. After a logout on the page, the code that logged out leads on.
 */
export function UserScreen({ children }: { children: ReactNode }) {
  const [isGuest] = useState(isKnownGuest);
  const isInFront = useInFront();
  useEffect(() => {
    // If the platform doesn't tell who is logged in, nobody is sent away.
    store.know('user').then(() => {
      if (isKnownGuest() && isInFront()) openLogin('replace', true);
    });
  }, []);
  return isGuest ? <ScreenCover /> : children;
}
