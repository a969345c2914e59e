import { showConfirmDialog } from '@/components/overlay/dialogs';
import { knowOperator } from '@/domain/area/position';
import { getArticle } from '@/domain/session/api';
import { STORAGE_PARTNER_PROTOCAL_AGREE } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { type RouteName, tabSets } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import { isOwnPage, parseUrl } from '@/kernel/url';
import { type LinkTarget, resolvePath } from './routeLinks';

/** Supplier tabs are no part of it: they are reached from inside their mode only. */
const modeOfTab = new Map<string, string>(
  (['Main', 'MainForBusiness', 'MainForSeller'] as const).flatMap((mode) =>
    Object.keys(tabSets[mode]).map((tab) => [tab, mode] as const),
  ),
);

/** Opens tabs inside their home mode, and paths on the screen that they name. */
export function supportPathRouter(host: string) {
  NavigationService.setNavIntercept((target, params) => {
    if (typeof target === 'string') {
      const mode = modeOfTab.get(target);
      if (mode) NavigationService.navigate(mode as RouteName, { screen: target, params });
      return mode !== undefined;
    }
    if (!target.path) return false;
    openPath(target.path, host);
    return true;
  });
}

function openPath(path: string, host: string) {
  if (!isOwnPage(path, host)) {
    openActivity({ path });
    return;
  }
  const { url } = parseUrl(path);
  const { name, params } = resolvePath(url);
  if (name !== 'Activity') {
    void openTarget({ name, params });
    return;
  }
  // A path that names no route is a designed page: it gets the text as it was given.
  const shown = params?.path === url ? { path } : params;
  if (params?.path === '/gd') void memberAgreementGate(shown);
  else openActivity(shown);
}

/** Each operator has goods of his own; a link that names none means the buyer's. */
export const lacksOperator = ({ name, params }: LinkTarget) =>
  name === 'ItemDetail' && !params?.operatorId;

export async function openTarget(target: LinkTarget) {
  const own = lacksOperator(target) ? { operatorId: await knowOperator() } : undefined;
  NavigationService.navigate(target.name as RouteName, { ...target.params, ...own }, 'link');
}

/**
 * Opens a designed page above others, which stay as they are. One that is in front already is not opened
 * again: a notice that launched the app arrives twice.
 */
function openActivity(params: { path?: string } | undefined) {
  const shown = NavigationService.getCurrentNav();
  const isInFront =
    shown?.name === 'Activity' && (shown.params as typeof params)?.path === params?.path;
  if (!isInFront) NavigationService.push('Activity', params);
}

const MEMBER_AGREEMENT = 87;

/** The partner page opens once its agreement has been accepted. */
async function memberAgreementGate(page: { path?: string } | undefined) {
  const open = () => openActivity(page);
  if ((await appStorage.get(STORAGE_PARTNER_PROTOCAL_AGREE)) === '1') return open();

  // The request client has shown the failure.
  const article = await getArticle(MEMBER_AGREEMENT).catch(() => undefined);
  if (!article) return;
  const { HtmlWebView } = await import('@/design/HtmlWebView');
  showConfirmDialog(
    '会员协议',
    <HtmlWebView
      containerStyle={{ width: 300, height: 300 }}
      source={{ html: article.content ?? '' }}
      formatHtml={agreementPage}
    />,
    async () => {
      await appStorage.set(STORAGE_PARTNER_PROTOCAL_AGREE, '1');
      open();
    },
    { okText: '同意协议', cancelText: '取消', activeOk: true },
  );
}

const agreementPage = (content: string) => `<!doctype html>
<html><head><meta charset="utf-8">
<meta name="viewport" content="width=100, initial-scale=1, maximum-scale=1, user-scalable=no">
</head><body><div style="width:240px;overflow:auto">${content}</div></body></html>`;
