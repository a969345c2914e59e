import { createContext, type ReactNode, useContext } from 'react';
import { request, START_TIME_LIMIT } from './request';
import type { Plugin } from './tumbler';

/** What the platform sets for this client from afar; the fields are ids of articles. */
export type AppConfig = {
  pointRuleArticleId?: number | string;
  presellArticle?: number | string;
  simpleArticle?: number | string;
  destroyAccountId?: number | string;
  [other: string]: unknown;
};

const AppConfigContext = createContext<AppConfig>({});

function AppConfigProvider({ value, children }: { value?: AppConfig; children?: ReactNode }) {
  return <AppConfigContext value={value ?? {}}>{children}</AppConfigContext>;
}

/** `beforeLoad` runs beside the load. */
export async function appConfigPlugin(beforeLoad?: () => unknown): Promise<Plugin> {
  beforeLoad?.();
  const value = await request<AppConfig>('/api/herd/app/config', {
    quiet: true,
    timeout: START_TIME_LIMIT,
  }).catch(() => undefined);
  return { component: AppConfigProvider, props: { value } };
}

export const useAppConfig = () => useContext(AppConfigContext);
