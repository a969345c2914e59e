import { createContext } from 'react';

/** The home around a designed page: "/index" is the business home. */
export const HomeContext = createContext<{ path?: string } | undefined>(undefined);
export const HomeProvider = HomeContext.Provider;
