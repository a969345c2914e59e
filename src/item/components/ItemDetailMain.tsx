import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { ToTopButton } from '@/components/button/ToTopButton';
import { useAside } from '@/components/page/Aside';
import { SkeletonBlock } from '@/components/skeleton/SkeletonBlock';
import { createStyle } from '@/components/theme';
import type { AddressArea } from '@/domain/area/area';
import type { SkuSheetSource } from '@/domain/buying/SkuSheetButtons';
import type { CommentPage } from '@/domain/goods/types';
import { usePriceText } from '@/domain/goods/usePriceText';
import { useWho } from '@/domain/session/who';
import { Refusal } from '@/kernel/request';
import type { ItemTab } from '../constants';
import { useItemDetail } from '../lib/itemContext';
import { useCombos } from '../lib/useCombos';
import { CommentSummary } from './CommentSummary';
import { DeliverToRow } from './DeliverToRow';
import { ItemBaseInfo, ProduceDateRow, useHasChips } from './ItemBaseInfo';
import { ItemCombos } from './ItemCombos';
import { ItemCouponRow } from './ItemCouponRow';
import { ItemDetailSection } from './ItemDetailSection';
import { ItemMediaGallery } from './ItemMediaGallery';
import { ItemPromotionRow } from './ItemPromotionRow';
import { ItemSpecRow } from './ItemSpecRow';
import { ItemTitle } from './ItemTitle';
import { PromotionExtraInfo } from './PromotionExtraInfo';
import { RecommendedItems } from './RecommendedItems';
import { Card } from './Section';
import { SinglePromotionBar } from './SinglePromotionBar';
import { VendorRow } from './VendorRow';

export type MainRef = { show: (tab: ItemTab, animated?: boolean) => void };

type Props = {
  ref: Ref<MainRef>;
  /** False while the comments are shown instead. */
  isShown: boolean;
  area: AddressArea | undefined;
  onChangeArea: (area: AddressArea) => void;
  comments: CommentPage | undefined;
  /** Price and stock are loading. */
  isLoading: boolean;
  /** Why the price couldn't be loaded. */
  failure: unknown;
  onReload: () => unknown;
  /** Called when a promotion has begun or ended. */
  onPromotionEnd: () => unknown;
  /** Opens the SKU sheet; `at` is the index of the value that was tapped. */
  onOpenSku: (source: SkuSheetSource, at?: number) => void;
  /** Opens the SKU sheet for those who may buy. Others are led to the login or certification. */
  onBuy: (source: SkuSheetSource) => void;
  onChangeTab: (tab: ItemTab) => void;
};

/** Scrolled this far, the page has a button that leads back to the top. */
const TOP = 200;
/** Within this time, whatever stands above the details should have loaded. */
const LEADING_MS = 1500;

/** Everything about the goods except the comments, in one column. */
export function ItemDetailMain({ ref, isShown, onChangeTab, ...props }: Props) {
  const window = useWindowDimensions();
  const { staticData, dynamicData, isFromVendor } = useItemDetail();
  const scroller = useRef<ScrollView>(null);
  const detailAt = useRef(Number.POSITIVE_INFINITY);
  const viewHeight = useRef(window.height);
  /** Until this time the page scrolls to the details again, if content that loads above moves them. */
  const leadsUntil = useRef(0);
  const [isFarDown, setFarDown] = useState(false);
  const aside = useAside();
  /** The details and recommendations load when the user scrolls near them. */
  const [isNearEnd, setNearEnd] = useState(false);

  useImperativeHandle(ref, () => ({
    show(tab, animated = true) {
      if (tab === 'detail') setNearEnd(true);
      leadsUntil.current = tab === 'detail' ? performance.now() + LEADING_MS : 0;
      const y = tab === 'detail' ? detailAt.current : 0;
      if (Number.isFinite(y)) scroller.current?.scrollTo({ y, animated });
    },
  }));

  function follow(y: number) {
    setFarDown(y >= TOP);
    aside.follow(y);
    const isInDetails = y > 0 && y >= detailAt.current - viewHeight.current + 93;
    onChangeTab(isInDetails ? 'detail' : 'item');
    if (y + 2 * viewHeight.current >= detailAt.current) setNearEnd(true);
  }

  const hasSku = Boolean(dynamicData.sku.areaSku);
  return (
    <View style={[styles.fill, !isShown && styles.away]}>
      <ScrollView
        ref={scroller}
        scrollEventThrottle={16}
        // What loads late above the screen doesn't move what is being read.
        maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
        onLayout={({ nativeEvent }) => {
          if (nativeEvent.layout.height) viewHeight.current = nativeEvent.layout.height;
        }}
        onTouchStart={() => {
          leadsUntil.current = 0;
        }}
        onScroll={({ nativeEvent }) => isShown && follow(nativeEvent.contentOffset.y)}
        contentContainerStyle={styles.content}
      >
        <ItemMediaGallery isShown={isShown} />
        {hasSku ? <Offer {...props} onChangeTab={onChangeTab} isNearEnd={isNearEnd} /> : null}
        {hasSku ? (
          <View
            key="detail"
            onLayout={({ nativeEvent }) => {
              const { y } = nativeEvent.layout;
              detailAt.current = y;
              if (performance.now() < leadsUntil.current)
                scroller.current?.scrollTo({ y, animated: false });
              if (y < 2 * viewHeight.current) setNearEnd(true);
            }}
          >
            {isNearEnd ? <ItemDetailSection itemId={staticData.itemInfo.itemId ?? 0} /> : null}
          </View>
        ) : props.isLoading ? (
          <Waiting />
        ) : (
          <Card style={styles.title}>
            <ItemTitle name={staticData.itemInfo.itemName} />
            <Text style={styles.failure}>
              {props.failure instanceof Refusal ? props.failure.message : '价格和库存加载失败'}
            </Text>
            <KitButton type="ghost" style={styles.reload} onPress={props.onReload}>
              重新加载
            </KitButton>
          </Card>
        )}
        {hasSku || props.isLoading || isFromVendor ? null : (
          // Goods that are not sold in this area may be sold in another.
          <Card>
            <DeliverToRow area={props.area} onChange={props.onChangeArea} />
          </Card>
        )}
      </ScrollView>
      {isFarDown ? (
        <ToTopButton
          isAside={aside.isAside}
          onPress={() => scroller.current?.scrollTo({ y: 0, animated: false })}
        />
      ) : null}
    </View>
  );
}

/** A grey outline in place of the price and what follows it. */
function Waiting() {
  const width = useWindowDimensions().width - 48;
  return (
    <View>
      <Card style={styles.title}>
        <SkeletonBlock
          width={width}
          height={96}
          shapes={[
            [0, 4, 120, 24, 4],
            [0, 44, width - 12, 16, 4],
            [0, 72, 90, 12, 4],
          ]}
        />
      </Card>
      <WaitingOptions />
    </View>
  );
}

/** A grey outline in place of the card with the options. */
const WaitingOptions = () => (
  <Card style={styles.title}>
    <SkeletonBlock
      width={useWindowDimensions().width - 48}
      height={120}
      shapes={[
        [0, 4, 240, 16, 4],
        [0, 52, 260, 16, 4],
        [0, 100, 200, 16, 4],
      ]}
    />
  </Card>
);

type OfferProps = Pick<
  Props,
  'area' | 'onChangeArea' | 'comments' | 'onPromotionEnd' | 'onOpenSku' | 'onBuy' | 'onChangeTab'
> & { isNearEnd: boolean };

/** The chosen SKU: its price, promotions and options. */
function Offer({ area, comments, isNearEnd, ...act }: OfferProps) {
  const { staticData, customer, isFromVendor } = useItemDetail();
  const { isNotShowPrice } = usePriceText();
  const isSalesman = useWho().role === 'salesman';
  const hasChips = useHasChips();
  const combos = useCombos();
  const groups = <ItemCombos combos={combos} onBuy={act.onBuy} />;
  const { height } = useWindowDimensions();
  return (
    <>
      <SinglePromotionBar onEnd={act.onPromotionEnd} />
      <ItemBaseInfo
        onPressChip={(at) => act.onOpenSku('origin', at)}
        onPromotionEnd={act.onPromotionEnd}
      />
      <ProduceDateRow />
      <PromotionExtraInfo />
      {combos.isSettled ? (
        <>
          {combos.isLate ? null : groups}
          <Card>
            {!isSalesman || customer ? <ItemCouponRow /> : null}
            <ItemPromotionRow />
            {hasChips ? null : <ItemSpecRow onPress={() => act.onOpenSku('origin')} />}
            {isFromVendor ? null : <DeliverToRow area={area} onChange={act.onChangeArea} />}
          </Card>
          {isFromVendor ? null : <VendorRow />}
          <CommentSummary comments={comments} onClick={() => act.onChangeTab('comment')} />
          {combos.isLate ? groups : null}
          {isNearEnd && !isSalesman && !customer && !isNotShowPrice && !isFromVendor ? (
            <RecommendedItems itemId={staticData.itemInfo.itemId ?? 0} />
          ) : null}
        </>
      ) : (
        // High enough to keep what follows out of sight.
        <View style={{ minHeight: height }}>
          <WaitingOptions />
        </View>
      )}
    </>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
  away: { display: 'none' },
  content: { paddingBottom: 16 },
  title: { padding: 12 },
  failure: { marginTop: 16, fontSize: 14, textAlign: 'center', color: '$gray' },
  reload: { alignSelf: 'center', width: 128, height: 36, marginVertical: 12, borderRadius: 18 },
});
