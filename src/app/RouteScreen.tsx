import { type ComponentType, Suspense, useEffect, useState } from 'react';
import { Boundary } from '@/components/page/Boundary';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { ReloadNotice } from '@/components/page/NoNetwork';
import { SafePage } from '@/components/page/SafePage';
import { screensThat } from '@/kernel/access';
import { isComplete, readParams } from '@/kernel/param';
import { type ScreenLoader, supplierRoutes, tabSets, type Wrapping } from '@/kernel/routes';
import { params } from './params';
import { ScreenCover } from './ScreenCover';
import { SupplierScreen } from './SupplierScreen';
import { UserScreen } from './UserScreen';
import { withPage } from './withPage';

// biome-ignore lint/suspicious/noExplicitAny: screens differ in their properties
type AnyScreen = ComponentType<any>;
/** A screen that is drawn as a part of another one has no route. */
type AnyProps = { route?: { name: string; params?: object } };

/**
 * The component that a route is registered with: it loads the screen when it is first shown. A shipped
 * build has none for the developers' routes.
 */
export function routeScreen(loader: ScreenLoader | undefined, wrapping: Wrapping): AnyScreen {
  const Screen: AnyScreen = loader
    ? (props) => <LoadedScreen loader={loader} screenProps={props} />
    : UnknownPage;
  return wrapping === 'page' ? withPage(Screen) : Screen;
}

const loaded = new Map<ScreenLoader, AnyScreen>();

/** Fetches a screen's code; a screen that is sure to come can be fetched ahead. */
export async function loadScreen(loader: ScreenLoader): Promise<AnyScreen> {
  const Screen = (await loader())?.default ?? UnknownPage;
  loaded.set(loader, Screen);
  return Screen;
}

/**
 * React's own lazy components keep their cover up for 300 ms, however soon the code is there.
 * On a phone it always is.
 */
function LoadedScreen({ loader, screenProps }: { loader: ScreenLoader; screenProps: AnyProps }) {
  const [Screen, setScreen] = useState(() => loaded.get(loader));
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (Screen || hasFailed) return;
    loadScreen(loader).then(
      (found) => setScreen(() => found),
      (reason) => {
        console.error(reason);
        setFailed(true);
      },
    );
  }, [hasFailed]);

  if (hasFailed) return failure(() => setFailed(false));
  if (!Screen) return <ScreenCover />;
  return (
    <Boundary fallback={failure}>
      <Suspense fallback={<ScreenCover />}>
        <OpenedScreen Screen={Screen} {...screenProps} />
      </Suspense>
    </Boundary>
  );
}

/** Screens get their parameters as `params.ts` declares them, whatever a link brought. */
function OpenedScreen({ Screen, route, ...rest }: AnyProps & { Screen: AnyScreen }) {
  const readers = (route && params[route.name]) ?? {};
  const found = readParams(readers, route?.params);
  if (!route) return <Screen {...rest} />;
  if (!isComplete(readers, found)) return <UnknownPage />;
  const screen = <Screen {...rest} route={{ ...route, params: found }} />;
  if (screensThat.needLogin.includes(route.name)) return <UserScreen>{screen}</UserScreen>;
  if (!(route.name in supplierRoutes)) return screen;
  return <SupplierScreen isTab={route.name in tabSets.MainForSupplier}>{screen}</SupplierScreen>;
}

/** For a link in which a needed parameter is missing or garbled. */
const UnknownPage = () => (
  <SafePage>
    <Header />
    <NothingThere label="页面不存在" />
  </SafePage>
);

const failure = (retry: () => void) => (
  <SafePage>
    <Header />
    <ReloadNotice title="页面加载失败" onReload={retry} />
  </SafePage>
);
