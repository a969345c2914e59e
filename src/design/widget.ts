import type { ComponentType } from 'react';
import type { ServiceResult } from './api';

/** The properties of every widget; those given to its page come on top. */
export type WidgetProps<Settings = Record<string, unknown>, Data = unknown> = {
  /** What the operator has set. */
  designContext: Partial<Settings>;
  /** What the server found for it. */
  serviceDatas: ServiceResult & { _DATA_?: Data };
  gotoPage: (link: string) => void;
  path?: string;
  /** Of the area that the page fills. */
  height?: number;
};

/** A widget of designed pages. Its code is fetched for the first page that shows it. */
export class Widget {
  /** There once its code has come. */
  component?: ComponentType<WidgetProps>;
  private loading?: Promise<ComponentType<WidgetProps>>;

  constructor(
    private readonly fetch: () => Promise<unknown>,
    /** True for a widget that scrolls by itself: no other scroll view may lie around it. */
    readonly scrolls = false,
  ) {}

  load() {
    this.loading ??= this.fetch().then(
      (module) => {
        this.component = (module as { default: ComponentType<WidgetProps> }).default;
        return this.component;
      },
      (error) => {
        this.loading = undefined;
        throw error;
      },
    );
    return this.loading;
  }
}
