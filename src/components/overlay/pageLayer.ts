import type { ReactNode } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { openLayer } from './layers';

/** The key of a page, or null for a dialog that belongs to none: it stays when the user changes pages. */
export type PageKey = string | null | undefined;

export const isInSight = (page: PageKey) => !page || NavigationService.placeOf(page) === 'front';

type Options = {
  /** Called by the back key, to close the dialog; without it the key does nothing. */
  onDismiss?: () => unknown;
  /** Called if the page, or the whole app, goes before an answer. */
  onGone?: () => unknown;
};

/**
 * Opens a dialog that belongs to a page, from code that is no component. While another page lies over
 * its own it is hidden, as sheets are, and it closes with its page.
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
  // The page may have gone if its code had to wait before it asked.
  follow();
  return {
    close() {
      stop();
      layer.close();
    },
  };
}
