import { id, needed, oneOf, record } from '@/kernel/param';

/** Only the id, as a link could give a false name: the platform tells that. */
const category = needed(record({ id: needed(id) }));

/** The page that opens after goods are created, instead of the tab with the goods. */
const afterwards = 'SupplierAreaManagerCover';

export const supplierParams = {
  SupplierGoodsDetail: { itemId: needed(id) },
  SupplierCategorySelection: { sourcePage: oneOf(afterwards) },
  SupplierGoodsCreatePage: {
    /** "edit" changes the goods `itemId`; else new ones are created in a category. */
    sourcePage: oneOf('edit', afterwards),
    categoryIds: record({ levelOne: category, levelTwo: category, levelThree: category }),
    itemId: id,
  },
  SupplierSetStock: { skuId: needed(id), itemId: id },
};

type SupplierParams = typeof supplierParams;
declare module '@/kernel/routes' {
  interface RouteParams extends SupplierParams {}
}
