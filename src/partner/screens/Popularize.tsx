/*
 * Lists the promoted users in pages of 20, below a line of counts and three tabs. The chosen tab
 * is the query of the list, so the two change together. The counts are a record of their own: they
 * are reloaded when the screen shows, on refresh, on a tab press, and along with a page of the
 * list if they failed before. A failure there does not keep the list from loading.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { createStyle, themes } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import { maskMobile } from '@/kernel/mobileNumber';
import { useRecord } from '@/kernel/useRecord';
import { getCountPartner, getListPartner, type PromotedUser, type PromotedUserType } from '../api';

/**
 * The keys go to getListPartner as they stand, and the first one is also the initial state below.
 */
const TABS: { key: PromotedUserType; title: string }[] = [
  { key: '1', title: '全部用户' },
  { key: '2', title: '普通用户' },
  { key: '3', title: '会员' },
];

/** The users whom the member has brought to the platform. */
export default function Popularize() {
  const [type, setType] = useState<PromotedUserType>('1');
  // An empty answer becomes an empty object, which counts as loaded. That keeps it apart from a
  // request that has brought nothing yet.
  const counts = useRecord(async () => (await getCountPartner()) ?? {}, [], { reloadOnShow: true });
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // Not awaited, so the page of users does not wait for the counts.
      if (counts.failure) counts.reload();
      return (await getListPartner(type, pageNo, 20)) ?? { data: [], total: 0 };
    },
    query: [type],
    reloadOnShow: true,
  });
  // Dashes stand in until there is a value. After that a missing number reads as 0: an answer with
  // allNum 12 and no newNum shows 12 users and 0 new ones today, while no answer at all shows a
  // dash for both.
  const { allNum, newNum } = counts.value ?? { allNum: '-', newNum: '-' };

  // Rows are told apart by phone number and joining time together, so two entries that agree in
  // both would get the same id.
  return (
    <ListPage
      title="会员用户"
      paging={paging}
      idOf={({ mobile, createdAt }) => `${mobile} ${createdAt}`}
      renderItem={({ item }) => <Promoted user={item} />}
      onRefresh={counts.reload}
    >
      <View style={styles.summary}>
        <Text style={styles.summaryText}>{`共成功推广${allNum ?? 0}位用户 `}</Text>
        <Text style={styles.summaryText}>|</Text>
        <Text style={styles.summaryText}>{` 今日新增 ${newNum ?? 0} 位`}</Text>
      </View>
      <UnderlineTabs
        tabs={TABS}
        page={type}
        tabBarBackgroundColor={themes.$white}
        tabBarActiveTextColor={themes.$primaryColor}
        tabStyle={styles.tab}
        goToPage={(_, { key }) => {
          // The new type reaches the list through its query. The counts do not depend on it and
          // have to be reloaded by hand; this happens even if the pressed tab was already chosen.
          setType(key);
          counts.reload();
        }}
      />
    </ListPage>
  );
}

function Promoted({ user }: { user: PromotedUser }) {
  const { avatar, nickname, authPartnerStatus, mobile, createdAt } = user;
  // Compared strictly with the number 0, which is falsy: a truth test would miss members, and a
  // missing status must not count as one.
  const isMember = authPartnerStatus === 0;
  const day = formatDate(createdAt, 'day');
  return (
    <View style={styles.row}>
      <AvatarImage src={avatar} width={60} height={60} style={styles.avatar} />
      <View style={styles.facts}>
        {nickname || isMember ? (
          <View style={styles.head}>
            {nickname ? (
              <Text numberOfLines={1} style={styles.name}>
                {nickname}
              </Text>
            ) : null}
            {isMember ? <Text style={styles.member}>已认证会员</Text> : null}
          </View>
        ) : null}
        <Text style={styles.joined}>{`${maskMobile(mobile)}手机用户于${day}加入`}</Text>
      </View>
    </View>
  );
}

/**
 * A long nickname gives way (flexShrink 1) while the member mark keeps its width. The head row is
 * not drawn when it would be empty, since facts would still put its gap of 6 below it.
 */
const styles = createStyle({
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    borderBottomWidth: 1,
    borderBottomColor: '$backgroundColorBase',
    backgroundColor: '$white',
  },
  summaryText: { fontSize: 14, color: '$gray' },
  tab: { height: 40, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: '$backgroundColorBase',
    backgroundColor: '$white',
  },
  avatar: { borderWidth: 1, borderColor: '$backgroundColorBase' },
  facts: { flex: 1, gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$textColor' },
  member: { flexShrink: 0, fontSize: 14, lineHeight: 20, color: '$brand_color' },
  joined: { fontSize: 12, lineHeight: 18, color: '$gray' },
});
