/*
 * Gathers what the user centre needs for the current user and role: counts, points, the operator's
 * settings and which optional entries appear. The user and the newest version come from the store,
 * the rest from records that load through `own`. `useFirstAnswers` watches these records, and its
 * result tells the page when the entries are settled.
 */
import { getEventInformation } from '@/domain/goods/api';
import { getIntegralAccount } from '@/domain/promotion/integral';
import { readConfiguration } from '@/domain/service/configuration';
import { offersDisplayTasks } from '@/domain/service/displayTasks';
import { getAppReportPermissonPhones } from '@/domain/service/salesmen';
import { getOrderStatInfo } from '@/domain/service/userCounts';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { useWho } from '@/domain/session/who';
import { isNewerVersion } from '@/domain/update/version';
import { getAppVersionName } from '@/kernel/appInfo';
import { useOnShow } from '@/kernel/page';
import { quietly } from '@/kernel/request';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getEffectiveActivity, getLxHistoryActivity } from '../api';
import { useFirstAnswers } from './useFirstAnswers';

const AT_EACH_SHOW = { reloadOnShow: true };

/** The data of the user centre, loaded at each show. What fails to load keeps its former value. */
export function useUserCenter() {
  const userId = useCommonData(({ user }) => user?.id);
  const { role } = useWho();
  const newest = useCommonData(({ appUpdate }) => appUpdate?.version);
  const inputs = [userId, role];
  const isBuyer = role === 'shop';
  // Wraps a loader so that a guest gets undefined without a request. The wrapper closes over
  // `userId`, so `inputs` must contain it for a change of user to load again.
  const own =
    <Answer>(load: () => Promise<Answer>) =>
    () =>
      userId ? quietly(load) : undefined;

  // `?? {}` keeps an empty answer apart from undefined, which means that nothing has loaded.
  const counts = useRecord(
    own(async () => (await getOrderStatInfo()) ?? {}),
    inputs,
    AT_EACH_SHOW,
  );
  const points = useRecord(
    own(async () => (await getIntegralAccount()) ?? {}),
    inputs,
    AT_EACH_SHOW,
  );
  const settings = useRecord(own(loadSettings), inputs, AT_EACH_SHOW);
  const event = useRecord(own(getEventInformation), inputs, AT_EACH_SHOW);
  const hasReport = useRecord(own(getAppReportPermissonPhones), inputs, AT_EACH_SHOW);
  // Other roles than the shop get undefined without a request.
  const invites = useRecord(
    own(async () => (isBuyer ? loadInvitation() : undefined)),
    inputs,
    AT_EACH_SHOW,
  );

  // `counts` isn't among these, so slow counts don't hold up the entries.
  const isKnown = useFirstAnswers(userId, [points, settings, event, invites, hasReport]);

  useOnShow(() => {
    if (userId && isBuyer) store.reload('authUser');
    store.reload('appUpdate');
  }, [userId]);

  return {
    role,
    /** Undefined until they have loaded. */
    counts: counts.value,
    points: points.value,
    settings: settings.value ?? NOTHING_SET,
    showsGifts: Boolean(event.value?.extraMap?.showUserCenter),
    hasReport: Boolean(hasReport.value),
    hasInvitation: Boolean(invites.value),
    hasUpdate: isNewerVersion(newest, getAppVersionName()),
    /** Whether the settings that decide on the entries have loaded. */
    isKnown,
  };
}

export type UserCenter = ReturnType<typeof useUserCenter>;

/** `moreBusinessConfig`: 1 the sibling service's shop, 2 wine with one's own label, 3 both, 4 neither. */
const BOTH = 3;
/**
 * Stands in for the settings until a load succeeds, and for guests.
 */
const NOTHING_SET = {
  moreBusiness: BOTH,
  hasMarketing: false,
  hasDisplayTasks: false,
  /** Hidden until the settings tell that the operator allows it. */
  showsSales: false,
};

async function loadSettings() {
  const [{ sellerId = 0 }, values] = await Promise.all([
    readOperatorInfo(),
    readConfiguration({
      moreBusinessConfig: BOTH,
      rchPersonalCenterConfig: [] as number[],
      displayTaskOperatorId: [] as number[],
      hideSalesmanSalesDataOperatorIds: [] as number[],
    }),
  ]);
  // Without an operator `sellerId` is 0, which the list of hidden operators needn't contain.
  // `Boolean(sellerId)` keeps the sales hidden then.
  return {
    moreBusiness: values.moreBusinessConfig,
    hasMarketing: values.rchPersonalCenterConfig.includes(sellerId),
    hasDisplayTasks: offersDisplayTasks(values.displayTaskOperatorId, sellerId),
    showsSales: Boolean(sellerId) && !values.hideSalesmanSalesDataOperatorIds.includes(sellerId),
  };
}

async function loadInvitation() {
  const [current, earlier] = await Promise.all([getEffectiveActivity(), getLxHistoryActivity()]);
  // The current activity goes before the earlier one. With no current one and an earlier id of 7
  // the result is 7, which the hook turns into true.
  return current?.id ?? earlier?.id;
}
