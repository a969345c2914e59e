import type { ReactNode } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { openLayer } from './layers';

/** The key of a page; null is none: what only tells something stays, wherever its reader goes. */
export type PageKey = string | null | undefined;

export const isInSight = (page: PageKey) => !page || NavigationService.placeOf(page) === 'front';

type Options = {
  /** Asked to close it by the back key; without it the key does nothing. */
  onDismiss?: () => unknown;
  /** Called where the page has gone, or the whole app, and nobody can answer any more. */
  onGone?: () => unknown;
};

/**
 * Opens a dialog that belongs to a page, from code that is no component. It is out of sight while another
 * page lies over its own, as sheets are, and goes with that.
 */
export function openOver(page: PageKey, node: ReactNode, { onDismiss, onGone }: Options = {}) {
  const kind = () => (isInSight(page) ? 'modal' : 'hidden');
  const end = () => {
    stop();
    onGone?.();
  };
  const follow = () => {
    if (!page || NavigationService.placeOf(page) !== 'gone') return layer.update(kind(), node);
    layer.close();
    end();
  };
  const layer = openLayer(kind(), node, { onDismiss, onLost: end });
  const stop = NavigationService.follow(follow);
  // Whoever asks after a wait may find his page gone.
  follow();
  return {
    close() {
      stop();
      layer.close();
    },
  };
}
