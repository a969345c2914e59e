import { customerParams } from '@/domain/session/customer';
import { id, needed, text } from '@/kernel/param';

export const developerParams = {
  /** The feature whose screens are listed. */
  Developer: { feature: text },
  /** Opens one page of the kit at once. */
  DeveloperKit: { section: text, ...customerParams },
  ExampleRecord: { articleId: needed(id) },
};

type DeveloperParams = typeof developerParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DeveloperParams {}
}
