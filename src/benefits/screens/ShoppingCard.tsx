/*
 * Lists the user's gift cards under two tabs, usable and no longer usable, and binds a new card by
 * its code. The tab and a switch form the query of the list, and the summary behind the tab titles
 * depends on the same switch. Binding asks for a confirmation, sends the code and then flips the
 * switch, so that the titles and the list are loaded again together.
 */
import { useState } from 'react';
import { PagedList } from '@/components/list/PagedList';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { isConfirmed } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { getCardSummary } from '@/domain/promotion/couponApi';
import { ExchangeCodeInput } from '@/domain/promotion/ExchangeCodeInput';
import { nameWithCount } from '@/kernel/format';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { getCardList } from '../api';
import { CardItem } from '../components/CardItem';
import { NoCards } from '../components/NoCards';

/**
 * Asked before each binding, as a card can't be moved to another account afterwards.
 */
const QUESTION = '是否将当前礼品卡绑定到本账户，绑定到本账户将不能更改！只能使用本账户消费';

/** The gift cards that the user has bound. */
export default function ShoppingCard() {
  const [tab, setTab] = useState(0);
  // Chooses both what is requested and how the cards are drawn: the second tab asks for the
  // history and shows its cards as invalid.
  const history = tab === 1;
  /** Flips when a card was bound, so that the lists load anew: neither value means more than the other. */
  const [reloadSwitch, setReloadSwitch] = useState(false);
  // The second title adds two counts: 2 expired and 3 used cards give 5, and a missing count is
  // taken as 0. Until there is a summary the titles get undefined instead of a number.
  const { value: summary } = useRecord(getCardSummary, [reloadSwitch], {
    keepValue: true,
    reloadOnShow: true,
  });
  const paging = usePagedList({
    // The switch is part of the request as well as of the query, so its value is sent as
    // needReload.
    load: ({ pageNo }) => getCardList({ history, pageSize: 5, pageNo, needReload: reloadSwitch }),
    query: [history, reloadSwitch],
    reloadOnShow: true,
  });

  const { isBusy, run } = useBusy();
  const bind = async (exchange: () => Promise<unknown>) => {
    // Declining ends the binding quietly: nothing is sent, and the promise still resolves.
    if (!(await isSure())) return;
    await run(async () => {
      // When this fails, the message and the flip below are skipped, so a success is reported just
      // for a card that was bound.
      await exchange();
      toast.success('绑定成功！礼品卡已发放到您的账户中');
      // A flip is enough, because the hooks compare the value with the former one: false becomes
      // true after one card and false again after the next.
      setReloadSwitch(!reloadSwitch);
    });
  };

  return (
    <SafePage>
      <Header title="我的礼品卡" />
      <ExchangeCodeInput type="card" onExchange={bind} style={styles.code} />
      <UnderlineTabs
        tabs={[
          { title: nameWithCount('可使用', summary?.availableCount) },
          {
            title: nameWithCount(
              '不可使用',
              summary && (summary.expiredCount ?? 0) + (summary.usedCount ?? 0),
            ),
          },
        ]}
        page={tab}
        onChange={(_, index) => setTab(index)}
      />
      <PagedList
        paging={paging}
        idOf={({ id }) => id}
        empty={<NoCards />}
        renderItem={({ item }) => (
          <CardItem
            item={{ ...item, available: item.balance }}
            type={history ? 'invalid' : 'valid'}
            hasViewDetail
            wrapStyle={styles.card}
          />
        )}
      />
      <LoadingOverlay loading={isBusy} />
    </SafePage>
  );
}

/**
 * Resolves to the user's answer, which bind waits for before it shows the loading overlay.
 */
const isSure = () => isConfirmed(QUESTION, '', { activeOk: true });

const styles = createStyle({
  code: { marginTop: 10, marginBottom: 4, backgroundColor: '$white' },
  card: { marginTop: 12, marginHorizontal: 12 },
});
