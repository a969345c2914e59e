import { openLogin } from '@/kernel/openLogin';
import { useOnShow } from '@/kernel/page';
import { store, useCommonData } from '@/kernel/store';

/** Sends guests to the login, whether they followed a link or their login has run out. */
export function useLoginFirst(): void {
  const isGuest = useCommonData(({ user }) => store.isKnown('user') && !user?.id);
  useOnShow(() => {
    // The login replaces the page, which would open it again when the user goes back.
    if (isGuest) openLogin('replace', true);
  }, [isGuest]);
}
