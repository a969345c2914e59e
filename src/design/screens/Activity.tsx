/*
 * Shows the page that the `path` parameter names: an own page is drawn by `DesignPage`, another
 * address by a web view. The header takes its title and share content from the page data, as far
 * as there are any. Own pages wait behind `Busy` while there is no connection, but outside pages
 * don't. Beside this, an effect looks for the user and opens the login if there is none.
 */
import { useEffect, useEffectEvent } from 'react';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { WebPageView } from '@/components/web/WebPageView';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { useEnv } from '@/kernel/environment';
import { useNetInfo } from '@/kernel/netInfo';
import { openLogin } from '@/kernel/openLogin';
import { useOnShow } from '@/kernel/page';
import { AppLogo } from '@/kernel/pictureUrls';
import { isNative } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { store, useCommonData } from '@/kernel/store';
import { isOwnPage, parseUrl, searchToParams } from '@/kernel/url';
import { Busy } from '../Busy';
import { DesignPage } from '../DesignPage';
import { HomeProvider } from '../home';
import { useDesign } from '../plugin';
import { ShareButton } from '../ShareButton';

/**
 * One object for all renders, so that the provider's value doesn't change with each of them.
 */
const FRAME = { path: '/activity' };

/** A page that the operator has laid out, or an outside page to which he links. */
export default function Activity({ route }: ScreenProps<'Activity'>) {
  const { path = '/', _pre_ } = route.params;
  const { host } = useEnv();
  const { isConnected } = useNetInfo();
  const userId = useCommonData(({ user }) => user?.id);
  const isUserKnown = useCommonData(() => store.isKnown('user'));

  useOnShow(() => getIntegralAndToast(IntegralTaskCode.activityPage));

  // As an effect event it reads the current `path` without depending on it, so a new path alone
  // starts no further check.
  const sendToLogin = useEffectEvent(async (isWanted: () => boolean) => {
    // This one page can be seen without a login.
    if (path === settings.openPage) return;
    const user = await store.know('user');
    // If the platform doesn't tell who is logged in, nobody is sent to the login.
    if (user?.id || !store.isKnown('user') || !isWanted()) return;
    await openLogin();
  });
  // The cleanup turns off the flag of the older run. A check that is still waiting for the user
  // then opens no login after the screen has gone or the user has changed.
  useEffect(() => {
    let isWanted = true;
    sendToLogin(() => isWanted).catch(() => {});
    return () => {
      isWanted = false;
    };
  }, [userId, isUserKnown]);

  const { pathname, search } = parseUrl(path);
  const isOwn = isOwnPage(path, host);
  const { page } = useDesign().getPageData(pathname, search) ?? {};
  // The search part of `path` goes before the route's own `_pre_`. `String` makes the number 1 and
  // the text '1' count alike.
  const isPreview = String(searchToParams(search)._pre_ ?? _pre_) === '1';
  return (
    <SafePage>
      <Header
        title={(isOwn && (page?.title || page?.name)) || ' '}
        rightContent={
          isNative ? (
            <ShareButton
              content={{
                title: page?.name ?? '',
                url: isOwn ? `https://${host}/activity?path=${pathname}` : path,
                image: `${AppLogo}?x-oss-process=image/resize,w_80,h_80`,
                content: page?.description ?? '',
              }}
            />
          ) : undefined
        }
      />
      <HomeProvider value={FRAME}>
        {isOwn ? (
          isConnected ? (
            <DesignPage
              key={path}
              path={pathname}
              search={search}
              preview={isPreview}
              useFlatList={isNative}
            />
          ) : (
            <Busy />
          )
        ) : (
          <WebPageView title="网页" source={{ uri: path }} />
        )}
      </HomeProvider>
    </SafePage>
  );
}
