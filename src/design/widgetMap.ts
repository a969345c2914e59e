/*
 * Lists the widgets by their keys, each with a function that imports its module. Building the map
 * runs none of these functions; `load` of a `Widget` does so and keeps the promise for later
 * calls.
 */
import { Widget } from './widget';

/** By the key under which a page's nodes name them. */
export type WidgetMap = Record<string, Widget>;

/**
 * The second argument marks widgets that scroll by themselves, such as `DesignCategory` with its
 * two scroll views. Each module needs its component as the default export, because `load` takes it
 * from there.
 */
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
