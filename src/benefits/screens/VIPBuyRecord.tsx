/*
 * Lists the user's membership orders, newly loaded whenever the page is shown. Each order becomes
 * a card with its state in a corner label, a number that can be copied, the price and how it was
 * bought. The state decides more than the label: the period of validity is shown for completed
 * orders alone.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyInterface } from '@/components/page/EmptyInterface';
import { Header } from '@/components/page/Header';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';
import type { MemberOrder } from '@/domain/promotion/membershipApi';
import { formatDate } from '@/kernel/format';
import { accDiv } from '@/kernel/utils';
import { getBuyRecord } from '../api';

/** The memberships that the user has ordered. */
export default function VIPBuyRecord() {
  // There is no query, as the list has no tabs or filters; coming back to the page is what loads
  // it again, for instance after an order was paid.
  const paging = usePagedList({
    load: ({ pageNo }) => getBuyRecord(pageNo),
    reloadOnShow: true,
  });
  return (
    <ListPage
      header={<Header title="购买记录" headerLeftIconColor="#333" />}
      paging={paging}
      idOf={({ orderId }) => orderId}
      contentContainerStyle={styles.list}
      empty={<EmptyInterface />}
      renderItem={({ item }) => <Order order={item} />}
    />
  );
}

/**
 * The orderStatus of a completed order, which is also the place of its label in the table below.
 */
const DONE = 1;
/**
 * The place in the table is the orderStatus: 0 is waiting for payment, 1 is completed. Putting an
 * entry in between would give the orders wrong labels.
 */
const STATES = [
  { text: '待支付', color: '#FF7D00', ground: '#FFF7E8' },
  { text: '已完成', color: '#00B42A', ground: '#E8FFEA' },
];
/**
 * Stands for each status that the table doesn't have.
 */
const CLOSED = { text: '已关闭', color: '#4E5969', ground: '#F7F8FA' };

function Order({ order }: { order: MemberOrder }) {
  const { orderId, orderStatus, buyMode, inviterId, inviterName, inviterMobile } = order;
  // Joins what is known of the inviter and drops the empty parts, so that no stray comma remains.
  // When nothing is known it is an empty string, and the brackets around it are left out below.
  const inviter = [inviterId, inviterName, inviterMobile].filter(Boolean).join('，');
  // A missing status becomes -1, which an array doesn't hold, so the order is shown as closed; a
  // status of 2 ends there too.
  const state = STATES[orderStatus ?? -1] ?? CLOSED;
  // Shortens both ends of the validity period to the day, whereas the time of the order is shown
  // in the default format.
  const day = (time: MemberOrder['validDate']) => formatDate(time, 'day');
  // The paid amount is divided by 100 for display, so 9900 is shown as ￥99 and a missing amount as
  // ￥0. A truthy buyMode means that the membership was bought by invitation.
  return (
    <View style={styles.card}>
      <View style={[styles.state, { backgroundColor: state.ground }]}>
        <Text style={[styles.stateText, { color: state.color }]}>{state.text}</Text>
      </View>
      <View style={styles.number}>
        <Text style={styles.text}>{`订单号：${orderId}`}</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="复制订单号"
          hitSlop={12}
          onPress={() => copyAndTell(String(orderId), '复制成功 !')}
        >
          <Icon type="copy-icon" size={14} color="#86909C" />
        </Pressable>
      </View>
      <Text style={styles.text}>{`下单时间：${formatDate(order.orderCreatedDate)}`}</Text>
      <Text
        style={styles.text}
      >{`${order.cardName}：￥${accDiv(order.paidAmount ?? 0, 100)}`}</Text>
      {orderStatus === DONE ? (
        <Text style={styles.text}>
          {`有效期：${day(order.validDate)} 至 ${day(order.expiredDate)}`}
        </Text>
      ) : null}
      <Text style={styles.text}>
        {`购买方式：${buyMode ? `${inviter && `（${inviter}）`}邀请购买` : '自主购买'}`}
      </Text>
    </View>
  );
}

/**
 * The state label is 56 wide at the card's edge and so reaches 44 into the content behind the
 * padding of 12. The paddingRight of 52 keeps the order number 8 clear of it.
 */
const styles = createStyle({
  list: { paddingTop: 10 },
  card: {
    marginHorizontal: 12,
    marginBottom: 10,
    padding: 12,
    borderRadius: 8,
    rowGap: 6,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  state: {
    position: 'absolute',
    top: 12,
    right: 0,
    width: 56,
    height: 21,
    borderTopLeftRadius: 11,
    borderBottomLeftRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  stateText: { fontSize: 12 },
  number: { flexDirection: 'row', alignItems: 'center', columnGap: 6, paddingRight: 52 },
  text: { fontSize: 14, lineHeight: 20, color: '$colorText' },
});
