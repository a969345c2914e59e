import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useOnShow } from '@/kernel/page';
import { quietly } from '@/kernel/request';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import { useSubmit } from '@/kernel/useSubmit';
import { type ContainerProps, DesignComponent } from './DesignComponent';
import { type DesignNode, type DesignPageData, NotDesigned } from './pageData';
import { type DesignStore, useDesign } from './plugin';
import type { WidgetMap } from './widgetMap';

export type DesignPageProps = ContainerProps & {
  /** "/" is the operator's home. */
  path: string;
  /** The query with its "?". */
  search?: string;
  /** Shows the draft. */
  preview?: boolean;
  /** This and everything else is handed on to the widgets. */
  height?: number;
  /** Called once the page shows, or an error in its place. */
  onShown?: () => unknown;
  [forWidgets: string]: unknown;
};

/**
 * Shows a page that the operator has laid out. Give it another key to load it again at once. One that
 * could not be shown is asked for again when the operator's pages are listed anew.
 */
export function DesignPage(props: DesignPageProps) {
  const { path, search = '', preview = false, height, onShown } = props;
  const design = useDesign();
  const { owner, pages, shopPages, componentsMap, LoadingComponent, ErrorComponent } = design;
  const [page, setPage] = useState(() =>
    preview ? undefined : withParts(design.getPageData(path, search)),
  );
  const [error, setError] = useState<Error>();
  const [area, setArea] = useState<number>();

  function load(isWanted: () => boolean) {
    prepare(design, { path, search, preview }).then(
      (loaded) => {
        if (!isWanted()) return;
        tellFailedWidgets(loaded, design.onError);
        setPage(loaded);
      },
      (failure: Error) => {
        if (!isWanted()) return;
        if (!(failure instanceof NotDesigned)) design.onError?.(failure, 'page');
        setError(failure);
      },
    );
  }

  const isShown = page !== undefined;
  useEffect(() => {
    if (isShown) return;
    // An error from before may only have come from the missing list of the operator's pages.
    if (owner) setError(undefined);
    let isWanted = true;
    load(() => isWanted);
    return () => {
      isWanted = false;
    };
  }, [isShown, pages, shopPages]);

  const renew = useSubmit(async () => {
    if (!page || preview || !isOld(page)) return;
    const newest = await quietly(() => prepare(design, { path, search, preview }));
    // An unchanged page is not drawn again.
    const shown = isAlike(newest, page) ? { ...page, loadedAt: newest.loadedAt } : newest;
    if (!hasFailed(newest)) setPage(shown);
  });
  useOnShow(renew);
  useOnAppReturn(renew);

  const hasEnded = isShown || error !== undefined;
  useEffect(() => {
    if (hasEnded) onShown?.();
  }, [hasEnded]);

  if (page) {
    const gotoPage = design.gotoPage ?? (() => {});
    return (
      <View style={styles.page} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout.height)}>
        {page.designData.map(({ key, root, map }) =>
          root ? (
            <DesignComponent
              key={key}
              id={root.id}
              isRoot
              compDataMap={map}
              serviceDataMap={page.serviceData}
              compProps={{ ...props, height: height ?? area, gotoPage }}
              componentsMap={componentsMap}
            />
          ) : null,
        )}
      </View>
    );
  }
  if (error && ErrorComponent) return <ErrorComponent error={error} />;
  return (
    <View style={styles.page}>
      {LoadingComponent ? <LoadingComponent /> : <Text style={styles.loading}>Loading</Text>}
    </View>
  );
}

/**
 * People leave the app open for days: a page older than this loads its goods and prices anew when it is shown.
 */
const FRESH_TIME = 60_000;
const isOld = ({ loadedAt = 0 }: DesignPageData) => Date.now() - loadedAt > FRESH_TIME;

const isAlike = (one: DesignPageData, other: DesignPageData) => {
  const [first, second] = [one, other].map(({ designData, serviceData }) =>
    JSON.stringify([designData, serviceData]),
  );
  return first === second;
};
const hasFailed = (page: DesignPageData) =>
  nodesOf(page).some(({ id }) => page.serviceData[id]?.__ERROR__);

/** A page without anything on it counts as none. */
const withParts = (page: DesignPageData | null | undefined) =>
  page?.designData.some(({ root }) => root) ? page : undefined;

type Asked = { path: string; search: string; preview: boolean };

/** Nearly every page begins with one of these: their code is loaded beside its data. */
const FIRST_WIDGETS = ['design/carousel', 'design/lead', 'design/product'];

/** Loads a page, and the code of what stands on it. */
async function prepare(design: DesignStore, { path, search, preview }: Asked) {
  for (const key of FIRST_WIDGETS) design.componentsMap[key]?.load().catch(() => {});
  const page = withParts(await design.refreshPageData(path, search, preview));
  if (!page) throw new NotDesigned(`${path} 未装修`);
  await loadWidgets(page, design.componentsMap);
  return page;
}

const nodesOf = ({ designData }: DesignPageData): DesignNode[] =>
  designData.flatMap(({ map }) => Object.values(map));

/** Loads the code of a page's widgets; one that is missing leaves its place empty. */
function loadWidgets(page: DesignPageData, widgets: WidgetMap) {
  const used = new Set<string>();
  for (const { type, path = '' } of nodesOf(page)) if (type !== 'container') used.add(path);
  return Promise.allSettled(
    [...used].map((path) => {
      const widget = Object.hasOwn(widgets, path) ? widgets[path] : undefined;
      if (!widget) console.warn(`not found component: ${path}!`);
      return widget?.load();
    }),
  );
}

/** Reports the widgets that the server has no data for: with one message for the whole page. */
function tellFailedWidgets(page: DesignPageData, onError: DesignStore['onError']) {
  const failed = nodesOf(page).flatMap(({ id, path }) => {
    const error = page.serviceData[id]?.__ERROR__;
    return error ? [{ path, error }] : [];
  });
  for (const { path, error } of failed)
    console.error(`${path} invoke service error`, error.message, error.stack);
  if (failed[0]) onError?.(failed[0].error, 'component');
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { textAlign: 'center' },
});
