import { type ComponentType, lazy, Suspense, useState } from 'react';
import { Header } from '@/components/Header';
import { LoadingOverlay } from '@/components/LoadingOverlay';
import { ReloadNotice } from '@/components/NoNetwork';
import { SafePage } from '@/components/SafePage';
import { withPage } from '@/kernel/page';
import type { ScreenLoader, Wrapping } from '@/kernel/routes';
import { Boundary } from './Boundary';
import { Placeholder } from './Placeholder';

// biome-ignore lint/suspicious/noExplicitAny: screens differ in their properties
type AnyScreen = ComponentType<any>;

/** The component that a route is registered with: it loads the screen when it is first shown. */
export function routeScreen(loader: ScreenLoader | undefined, wrapping: Wrapping): AnyScreen {
  const Screen: AnyScreen = loader
    ? (props) => <LazyScreen loader={loader} screenProps={props} />
    : Placeholder;
  return wrapping === 'page' ? withPage(Screen) : Screen;
}

const loaded = new Map<ScreenLoader, AnyScreen>();

function screenOf(loader: ScreenLoader): AnyScreen {
  const Screen = loaded.get(loader) ?? lazy(loader);
  loaded.set(loader, Screen);
  return Screen;
}

function LazyScreen({ loader, screenProps }: { loader: ScreenLoader; screenProps: object }) {
  const [Screen, setScreen] = useState(() => screenOf(loader));
  const loadAgain = () => {
    // A lazy component remembers its failure: only a new one asks for the code again.
    loaded.delete(loader);
    setScreen(() => screenOf(loader));
  };
  return (
    <Boundary onRetry={loadAgain} fallback={failure}>
      <Suspense fallback={<LoadingOverlay loading />}>
        <Screen {...screenProps} />
      </Suspense>
    </Boundary>
  );
}

const failure = (retry: () => void) => (
  <SafePage>
    <Header />
    <ReloadNotice title="页面加载失败" onReload={retry} />
  </SafePage>
);
