import { openLogin } from '@/kernel/openLogin';
import { useOnShow } from '@/kernel/page';
import { store, useCommonData } from '@/kernel/store';

/** Leads guests to the login: those who came by an address, and whose login has run out. */
export function useLoginFirst(): void {
  const isGuest = useCommonData(({ user }) => store.isKnown('user') && !user?.id);
  useOnShow(() => {
    // Left below, the page would open the login again for whoever comes back from there.
    if (isGuest) openLogin('replace', true);
  }, [isGuest]);
}
