import { useCommonData } from './store';

/** Settings that the platform sends to this client; the fields are ids of articles. */
export type AppConfig = {
  pointRuleArticleId?: number | string;
  presellArticle?: number | string;
  simpleArticle?: number | string;
  destroyAccountId?: number | string;
  [other: string]: unknown;
};

declare module './storeItems' {
  interface CommonItems {
    appConfig: AppConfig;
  }
}

const NOTHING: AppConfig = {};

/** An empty record until the platform has told it. */
export const useAppConfig = () => useCommonData((data) => data.appConfig) ?? NOTHING;
