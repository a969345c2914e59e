/*
 * Shows a paged list of goods, puts them into the cart and places recommendations below single
 * rows. A card calls `add`, which either adds at once or opens the sheet for choosing a SKU; both
 * ways build their cart line with `lineOf`, so the price is the same. Interest in a card calls
 * `recommend`, whose result reaches `blocks` through `useLateRows`. At the end of the last page, a
 * pull or a press on the footer calls `onNext`.
 */
import { useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  Text,
  View,
} from 'react-native';
import { ListFooter } from '@/components/list/ListFooter';
import type { MomentumFlatListRef } from '@/components/list/MomentumFlatList';
import { PagedList } from '@/components/list/PagedList';
import { useLateRows } from '@/components/list/useLateRows';
import { usePagedList } from '@/components/list/usePagedList';
import { toast } from '@/components/overlay/toast';
import { Empty } from '@/components/page/Empty';
import { LoaderSourceGoods } from '@/components/skeleton/loaders';
import { createStyle } from '@/components/theme';
import { follow } from '@/domain/buying/adds';
import { addToCart, cartLineOf } from '@/domain/buying/addToCart';
import { CartButton } from '@/domain/buying/CartButton';
import { gatheredPieces } from '@/domain/buying/gatheredPieces';
import { SkuSelectModal } from '@/domain/buying/SkuSelectModal';
import { useSkuSheet } from '@/domain/buying/useSkuSheet';
import { GoodsListCard } from '@/domain/cards/GoodsListCard';
import { ProductRecommender, type RecommendationBlock } from '@/domain/cards/ProductRecommender';
import { recommendFor } from '@/domain/cards/recommendFor';
import type { GoodsListItem } from '@/domain/goods/goodsListItem';
import type { SkuEntry } from '@/domain/goods/types';
import type { Customer } from '@/domain/session/customer';
import { getsRecommendations, getWho } from '@/domain/session/who';
import { brand_no_data_icon } from './pictures';

export type SourcePage = { data: GoodsListItem[]; total?: number };

type Props = {
  load: (pageNo: number) => Promise<SourcePage>;
  /** The list starts again when one of these changes. */
  query: readonly unknown[];
  /** Opens the next list, from the end of this one; missing for the last list. */
  onNext?: () => void;
  operatorId: number | string;
  customer?: Customer;
};

/**
 * How far a finger must move up at the end of a list to open the next one: more than the finger moves in
 * a tap, but less than the distance after which Android's list takes over the touch.
 */
const PULL = 5;
const NO_TEXTS = { loading: '', more: '', failed: '' };
const TEXTS = { loading: '正在载入更多...', more: '上拉加载更多' };

/** Goods to restock, row by row. Below an item that the user opens or adds, it recommends others. */
export function SourceGoods({ load, query, onNext, operatorId, customer }: Props) {
  const paging = usePagedList({ load: ({ pageNo }) => load(pageNo), query });
  // Recommendations by the `itemId` of the row they stand below.
  const [blocks, setBlocks] = useState<Record<number, RecommendationBlock | undefined>>({});
  // Recommendations are removed when the list shows other goods, or another order.
  const [version, setVersion] = useState(paging.version);
  // Setting state while rendering makes React render again before it shows anything, so old
  // recommendations don't flash below new goods. `version` has to be stored here too, or the
  // condition would stay true and the renders would not end.
  if (version !== paging.version) {
    setVersion(paging.version);
    setBlocks({});
  }
  const sheet = useSkuSheet(customer);
  // The card's animation, kept while the sheet is open, because the quantity is known only when
  // the user confirms there.
  const flyFromSheet = useRef<(quantity: number) => void>(undefined);
  const list = useRef<MomentumFlatListRef<GoodsListItem>>(null);
  const late = useLateRows({
    list: () => list.current,
    content: blocks,
    indexOf: (goodsId: number) => paging.rows.findIndex(({ itemId }) => itemId === goodsId),
    // Builds on the last state, not on `blocks` of this render, as answers for two items may
    // arrive close together.
    place: (goodsId, block: RecommendationBlock) =>
      setBlocks((last) => ({ ...last, [goodsId]: block })),
  });
  // Until the last page is loaded there is no `onNext` to call, so pulling at the end of a page
  // doesn't leave the list.
  const pull = usePullOn(paging.ended ? onNext : undefined);

  async function recommend({ itemId }: GoodsListItem, kind: 'add' | 'detail') {
    // Asks for the user at the time of the tap. Salesmen and shops whose certification is under
    // review or refused cause no request.
    if (!getsRecommendations(getWho())) return;
    const block = await recommendFor(
      itemId,
      kind === 'add' ? 'CuratedCombos' : 'PlatformSelection',
    );
    if (block) late.add(itemId, block);
  }

  /** Restocking lists buy at the operator's `defaultPrice`, even for users who see another price. */
  const lineOf = (sku: Omit<SkuEntry, 'originalPrice'>, quantity: number) => {
    // The price is looked up in the loaded row by item and SKU id. With a `defaultPrice` of 12 and
    // a `sku.price` of 15 the line costs 12; a SKU that the row doesn't list keeps 15. A price of
    // 0 is kept as well, since `??` replaces just null and undefined.
    const row = paging.rows.find(({ itemId }) => itemId === sku.itemId);
    const listed = row?.skuList.find(({ skuInfo }) => skuInfo.id === sku.id)?.skuInfo;
    const price = listed?.areaSku?.defaultPrice ?? sku.price;
    // `price` and `operatorId` come after the spread so that they win over what `cartLineOf`
    // returns.
    return { ...cartLineOf(sku, quantity, row?.name), price, operatorId };
  };

  // `taps` undefined means that the user has to choose in the sheet. Otherwise the SKU at
  // `skuIndex` is added directly, and an index without a SKU is reported as sold out.
  async function add(item: GoodsListItem, taps: number | undefined, fly: (count: number) => void) {
    const sku = item.skuList[item.skuIndex]?.skuInfo;
    if (taps === undefined) {
      flyFromSheet.current = fly;
      sheet.open({ itemId: item.itemId, operatorId, attributeCount: sku?.attributes?.length });
    } else if (sku) {
      const isMultiple = item.supportOverlay === 1;
      // A copy carrying the operator and the overlay flag, for working out the quantity from the
      // taps; the cart line is still built from the plain `sku`.
      const listed = { ...sku, areaSku: { ...sku.areaSku, operatorId }, isMultiple };
      // Inside the callback `add` is the function handed over by `follow`, not the one around it,
      // and `addToCart` needs that one.
      await follow(item.name, customer, async (add) => {
        const quantity = await gatheredPieces(taps, listed, customer);
        await addToCart(lineOf(sku, quantity), customer, { add });
      });
    } else toast.fail('当前商品已售罄', 1);
  }

  const footer = paging.ended ? (
    <Pressable accessibilityRole="button" disabled={!onNext} onPress={onNext} style={styles.footer}>
      <Text style={styles.footerText}>{onNext ? '↑ 上拉 查看下一个分类' : '没有更多了哦～'}</Text>
    </Pressable>
  ) : (
    <ListFooter paging={paging} texts={paging.rows.length ? TEXTS : NO_TEXTS} style={styles.more} />
  );

  return (
    <View style={styles.fill} {...pull.touches}>
      <PagedList
        paging={paging}
        idOf={({ itemId }) => itemId}
        skeleton={<LoaderSourceGoods />}
        empty={<Empty imgOpt={NO_GOODS} emptyLabel="暂无商品" style={styles.empty} />}
        ListFooterComponent={footer}
        contentContainerStyle={styles.rows}
        {...pull.measures}
        ref={list}
        onScroll={(event) => {
          // This handler replaces the `onScroll` spread in from `pull.measures` above, so it must
          // pass the event on; otherwise the offset would stay at 0 and the end of a long list
          // would not be noticed.
          pull.measures.onScroll(event);
          late.look();
        }}
        extraData={blocks}
        renderItem={({ item }) => {
          const block = blocks[item.itemId];
          return (
            <View style={styles.row}>
              <GoodsListCard
                item={item}
                operatorId={operatorId}
                customer={customer}
                onAdd={add}
                onInterest={recommend}
              />
              {block && (
                <ProductRecommender
                  item={block}
                  listType="horizontal"
                  tileWidth={84}
                  customer={customer}
                  extraContent={(goods) => (
                    <CartButton goods={goods} customer={customer} pause={0} />
                  )}
                />
              )}
            </View>
          );
        }}
      />
      <SkuSelectModal
        {...sheet.props}
        source="add-cart"
        addCart={async ({ sku, quantity }) => {
          // The animation waits for `addToCart` and is left out when that gives a falsy result.
          if (await addToCart(lineOf(sku, quantity), customer)) flyFromSheet.current?.(quantity);
        }}
      />
    </View>
  );
}

/** Calls `onNext` when the end of a list is pulled up further. */
function usePullOn(onNext?: () => void) {
  // Refs, because scrolling and touches change these many times a second and nothing drawn depends
  // on them.
  const sizes = useRef({ offset: 0, view: 0, content: 0 });
  const startY = useRef<number>(undefined);
  const isAtEnd = () => {
    const { offset, view, content } = sizes.current;
    // Allows 10 points of slack for rounding: with a view of 600 and content of 1800, an offset of
    // 1190 is enough. A list shorter than its view is at its end from the start.
    return offset + view >= content - 10;
  };
  return {
    measures: {
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) => {
        sizes.current.view = nativeEvent.layout.height;
      },
      onContentSizeChange: (_: number, height: number) => {
        sizes.current.content = height;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        sizes.current.offset = nativeEvent.contentOffset.y;
      },
    },
    touches: {
      onTouchStart: (event: GestureResponderEvent) => {
        // Decided when the finger goes down, so the swipe that brings the user to the end doesn't
        // open the next list; that takes a new touch.
        startY.current = isAtEnd() ? heightOf(event) : undefined;
      },
      onTouchMove: (event: GestureResponderEvent) => {
        // `pageY` grows downwards, so moving up gives a positive distance: from 500, a move to 496
        // is ignored and one to 495 counts. Moving down gives a negative one.
        if (startY.current === undefined || startY.current - heightOf(event) < PULL) return;
        // Cleared before the call, so that further moves of the same touch don't call `onNext`
        // again.
        startY.current = undefined;
        onNext?.();
      },
    },
  };
}

/** In browsers only the single `touches` of an event have a position. */
const heightOf = ({ nativeEvent }: GestureResponderEvent) =>
  nativeEvent.touches[0]?.pageY ?? nativeEvent.pageY;

const NO_GOODS = { img: { uri: brand_no_data_icon }, width: 200, height: 178 };

const styles = createStyle({
  fill: { flex: 1 },
  rows: { paddingHorizontal: 8, paddingTop: 8 },
  row: { marginBottom: 8, rowGap: 8 },
  empty: { paddingTop: 80 },
  footer: { height: 60, alignItems: 'center', justifyContent: 'center' },
  footerText: { fontSize: 12, color: '$inkFaint' },
  more: { paddingTop: 16, fontSize: 12 },
});
