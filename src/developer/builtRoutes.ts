/** The routes that have their screen; `src/app/screens.ts` fills it. */
export const builtRoutes = new Set<string>();
