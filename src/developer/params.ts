import { id, needed, text } from '@/kernel/param';

export const developerParams = {
  /** Opens one page of the kit at once. */
  DeveloperKit: { section: text },
  ExampleRecord: { articleId: needed(id) },
};

type DeveloperParams = typeof developerParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DeveloperParams {}
}
