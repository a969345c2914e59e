/*
 * Puts the page together and holds the state its parts share: the marked tab, whether comments are
 * being read, and the SKU sheet. Header, sections and action bar report taps here, and this
 * component scrolls the main column, swaps in the comments or opens the sheet. Choices made in the
 * sheet come back through `addCart` and `buyNow`, which check the right to buy before they place
 * anything. The main column stays mounted while comments are read, so its ref keeps working.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { SkuSelectModal } from '@/domain/buying/SkuSelectModal';
import type { ChosenSku, SkuSheetSource } from '@/domain/buying/SkuSheetButtons';
import { useWho } from '@/domain/session/who';
import { useOnHide } from '@/kernel/page';
import type { ItemTab } from '../constants';
import { useItemDetail } from '../lib/itemContext';
import { addChosen, buyChosen, confirmEarly } from '../lib/order';
import { mayBuy, purchaseOf } from '../lib/purchase';
import type { useItem } from '../lib/useItem';
import { ItemActionBar } from './ItemActionBar';
import { ItemComments } from './ItemComments';
import { ItemDetailHeader } from './ItemDetailHeader';
import { ItemDetailMain, type MainRef } from './ItemDetailMain';
import { ItemDownloadBanner } from './ItemDownloadBanner';

type Props = { page: ReturnType<typeof useItem>; itemId: number; shareUserId?: number };

/**
 * `source` tells the sheet from where it was opened, and `at` is the index of the value that was
 * tapped, if there was one.
 */
type Sheet = { visible: boolean; source?: SkuSheetSource; at?: number };

/** The page of goods that are for sale, with its sections and the comments. */
export function ItemDetailBody({ page, itemId, shareUserId }: Props) {
  const detail = useItemDetail();
  const { staticData, dynamicData, customer, pricedFor, isFromVendor } = detail;
  const main = useRef<MainRef>(null);
  // This never becomes `comment`, since a change to that tab sets `isReading` instead. The header
  // can therefore return to a tab that belongs to the main column.
  const [tab, setTab] = useState<ItemTab>('item');
  const [isReading, setReading] = useState(false);

  // Sheets are drawn above all screens, so they are closed when the page is left.
  const modal = useModal();
  useOnHide(modal.hide);

  const who = useWho();
  // Worked out anew on each render, so the checks below use the current user, price data and
  // customer.
  const purchase = purchaseOf({ who, dynamicData, isServing: Boolean(customer) });
  const [sheet, setSheet] = useState<Sheet>({ visible: false });
  // Opens the sheet without asking `mayBuy`, so that a tap on an option works for everybody. That
  // is why the two actions of the sheet have to ask for themselves.
  const openSku = (source: SkuSheetSource, at?: number) => setSheet({ visible: true, source, at });
  // Keeps `source` and `at`, so the sheet's content doesn't change while it closes and `buyNow`
  // can show the same sheet again.
  const closeSku = () => setSheet((last) => ({ ...last, visible: false }));

  const buy = (source: SkuSheetSource) => {
    if (mayBuy(purchase, shareUserId)) openSku(source);
  };
  const [isAdding, setAdding] = useState(false);
  // The overlay covers the page from here until `addChosen` has settled, which keeps a second tap
  // from adding the goods twice.
  const addCart = async (chosen: ChosenSku) => {
    if (!mayBuy(purchase, shareUserId)) return;
    setAdding(true);
    await addChosen(detail, chosen);
    setAdding(false);
  };
  // `confirmEarly` decides which callback runs: the first places the order with the area now
  // chosen, the second brings the sheet back with its last source and index.
  const buyNow = (chosen: ChosenSku) => {
    if (!mayBuy(purchase, shareUserId)) return;
    confirmEarly(
      detail,
      () => buyChosen(detail, chosen, page.area),
      () => setSheet((last) => ({ ...last, visible: true })),
    );
  };

  // Doesn't mark the tab itself. The main column scrolls, and its scroll events report the section
  // in sight through `onChangeTab`.
  function changeTab(next: ItemTab) {
    if (next === 'comment') setReading(true);
    else main.current?.show(next);
  }
  // Goes back to the top of the goods without animation. The tab is set here as well, because a
  // column that is already at the top sends no scroll event to do it.
  function leaveComments() {
    setReading(false);
    setTab('item');
    main.current?.show('item', false);
  }

  return (
    <SafePage style={styles.page} bottomColor={themes.$white}>
      {isReading ? (
        <Header title="评价" onLeftClick={leaveComments} />
      ) : (
        <>
          <ItemDetailHeader activeTab={tab} handleChangeTab={changeTab} />
          <ItemDownloadBanner />
        </>
      )}
      <View style={styles.fill}>
        <ItemDetailMain
          ref={main}
          isShown={!isReading}
          area={page.area}
          onChangeArea={page.setArea}
          comments={page.comments}
          isLoading={page.isLoading}
          failure={page.failure}
          onReload={page.reload}
          onPromotionEnd={page.reloadSku}
          onOpenSku={openSku}
          onBuy={buy}
          onChangeTab={(next) => (next === 'comment' ? setReading(true) : setTab(next))}
        />
        {isReading ? <ItemComments itemId={itemId} onLeave={leaveComments} /> : null}
        {isFromVendor ? null : <ItemActionBar purchase={purchase} onBuy={buy} />}
        <LoadingOverlay loading={page.isCovered || isAdding} />
      </View>
      <SkuSelectModal
        visible={sheet.visible}
        onClose={closeSku}
        source={sheet.source}
        skuModalDefauSelectIdx={sheet.at}
        staticData={staticData}
        dynamicData={dynamicData}
        addCart={addCart}
        buyNow={buyNow}
        handleSkuOnchange={page.showSku}
        isFromVendor={isFromVendor}
        customer={pricedFor}
      />
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$search_bar_fill' },
  fill: { flex: 1 },
});
