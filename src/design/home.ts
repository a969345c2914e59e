import { createContext } from 'react';

/** The frame that a designed page stands in: "/index" is the business home. */
export const HomeContext = createContext<{ path?: string } | undefined>(undefined);
export const HomeProvider = HomeContext.Provider;
