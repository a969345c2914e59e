/*
 * Resolves the environment record once, before anything is drawn, and shares it through a React
 * context. `envPlugin` awaits the source and pairs the provider with that record; components below
 * it read the record with `useEnv` or get it as a prop from `injectEnv`.
 */
import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import type { EnvConfig } from './environment';
import type { Plugin } from './tumbler';

/**
 * Without a provider above, readers get this empty object, so every field is undefined there.
 */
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

export function injectEnv<P extends { env: EnvConfig }>(Inner: ComponentType<P>) {
  return function WithEnv(props: Omit<P, 'env'>) {
    // `env` stands after the spread, so the context's record wins over a prop of that name.
    return <Inner {...(props as P)} env={useEnv()} />;
  };
}
