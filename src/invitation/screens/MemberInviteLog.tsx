/*
 * Lists membership orders a page at a time. The pages come from getBuyerMemberBuyLog through
 * usePagedList, and ListPage draws a Membership card for each order. The order's status picks the
 * label and its colours, and decides whether the period of validity is shown.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { Picture } from '@/components/picture/Picture';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle, themes } from '@/components/theme';
import { formatDate, formatPrice } from '@/kernel/format';
import { getBuyerMemberBuyLog, type InvitedMembership } from '../api';

/** The memberships that shops have ordered through a salesman. */
export default function MemberInviteLog() {
  // The API's promise is returned as it is, so its answer must already have the shape that
  // usePagedList reads. With no hasMore given, the end of the list is left to the hook.
  const paging = usePagedList({
    load: ({ pageNo }) => getBuyerMemberBuyLog(pageNo),
    reloadOnShow: true,
  });
  return (
    <ListPage
      title="邀请记录"
      paging={paging}
      idOf={({ id }) => id}
      contentContainerStyle={styles.list}
      footerTexts={{ end: '没有更多啦!' }}
      empty={<EmptyInterface emptyText="邀请门店加入，享受会员权益" />}
      renderItem={({ item }) => <Membership {...item} />}
    />
  );
}

/**
 * Its type is also the type of the other states, so an entry needs a text and both colours.
 */
const DONE = { text: '已完成', color: '#00B42A', backgroundColor: '#E8FFEA' };
/**
 * Keyed by orderStatus. Membership also compares with 1 directly, so a change of that key must be
 * made there too.
 */
const STATES: Record<number, typeof DONE> = {
  0: { text: '待支付', color: '#FF7D00', backgroundColor: '#FFF7E8' },
  1: DONE,
  2: { text: '已关闭', color: '#86909C', backgroundColor: '#F2F3F5' },
};
const OTHER = { text: '已完成', color: themes.$ink, backgroundColor: '#F53F3F' };

function Membership(order: InvitedMembership) {
  // A missing status becomes -1, which has no key in STATES and isn't 1, so the card takes the
  // look of OTHER and leaves out the validity.
  const { orderId, orderStatus = -1 } = order;
  const state = STATES[orderStatus] ?? OTHER;
  // Cuts the two ends of the validity to the day; the order time below uses the default form of
  // formatDate.
  const day = (time: InvitedMembership['validDate']) => formatDate(time, 'day');
  // A missing card name becomes an empty text and a missing amount counts as 0, so the price never
  // reads "undefined".
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Picture name="membership_label" style={styles.icon} />
        <Text numberOfLines={2} style={styles.shop}>
          {order.authName}
        </Text>
        <Text style={[styles.state, state]}>{state.text}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.text}>{`订单号: ${orderId}`}</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="复制订单号"
          hitSlop={12}
          onPress={() => copyAndTell(String(orderId))}
        >
          <Icon type="copy-icon" size={14} color={themes.$inkFaint} />
        </Pressable>
        <Text
          style={styles.price}
        >{`${order.cardName ?? ''} ¥${formatPrice(order.paidAmount ?? 0)}`}</Text>
      </View>
      <Text style={styles.text}>{`下单时间: ${formatDate(order.orderCreatedDate)}`}</Text>
      {orderStatus === 1 ? (
        <Text style={styles.text}>
          {`有效期: ${day(order.validDate)} 至 ${day(order.expiredDate)}`}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The shop's name and the price take the width that is left in their lines, which keeps the state
 * label and the price at the right edge. The rowGap spaces the lines, so a card without the
 * validity line has no empty gap at its end.
 */
const styles = createStyle({
  list: { padding: 12 },
  card: {
    marginBottom: 12,
    padding: 12,
    rowGap: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  icon: { width: 20, height: 20 },
  shop: { flex: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  state: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 18,
  },
  text: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  price: { flex: 1, fontSize: 13, lineHeight: 18, textAlign: 'right', color: '$ink' },
});
