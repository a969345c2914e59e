/** The files that screens come in; `src/app/screens.ts` names them. */
export const screenFiles: (() => Promise<{ default: object }>)[] = [];

/** The routes that have their screen. */
export async function findBuiltRoutes(): Promise<ReadonlySet<string>> {
  const files = await Promise.all(screenFiles.map((load) => load()));
  return new Set(files.flatMap((file) => Object.keys(file.default)));
}
