import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import type { Plugin } from '@/kernel/tumbler';

/** A designed page as the platform lists it. */
export type DesignPage = { path: string; [field: string]: unknown };
export type DesignShopPage = DesignPage & { getShopId: () => Promise<DesignOwner> };
export type DesignOwner = number | string;

/** What the page-design engine is set up with; subscriptions change it later. */
export type DesignConfig = {
  appType: 'mobile';
  componentsMap: Record<string, ComponentType>;
  layouts: Record<string, { partKey: string }[]>;
  gotoPage: (path: string, params?: object) => void;
  LoadingComponent: ComponentType;
  ErrorComponent?: ComponentType;
  onError: (error: Error) => void;
  shouldInitial?: boolean;
  /** The operator whose shop pages are loaded, and the industry they belong to. */
  owner?: DesignOwner;
  namespace?: DesignOwner;
  pages?: DesignPage[];
  shopPages?: DesignShopPage[];
};

const DesignContext = createContext<Partial<DesignConfig>>({});

function DesignProvider({ children, ...config }: DesignConfig & { children?: ReactNode }) {
  return <DesignContext value={config}>{children}</DesignContext>;
}

export const useDesign = () => useContext(DesignContext);

export async function designPlugin(
  config: DesignConfig,
  subscribes?: Plugin['subscribes'],
): Promise<Plugin> {
  return { component: DesignProvider, props: { pages: [], shopPages: [], ...config }, subscribes };
}

export const designComponentsMap: DesignConfig['componentsMap'] = {};

export const formatDesignShopPages = (pages: DesignPage[], owner: DesignOwner): DesignShopPage[] =>
  pages.map((page) => ({ ...page, getShopId: async () => owner }));
