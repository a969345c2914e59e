import { useEffectEvent } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { initNetWorkOfSupplier } from '@/kernel/requestSetup';

/**
 * `useOnShow` for suppliers' pages: before `task` runs, calls are switched to the suppliers' server.
 * Other users keep their session, and are led to the suppliers' login.
 */
export function useSupplierShow(task: () => unknown, inputs: readonly unknown[] = []) {
  const run = useEffectEvent(task);
  useOnShow(() => {
    let isShown = true;
    let end: unknown;
    initNetWorkOfSupplier().then((isSupplier) => {
      if (!isShown) return;
      if (isSupplier) end = run();
      else NavigationService.replace('SupplierLogin');
    });
    return () => {
      isShown = false;
      if (typeof end === 'function') end();
    };
  }, inputs);
}
