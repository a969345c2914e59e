import { id, needed, oneOf, record } from '@/kernel/param';

/** The platform tells its name: a link could give it that of another. */
const category = needed(record({ id: needed(id) }));

/** Where a new item leads to, in place of the goods tab. */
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
