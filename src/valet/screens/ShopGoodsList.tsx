/*
 * Shows a search of goods on behalf of one customer. The outer component settles who the customer
 * is and puts the search provider around the content, because the inner one reads the arguments
 * and rows of the search through that provider's hook. A submitted text or a new sort order
 * changes the arguments. The layout of the list is separate state and no part of the search.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { ActivityDescBanner } from '@/domain/search/ActivityDescBanner';
import { LayoutSwitch } from '@/domain/search/LayoutSwitch';
import { SearchProvider, useSearch } from '@/domain/search/SearchProvider';
import { type ProductType, SearchResultList } from '@/domain/search/SearchResultList';
import { SearchResults } from '@/domain/search/SearchResults';
import { SortBar } from '@/domain/search/SortBar';
import type { Customer } from '@/domain/session/customer';
import type { ScreenProps } from '@/kernel/routes';
import { ForCustomer } from '../components/ForCustomer';
import { ValetHeader } from '../components/ValetHeader';

type Params = ScreenProps<'ShopGoodsList'>['route']['params'];

/** A salesman searches the goods of one shop that he serves, by name or by bar code. */
export default function ShopGoodsList({ route: { params } }: ScreenProps<'ShopGoodsList'>) {
  return (
    <ForCustomer params={params}>
      {(customer) => (
        <SearchProvider asked={params} customer={customer}>
          <FoundGoods customer={customer} params={params} />
        </SearchProvider>
      )}
    </ForCustomer>
  );
}

/** Whether a text is a bar code: the shortest ones have eight digits. */
const isBarcode = (text: string) => /^\d{8,}$/.test(text);

function FoundGoods({ customer, params }: { customer: Customer; params: Params }) {
  // The bar code of the route is the starting text of the field. The activity's description
  // becomes a banner only together with an activity id or a makeup type.
  const { barcode, activityDesc, activityId, makeupType } = params;
  const { args, setArgs, rows } = useSearch();
  const [productType, setProductType] = useState<ProductType>('twoCol');
  // Both keys are set each time, so that the term of the last search does not stay in force beside
  // the new one. '12345678' is sent as a bar code, while '1234567', with seven digits, is a
  // keyword.
  const search = (text: string) =>
    setArgs(isBarcode(text) ? { keyword: '', barcode: text } : { keyword: text, barcode: '' });
  return (
    <SafePage>
      <ValetHeader customer={customer}>
        <SearchField
          label="搜索商品"
          placeholder="请输入商品名称"
          defaultValue={barcode}
          onSubmit={search}
          onClear={() => search('')}
          style={styles.field}
        />
      </ValetHeader>
      <SearchResults
        bars={
          rows.length > 0 && (
            <SortBar sort={args.sort} onSort={(sort) => setArgs({ sort })}>
              <LayoutSwitch productType={productType} onChange={setProductType} />
            </SortBar>
          )
        }
      >
        {activityDesc && (activityId || makeupType) ? (
          <ActivityDescBanner activityDesc={activityDesc} />
        ) : null}
        <View style={styles.gap} />
        <SearchResultList productType={productType} isAddCart />
      </SearchResults>
    </SafePage>
  );
}

const styles = createStyle({ field: { flex: 1 }, gap: { height: 12 } });
