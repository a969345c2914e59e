import { useRef } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { writeParam } from '@/kernel/param';
import { type Loaded, useRecord } from '@/kernel/useRecord';
import type { PartnerParam } from '../params';
import { loadApplication, pageOf } from './application';

/**
 * The user's application, for a page that shows only some of its states. In another state it opens the page
 * for that one. The application given by the route is shown first, and loaded anew at each later show.
 */
export function useApplication(
  page: 'PartnerRegist' | 'PartnerShare',
  given: PartnerParam | undefined,
): Loaded<PartnerParam> {
  const first = useRef(given);
  const application = useRecord(
    () => {
      const { current } = first;
      first.current = undefined;
      return current ?? loadApplication();
    },
    [],
    { reloadOnShow: true },
  );
  const { value } = application;
  const target = value ? pageOf(value, page) : page;
  useOnShow(() => {
    if (value && target !== page) NavigationService.replace(target, { param: writeParam(value) });
  }, [target]);
  return target === page ? application : { ...application, value: undefined, loading: true };
}
