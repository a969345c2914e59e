import { useEffectEvent } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { initNetWorkOfSupplier } from '@/kernel/requestSetup';

/**
 * `useOnShow` for what only suppliers see: their server answers by the time that the task runs.
 * Anybody else keeps his session and is led to the suppliers' login.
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
