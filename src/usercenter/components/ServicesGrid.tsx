/*
 * Chooses the tool cards for the user's role and fills them. A salesman gets his income and a
 * short tool card; everyone else gets the shop's tools and the further offers; a partner on
 * channel 1 gets two more cards. The tool cards load their own answers, again at each show, and
 * keep blank rows until the first ones are in. An entry whose condition fails becomes a falsy
 * value in the list, which `EntryCard` skips.
 */
import { visitMiniProgram } from '@/domain/links/miniProgram';
import { customerServiceChatUrl, useServiceData } from '@/domain/service/customerService';
import { getWXGroup, WX_GROUP_ENTRY } from '@/domain/service/wxGroup';
import { useWho, whoOf } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getIsMemberEnable, getWKJConfig } from '../api';
import { useFirstAnswers } from '../lib/useFirstAnswers';
import type { UserCenter } from '../lib/useUserCenter';
import { type Entries, EntryCard } from './EntryCard';
import { IncomeCard } from './IncomeCard';
import { MoreBusinessCard } from './MoreBusinessCard';

const AT_EACH_SHOW = { reloadOnShow: true };

/** The tools below the orders, for every role. */
export function ServicesGrid(centre: UserCenter) {
  const { settings } = centre;
  // The role is worked out from the user alone, without the shop, and so can differ from
  // `centre.role`. `String` lets the channel match whether it is stored as 1 or '1'.
  const isPartner = useCommonData(
    ({ user }) => whoOf(user, undefined).role === 'partner' && String(user?.channel) === '1',
  );
  const { shop } = useWho();
  const isSalesman = centre.role === 'salesman';
  const open = NavigationService.navigate;
  // `SalesmanToolsPanel` draws a `MoreBusinessCard` of its own, so the one here is left out for
  // salesmen. The marketing entry is hidden just for the two named shop states; any other state,
  // certified or not, lets it through if the setting is on.
  return (
    <>
      {isSalesman && <IncomeCard />}
      {isSalesman ? <SalesmanTools /> : <ShopTools {...centre} />}
      {!isSalesman && (
        <MoreBusinessCard
          offers={settings.moreBusiness}
          isKnown={centre.isKnown}
          entries={[
            settings.hasMarketing &&
              shop !== 'reviewing' &&
              shop !== 'refused' && {
                text: '融采汇',
                icon: 'transboundary_flux_icon',
                onPress: () => open('MarketingPlans'),
              },
          ]}
        />
      )}
      {isPartner && (
        <>
          <EntryCard
            title="我的推广"
            entries={[
              { text: '推广用户', icon: 'my_dynamic', onPress: () => open('Popularize') },
              { text: '订单追踪', icon: 'my_trace', onPress: () => open('OrderTrace') },
            ]}
          />
          <EntryCard
            title="团队管理"
            entries={[
              { text: '团队', icon: 'my_team', onPress: () => open('TeamList') },
              { text: '订单动态', icon: 'my_dynamic', onPress: () => open('OrderDynamic') },
            ]}
          />
        </>
      )}
    </>
  );
}

function SalesmanTools() {
  // False and null both leave out the entry for inviting members.
  const members = useRecord(getIsMemberEnable, [], AT_EACH_SHOW);
  // Without this the card would first be drawn short and then gain an entry under the user's
  // finger. Its entries, three at most, fit in the one row that is kept.
  const isKnown = useFirstAnswers(undefined, [members]);
  const complain = useComplaint();
  return (
    <EntryCard
      title="常用工具"
      rowsToCome={!isKnown && 1}
      entries={[
        !isWeb && {
          text: '邀请门店',
          icon: 'invite',
          onPress: () => NavigationService.navigate('InviteShop'),
        },
        members.value && {
          text: '邀请会员',
          icon: 'invite_member',
          onPress: () => NavigationService.navigate('InviteMember'),
        },
        complain,
      ]}
    />
  );
}

function ShopTools({ role, points, settings, showsGifts, hasInvitation, isKnown }: UserCenter) {
  const shop = useCommonData((data) => data.authUser);
  const shopId = shop?.shopId;
  const group = useRecord(() => getWXGroup(WX_GROUP_ENTRY.userCenter), [], AT_EACH_SHOW);
  // Without a shop id the loader returns undefined and sends no request. The id is also the
  // dependency, so another shop loads its own configuration.
  const prize = useRecord(
    () => (shopId ? getWKJConfig(shopId) : undefined),
    [shopId],
    AT_EACH_SHOW,
  );
  // The hook stands before `&&` on purpose: with `isKnown` first, it would be skipped while that
  // is false, and React requires the same hooks in each render. The card waits for both its own
  // two answers and the centre's settings.
  const isAllKnown = useFirstAnswers(shopId, [group, prize]) && isKnown;
  const complain = useComplaint();
  const isBuyer = role === 'shop';
  // Renamed because `shop` already holds the store's record here; this one is the state of the
  // shop, such as 'certified' or 'refused'.
  const { shop: state } = useWho();
  const isCertified = state === 'certified';
  const wxGroup = group.value?.result;
  // A missing or null configuration becomes an empty object, so the prize entry is left out. The
  // two defaults give `visitMiniProgram` a string even when a field is absent.
  const { isNeedRedeem, wxOriginalAppId = '', wxPath = '' } = prize.value ?? {};
  const open = NavigationService.navigate;

  // The order here is the order on the card, four to a row. `EntryCard` uses the text as key, so
  // two entries must not share one. Entries for certified shops are checked against `isCertified`
  // one by one, as their other conditions differ.
  const entries: Entries = [
    isBuyer &&
      isCertified && {
        text: '业务员/客服',
        icon: 'my_salesman',
        onPress: () => open('UserSalesMan'),
      },
    isBuyer && {
      text: '我的认证',
      icon: 'my_certification',
      state: state === 'refused' ? '未通过' : undefined,
      onPress: () => open('MyShop'),
    },
    points?.integralSwitch === 1 && {
      text: '积分兑换',
      icon: 'my_redemption',
      onPress: () => open('MyIntegral', { sourcePageType: 'userHub' }),
    },
    hasInvitation &&
      isCertified && {
        text: '邀请奖励',
        icon: 'invitied_goods',
        onPress: () => open('InviteReward'),
      },
    wxGroup && {
      text: '加入社群',
      icon: 'joinCommunity',
      onPress: () => open('weComPoster', { wxGroup }),
    },
    complain,
    settings.hasDisplayTasks &&
      isCertified && { text: '任务', icon: 'task_icon', onPress: () => open('MyTaskList') },
    isNeedRedeem && {
      text: '兑奖',
      icon: 'claim_a_prize',
      onPress: () => visitMiniProgram({ accountId: wxOriginalAppId, path: wxPath }),
    },
    showsGifts && { text: '礼品购送', icon: 'give_gifts_icon', onPress: () => open('GiftList') },
  ];
  // Two rows keep 2 × 60 = 120 free, the height of five to eight entries.
  return <EntryCard title="常用工具" entries={entries} rowsToCome={!isAllKnown && 2} />;
}

/**
 * Builds the complaint entry that both tool cards use. It calls hooks, so it must run at the top
 * of a component and not inside the list of entries.
 */
function useComplaint() {
  const service = useServiceData();
  const mobile = useCommonData(({ user }) => user?.mobile);
  return {
    text: '投诉建议',
    icon: 'complain',
    // The address is put together at the tap, from the mobile number and service data of the
    // latest render, so data that arrives late is still used.
    onPress: () =>
      NavigationService.navigate('CustomerService', {
        url: customerServiceChatUrl(mobile, service),
      }),
  } as const;
}
