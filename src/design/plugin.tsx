/*
 * Sets up and keeps the store of designed pages. `designPlugin` gathers the page lists and the
 * shared parts, and hands them as props to `DesignProvider`. The provider holds the lists and a
 * cache of loaded pages in state, and offers them through a context that `useDesign` reads. When
 * another shop list comes in as a prop, the pages loaded for the former one are dropped, and
 * answers still on their way are refused.
 */
import { type ComponentType, createContext, type ReactNode, useContext, useState } from 'react';
import { getDesignPages } from '@/domain/area/shopPages';
import type { Plugin } from '@/kernel/tumbler';
import { type DesignOwner, getDesignData } from './api';
import {
  cacheKey,
  type DesignPageCache,
  type DesignPageData,
  type DesignPageInfo,
  findPageData,
  formatDesignData,
  formatDesignPages,
  formatDesignShopPages,
  getCommonPartsConfigFromLayouts,
  type Layouts,
  matchAndGetPageData,
  matchDesignPage,
  omitPageData,
  type PageLists,
} from './pageData';
import type { WidgetMap } from './widgetMap';

/** What the designed pages of an app have in common. Subscriptions change it later. */
export type DesignConfig = {
  /** The host whose site pages are listed. */
  host?: string;
  /** The operator whose shop pages are listed, and the industry they belong to. */
  owner?: DesignOwner;
  namespace?: DesignOwner;
  appType?: string;
  componentsMap?: WidgetMap;
  layouts?: Layouts;
  gotoPage?: (link: string, params?: object) => void;
  LoadingComponent?: ComponentType;
  ErrorComponent?: ComponentType<{ error?: Error }>;
  onError?: (error: { message?: string }, kind: 'page' | 'component') => void;
  /**
   * Used when not empty; otherwise the pages of `host` are listed, if there is one.
   */
  pages?: readonly DesignPageInfo[];
  /**
   * Used only without an `owner`.
   */
  shopPages?: readonly DesignPageInfo[];
  /**
   * Fills the cache at the first render; a later value is not taken over.
   */
  designPageData?: DesignPageCache;
  commonPartsData?: DesignPageData;
  pageShouldReRender?: () => boolean;
};

type StoreProps = Omit<DesignConfig, 'pages' | 'shopPages'> & Partial<PageLists>;

export type DesignStore = Omit<StoreProps, keyof PageLists> &
  PageLists & {
    designPageData: DesignPageCache;
    componentsMap: WidgetMap;
    /** What is known of a page; never loads. */
    getPageData: (path: string, search?: string) => DesignPageData | null | undefined;
    getPageInfo: (path: string) => DesignPageInfo | null | undefined;
    /** Loads a page and keeps it; a preview is not kept. Null: no page is designed for the path. */
    refreshPageData: (
      path: string,
      search?: string,
      preview?: boolean,
    ) => Promise<DesignPageData | null>;
    updatePageData: (
      path: string,
      search: string,
      data: DesignPageData,
      onDone?: () => void,
    ) => void;
    setPages: (pages: readonly DesignPageInfo[], onDone?: () => void) => void;
  };

const nothing = () => {};

const DesignContext = createContext<DesignStore>({
  appType: 'pc',
  pages: [],
  shopPages: [],
  designPageData: {},
  componentsMap: {},
  getPageData: () => null,
  getPageInfo: () => null,
  refreshPageData: async () => null,
  updatePageData: nothing,
  setPages: nothing,
  pageShouldReRender: () => false,
});

/**
 * One shared array, as a new `[]` at each render would look like another list to the comparison
 * below and render without end.
 */
const NO_PAGES: never[] = [];

/** Keeps the lists of designed pages, and what has been loaded of them. */
function DesignProvider({ children, ...config }: StoreProps & { children?: ReactNode }) {
  const { pages = NO_PAGES, shopPages = NO_PAGES, componentsMap = {} } = config;
  // `given` is what the props last held, `kept` what is in force. They differ after `setPages`,
  // which must not be undone by a render with the same props.
  const [given, setGiven] = useState({ pages, shopPages });
  const [kept, setKept] = useState({
    pages,
    shopPages,
    cache: config.designPageData ?? ({} as DesignPageCache),
  });

  // Setting state while rendering makes React render again before the children, so they don't see
  // the former pages under the new lists. `given` has to be set as well, or the comparison would
  // never settle.
  if (given.shopPages !== shopPages || given.pages !== pages) {
    setGiven({ pages, shopPages });
    setKept((now) => {
      // A new shop list clears what the former shop pages answer, also by pattern. If only the
      // site list changed, the entries of its former pages are cleared.
      const isNewShop = given.shopPages !== shopPages;
      const former = isNewShop
        ? { pages: [], shopPages: now.shopPages }
        : { pages: now.pages, shopPages: [] };
      return {
        pages: given.pages === pages ? now.pages : pages,
        shopPages,
        cache: omitPageData(now.cache, former),
      };
    });
  }

  const put = (path: string, search: string, data: DesignPageData | null) =>
    setKept((now) => {
      // `kept` is from the render in which the request began, `now` is the current state. The
      // lists are compared by identity, so an answer asked for before `setPages` is dropped, too.
      const key = cacheKey(path, search);
      // An answer for the pages of a former shop has its goods and prices.
      const isOutdated = now.pages !== kept.pages || now.shopPages !== kept.shopPages;
      if (isOutdated) return now;
      return { ...now, cache: { ...now.cache, [key]: data } };
    });

  // A new object at each render, so the readers of the context render again with the provider.
  const store: DesignStore = {
    ...config,
    componentsMap,
    pages: kept.pages,
    shopPages: kept.shopPages,
    designPageData: kept.cache,
    getPageData: (path, search = '') => findPageData(kept.cache, kept, path, search),
    getPageInfo: (path) => matchDesignPage(path, kept),
    async refreshPageData(path, search = '', preview = false) {
      const { host, appType, layouts, namespace } = config;
      const { pages, shopPages } = kept;
      const asked = { path, search, preview, host, appType, layouts, namespace, pages, shopPages };
      // If loading fails, the error goes to the caller and the cache stays as it was.
      const data = await matchAndGetPageData(asked);
      if (!preview) put(path, search, data);
      return data;
    },
    updatePageData(path, search, data, onDone) {
      put(path, search, data);
      // Runs once the change is queued, not drawn: the store at hand still holds the former data.
      onDone?.();
    },
    setPages(next, onDone) {
      setKept((now) => ({ ...now, pages: formatDesignPages(next) }));
      onDone?.();
    },
  };
  return <DesignContext value={store}>{children}</DesignContext>;
}

/** The store of the designed pages, with their configuration. */
export const useDesign = () => useContext(DesignContext);

/** Lists the pages that the configuration asks for, and puts their store around the app. */
export async function designPlugin(
  configuration?: DesignConfig | (() => DesignConfig | Promise<DesignConfig>),
  subscribes: Plugin['subscribes'] = {},
): Promise<Plugin> {
  const config =
    (typeof configuration === 'function' ? await configuration() : configuration) ?? {};
  const { host, owner, namespace, appType, layouts, pageShouldReRender = () => false } = config;

  // A host whose list can't be loaded counts as having no pages, so the plugin is still made.
  const listed = async (own: readonly DesignPageInfo[] | undefined) =>
    own?.length || !host ? (own ?? []) : getDesignPages({ host }).catch(() => []);
  const [sitePages, shopPages] = await Promise.all([
    listed(config.pages),
    owner
      ? getDesignPages({ owner, appType, namespace }).then(
          (pages) => formatDesignShopPages(pages, owner),
          () => [],
        )
      : (config.shopPages ?? []),
  ]);

  const shared = getCommonPartsConfigFromLayouts(layouts);
  const [first] = sitePages;
  // Parts of the scope "site" are shared by all pages, so the path of the first site page serves
  // to ask for them. Without such a page or part nothing is requested.
  const commonPartsData =
    config.commonPartsData ??
    (first && shared.length
      ? formatDesignData(await getDesignData({ host, path: first.path, parts: shared, appType }))
      : { designData: [], serviceData: {}, page: null });
  return {
    component: DesignProvider,
    props: {
      ...config,
      pageShouldReRender,
      commonPartsData,
      pages: formatDesignPages(sitePages),
      shopPages: formatDesignPages<DesignPageInfo>(shopPages),
    },
    subscribes,
  };
}
