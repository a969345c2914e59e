import { openPapers } from '@/domain/links/links';
import { NavigationService } from '@/kernel/navigation';
import { parseUrl, searchToParams } from '@/kernel/url';

/** Opens the page that a message links to. Two pages have the names that the mini program uses. */
export function openMessage(link: string): void {
  const { search } = parseUrl(link);
  if (link.includes('/pages/Pagerouting/search')) {
    const activityId = [searchToParams(search).activityId].flat().at(-1);
    NavigationService.push('Search', { activityId, activityDesc: 'desc' });
  } else if (link.includes('/pages/salesman-user-auth')) {
    openPapers(search);
  } else {
    NavigationService.navigate({ path: link });
  }
}
