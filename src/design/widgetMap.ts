import type { ComponentType } from 'react';
import type { ServiceResult } from './pageData';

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

/** By the key under which a page's nodes name them. */
export type WidgetMap = Record<string, Widget>;

export const designComponentsMap: WidgetMap = {
  'design/carousel': new Widget(() => import('./widgets/DesignCarousel')),
  'design/image': new Widget(() => import('./widgets/DesignImage')),
  'design/layout': new Widget(() => import('./widgets/DesignLayout')),
  'design/map': new Widget(() => import('./widgets/DesignMap')),
  'design/text': new Widget(() => import('./widgets/DesignText')),
  'design/lead': new Widget(() => import('./widgets/DesignLead')),
  'design/announcement': new Widget(() => import('./widgets/DesignAnnouncement')),
  'design/multi-coupon': new Widget(() => import('./widgets/DesignMultiCoupon')),
  'design/product': new Widget(() => import('./widgets/DesignProduct')),
  'design/category': new Widget(() => import('./widgets/DesignCategory'), true),
  'design/sections-popular': new Widget(() => import('./widgets/DesignSectionsPopular')),
  'design/water-sections': new Widget(() => import('./widgets/DesignWaterSections')),
  'design/product-category': new Widget(() => import('./widgets/DesignProductCategory')),
  'design/list-carousel': new Widget(() => import('./widgets/DesignListCarousel')),
  'design/article-center': new Widget(() => import('./widgets/DesignArticleCenter'), true),
  'design/ranking-list': new Widget(() => import('./widgets/DesignRankingList'), true),
};
