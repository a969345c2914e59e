import { NavigationService } from '@/kernel/navigation';
import { useInFront } from '@/kernel/useInFront';

/** Ends a page that was opened for a choice: its opener gets it, once. */
export function useHandOver() {
  const isInFront = useInFront();
  return (tell: () => void) => {
    if (!isInFront()) return;
    tell();
    NavigationService.pop();
  };
}
