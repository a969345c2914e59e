/*
 * Shows the goods of one place in the restocking menu, with the chips, order and brands that
 * narrow them. The place and the part of the user's own list belong to the caller and change
 * through callbacks; order, brands and the open filter are state in here. `load` picks one of
 * three requests by the kind of place and brings the answers into the same page shape.
 * `SourceGoods` gets this loader together with a `query` list of the values that select the goods.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { requestCategoryResult } from '@/domain/goods/api';
import { toGoodsListItem } from '@/domain/goods/goodsListItem';
import type { FilterOption } from '@/domain/goods/types';
import { SortBar, type SortCode } from '@/domain/search/SortBar';
import type { Customer } from '@/domain/session/customer';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { serverNow } from '@/kernel/serverClock';
import { store } from '@/kernel/store';
import { useAfterPause } from '@/kernel/useAfterPause';
import {
  OWN_SOURCES,
  type OwnSource,
  PAGE_SIZE,
  requestCommonActivityItemList,
  requestCommonItemList,
  type SourceAnswer,
} from './api';
import { ChipRow } from './ChipRow';
import { chipsAt, codeOf, type Level, MY_LIST, type Place, placeAfter } from './levels';
import { BrandFilter, ChipFilter } from './SourceFilter';
import { SourceGoods, type SourcePage } from './SourceGoods';

export type SourceListProps = {
  levels: readonly Level[];
  place: Place;
  /**
   * Called with the same place and another chip, or with the place that follows at the end of the
   * goods.
   */
  onPlace: (place: Place) => void;
  /** Which part of the user's own list is shown. */
  ownSource: OwnSource;
  /**
   * Called instead of `onPlace` when a chip is chosen in the user's own list.
   */
  onOwnSource: (source: OwnSource) => void;
  operatorId: number | string;
  customer?: Customer;
};

/** The `key` resets order and brands for each place. */
export const SourceList = (props: SourceListProps) => (
  <PlaceGoods key={`${props.place.level} ${props.place.category}`} {...props} />
);

/**
 * 60 days in milliseconds: 5,184,000,000.
 */
const RECENTLY = 60 * 86_400_000;

function PlaceGoods({ levels, place, onPlace, ownSource, onOwnSource, ...shop }: SourceListProps) {
  const { operatorId, customer } = shop;
  const [sort, setSort] = useState<SortCode>('');
  // What the brand filter offers: the brands of the last answer that was asked for without chosen
  // brands.
  const [brands, setBrands] = useState<FilterOption[]>([]);
  const [chosenBrands, setChosenBrands] = useState<string[]>([]);
  // One value for both filters, so they can't be open together; undefined closes them.
  const [filter, setFilter] = useState<'chips' | 'brands'>();
  const afterTaps = useAfterPause(300);

  const code = codeOf(place);
  const isOwn = place.level === MY_LIST;
  // Without `categories` a level is a list. A level that isn't found counts as a list too, but a
  // category with an empty array does not.
  const isList = isOwn || !levels.find(({ id }) => id === place.level)?.categories;
  const chips = isOwn
    ? OWN_SOURCES.map(({ key, title }) => ({ id: key, name: title }))
    : chipsAt(levels, place);
  // Brands '12' and '7' give '12_7'. With no brand the text is empty, which `load` takes as "not
  // filtered".
  const brandIds = chosenBrands.join('_');
  const next = placeAfter(levels, place);

  // The `key` above holds only level and category, so a new chip keeps this component and its
  // state. The brands of the former chip must therefore be cleared by hand, while the order stays.
  const chooseChip = (id: string) => {
    setFilter(undefined);
    setChosenBrands([]);
    // In the own list the chips were made from `OWN_SOURCES`, so the id is one of its keys.
    if (isOwn) onOwnSource(id as OwnSource);
    else onPlace({ ...place, chip: id });
  };

  /** In another order the list begins with all brands again. */
  const chooseSort = (code: SortCode) => {
    // Choosing the present order again must not drop the chosen brands.
    if (code === sort) return;
    setSort(code);
    setChosenBrands([]);
  };

  async function load(pageNo: number): Promise<SourcePage> {
    if (!isList) {
      const args = { pageNo, pageSize: PAGE_SIZE, frontCategoryId: code, brandIds, sort };
      const answer = await requestCategoryResult({
        ...args,
        operatorId,
        authId: customer?.authId,
        customerId: customer?.buyerId,
        customerChannelId: customer?.customerChannelId,
      });
      // With brands chosen, the answer contains only these: the filter needs all.
      if (!brandIds) setBrands(answer.brands ?? []);
      return toPage(answer);
    }
    // Without a customer this is undefined, and spreading it below adds nothing.
    const buyer = customer && {
      userId: customer.buyerId,
      authId: customer.authId,
      channelId: customer.customerChannelId,
    };
    if (!isOwn) {
      // `buyer` is spread last, so for a customer his own channel replaces the operator's.
      const channelId = (await readOperatorInfo()).customerChannel;
      const query = { commonType: code, operatorId, channelId, pageNo, ...buyer };
      return toPage(await requestCommonActivityItemList(query));
    }
    const chosen = OWN_SOURCES.find(({ key }) => key === ownSource);
    // 'all' has no `source`, so it is asked for without a date. 'views' has source 3, which the
    // request drops, but its date still tells it apart from 'all'.
    const source = chosen && 'source' in chosen ? chosen.source : undefined;
    const createdAt = source ? serverNow() - RECENTLY : null;
    // The signed-in user; a customer's `userId` in `buyer` takes its place.
    const userId = store.get('user')?.id;
    return toPage(
      await requestCommonItemList({ userId, operatorId, source, createdAt, pageNo, ...buyer }),
    );
  }

  // A change of chip, own part, order, brands or operator shows in `query`. The chip row can be
  // unfolded only outside the own list and with more than two chips.
  return (
    <View style={styles.list}>
      {!isList && (
        <SortBar
          sort={sort}
          onSort={chooseSort}
          togglesMenu
          isMenuLight
          onOpenMenu={() => !['', 30].includes(sort) && chooseSort('')}
        >
          <Pressable
            accessibilityRole="button"
            aria-expanded={filter === 'brands'}
            style={styles.brand}
            onPress={() => afterTaps(() => setFilter('brands'))}
          >
            <Text style={[styles.brandText, chosenBrands.length > 0 && styles.chosen]}>品牌</Text>
            <Icon type="ic-zorva-filter" size={12} color="#86909C" />
          </Pressable>
        </SortBar>
      )}
      {chips.length > 0 && (
        <ChipRow
          chips={chips}
          chosen={isOwn ? ownSource : code}
          onChoose={chooseChip}
          isUnfolded={filter === 'chips'}
          onUnfold={!isOwn && chips.length > 2 ? () => setFilter('chips') : undefined}
        />
      )}
      <SourceGoods
        load={load}
        query={[code, isOwn && ownSource, sort, brandIds, operatorId]}
        onNext={next && (() => onPlace(next))}
        operatorId={operatorId}
        customer={customer}
      />
      {filter === 'chips' && (
        <ChipFilter
          chips={chips}
          chosen={code}
          onChoose={chooseChip}
          onClose={() => setFilter(undefined)}
        />
      )}
      {filter === 'brands' && (
        <BrandFilter
          brands={brands}
          chosen={chosenBrands}
          onConfirm={(keys) => {
            // New keys change `brandIds` and with it `query`. `brands` keeps its full list, so the
            // filter can offer the others again.
            setChosenBrands(keys);
            setFilter(undefined);
          }}
          onClose={() => setFilter(undefined)}
        />
      )}
    </View>
  );
}

/**
 * `shared` takes whatever stands beside `entities` in the answer, and each of the goods is
 * converted with it.
 */
function toPage({
  entities: { data, total },
  ...shared
}: Pick<SourceAnswer<Parameters<typeof toGoodsListItem>[0]>, 'entities' | 'displayVendorName'>) {
  return { data: data.map((element) => toGoodsListItem(element, shared)), total };
}

const styles = createStyle({
  list: { flex: 1 },
  brand: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
  },
  brandText: { fontSize: 14, color: '$ink' },
  chosen: { fontWeight: '600', color: '$primaryColor' },
});
