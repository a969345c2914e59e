import { customerParams } from '@/domain/session/customer';
import { id, needed, text } from '@/kernel/param';

export const developerParams = {
  /** The feature whose screens are listed. */
  Developer: { feature: text },
  /** The section of the kit that opens. */
  DeveloperKit: { section: text, ...customerParams },
  ExampleRecord: { articleId: needed(id) },
};

type DeveloperParams = typeof developerParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DeveloperParams {}
}
