import { createContext, type ReactNode, useContext } from 'react';
import { settings } from './settings';
import type { Plugin } from './tumbler';
import { parseUrl } from './url';

type EnvironmentId = typeof settings.environment;
export type Environment = { id: EnvironmentId; name: string; default?: boolean };

export const environments: readonly Environment[] = [
  { id: 'development', name: '开发环境' },
  { id: 'test', name: '测试环境' },
  { id: 'staging', name: '预发环境' },
  { id: 'production', name: '生产环境', default: true },
];

export type EnvConfig = {
  evnID: EnvironmentId;
  /** The registrable domain of the platform's web hosts. */
  domain: string;
  /** Host name, without a port, of the buyer pages: links on it open in the app. */
  host: string;
  /** Base URLs of the buyer and the supplier server, without a trailing "/". */
  url: string;
  vendorUrl: string;
  /** What deep links begin with. */
  prefixes: string[];
  // Ids of articles
  registrationId: number;
  privacyId: number;
  destroyAccountId: number;
  pointRuleArticleId: number;
  simpleArticle: number;
  presellArticle: number;
};

// The servers are those of the deployment's settings, whatever the environment is called.
const configOf = (evnID: EnvironmentId): EnvConfig => ({
  evnID,
  domain: settings.domain,
  host: parseUrl(settings.buyerUrl).hostname,
  url: settings.buyerUrl,
  vendorUrl: settings.supplierUrl,
  prefixes: [settings.buyerUrl, `${settings.scheme}://`],
  registrationId: 28,
  privacyId: 29,
  destroyAccountId: 27,
  pointRuleArticleId: 29,
  simpleArticle: 58,
  presellArticle: 7,
});

export const envConfigsMap: Readonly<Record<EnvironmentId, EnvConfig>> = {
  development: configOf('development'),
  test: configOf('test'),
  staging: configOf('staging'),
  production: configOf('production'),
};

/** Calls back once with the environment that the settings name, else with the default one. */
export function EnvRegister(
  list: readonly Environment[],
  callback: (chosen: Environment) => void,
): void {
  const chosen =
    list.find(({ id }) => id === settings.environment) ?? list.find((entry) => entry.default);
  if (chosen) callback(chosen);
}

/** Id of the environment in force, once it is resolved. */
export let env: EnvironmentId | undefined;

let resolution: Promise<EnvConfig> | undefined;

/** The one environment record of this process. */
export function getEnvAsync(): Promise<EnvConfig> {
  resolution ??= new Promise((done) => {
    EnvRegister(environments, (chosen) => {
      env = chosen.id;
      done(envConfigsMap[chosen.id]);
    });
  });
  return resolution;
}

const EnvContext = createContext({} as EnvConfig);

function EnvProvider({ value, children }: { value: EnvConfig; children?: ReactNode }) {
  return <EnvContext value={value}>{children}</EnvContext>;
}

type Source = EnvConfig | (() => EnvConfig | Promise<EnvConfig>);

export async function envPlugin(source: Source): Promise<Plugin> {
  const value = await (typeof source === 'function' ? source() : source);
  return { component: EnvProvider, props: { value } };
}

/** Addresses of the servers and pages, and ids of articles. */
export const useEnv = () => useContext(EnvContext);
