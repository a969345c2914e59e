/*
 * Lists the withdrawals of the current user under a row of state tabs. The chosen tab's key is
 * kept as the status, which goes into both the request and the query of the paged list, so a tap
 * on a tab asks for other records. Each record is then drawn as a card that turns its numeric
 * status back into words with the same list of states that feeds the tabs.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { themes } from '@/components/theme';
import { formatDate, formatPrice } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { getDataByState, type WithdrawalRecord } from '../api';
import { FactCard, factStyles } from '../components/FactCard';
import { sharerType, WITHDRAWAL_STATES, type WithdrawalStatus } from '../constants';

/** The user's withdrawals, with their state. */
export default function WithdrawalTrace({ route }: ScreenProps<'WithdrawalTrace'>) {
  // Starts blank, so the first page is asked for with an empty status until a tab is chosen.
  const [status, setStatus] = useState<WithdrawalStatus | ''>('');
  const paging = usePagedList({
    load: ({ pageNo }) =>
      getDataByState({ ...sharerType(route.params), status, pageNo, pageSize: 20 }),
    query: [status],
    reloadOnShow: true,
  });
  return (
    <ListPage
      title="提现记录"
      paging={paging}
      // Withdrawals have no id, but no two of the same amount are made in one second.
      idOf={({ createdAt, drawcash }) => `${createdAt} ${drawcash}`}
      renderItem={({ item }) => <Withdrawal {...item} />}
    >
      <UnderlineTabs
        tabs={WITHDRAWAL_STATES}
        page={status}
        tabBarBackgroundColor={themes.$white}
        onChange={({ key }) => setStatus(key)}
      />
    </ListPage>
  );
}

function Withdrawal({ bankCard, bankType, drawcash, ...record }: WithdrawalRecord) {
  // Keys are text and the record's status is a number, so "1" matches 1 only after Number(). The
  // check for a blank key has to come first: Number('') is 0, and a blank key would otherwise give
  // its title to a record with status 0. A status without a match leaves the line with its label
  // alone.
  const state = WITHDRAWAL_STATES.find(({ key }) => key && Number(key) === record.status);
  return (
    <FactCard title={`提现卡号：${[bankCard, bankType].filter(Boolean).join(' ')}`}>
      <Text style={factStyles.fact}>
        提现金额：<Text style={factStyles.money}>{`${formatPrice(drawcash)} 元`}</Text>
      </Text>
      <Text style={factStyles.fact}>{`状态：${state?.title ?? ''}`}</Text>
      <Text style={factStyles.fact}>{`申请时间：${formatDate(record.createdAt)}`}</Text>
      <Text style={factStyles.fact}>{`到账时间：${formatDate(record.approveAt)}`}</Text>
    </FactCard>
  );
}
