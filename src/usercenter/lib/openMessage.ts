import { cellAction } from '@/domain/links/links';
import { NavigationService } from '@/kernel/navigation';
import { parseUrl, searchToParams } from '@/kernel/url';

/** Opens what a message leads to. The platform names two pages as its mini program calls them. */
export function openMessage(link: string): void {
  const params = searchToParams(parseUrl(link).search);
  if (link.includes('/pages/Pagerouting/search')) {
    const activityId = [params.activityId].flat().at(-1);
    NavigationService.push('Search', { activityId, activityDesc: 'desc' });
  } else if (link.includes('/pages/salesman-user-auth')) {
    const [authId] = Object.values(params).flat();
    if (authId) cellAction(authId);
  } else {
    NavigationService.navigate({ path: link });
  }
}
