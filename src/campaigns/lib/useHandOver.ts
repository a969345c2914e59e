import { NavigationService } from '@/kernel/navigation';
import { useInFront } from '@/kernel/useInFront';

/** Closes a page that was opened for a choice, once `tell` has handed the choice over. */
export function useHandOver() {
  const isInFront = useInFront();
  return (tell: () => void) => {
    if (!isInFront()) return;
    tell();
    NavigationService.pop();
  };
}
