/*
 * Lists the payments and refunds of one gift card, five to a page. The card's id comes from the
 * route and is both the query and a part of the request, so another card loads another list. Each
 * record becomes a row with the order number, the signed amount, the time and the balance that was
 * left.
 */
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { formatDate, formatPrice } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { type GiftCardUsage, getCardUseRecord } from '../api';

/** What a gift card has paid, and what came back to it. */
export default function ShoppingCardRecord({ route }: ScreenProps<'ShoppingCardRecord'>) {
  // The route calls it id, the request benefitId; the records in the list have an id of their own,
  // which serves as their key.
  const { id: benefitId } = route.params;
  const paging = usePagedList({
    // Asks for one page of this card's records; the benefitId must stay in the query below, or a
    // change of card would keep the former list.
    load: ({ pageNo }) => getCardUseRecord({ benefitId, pageSize: 5, pageNo }),
    query: [benefitId],
  });
  return (
    <ListPage
      title="礼品卡使用记录"
      paging={paging}
      idOf={({ id }) => id}
      empty={
        <Empty
          imgOpt={{ imgEle: <Picture name="card/no-records" style={styles.picture} /> }}
          emptyLabel="暂无记录"
        />
      }
      renderItem={({ item }) => <CardUsageRow item={item} />}
    />
  );
}

/**
 * The type of a record that took money from the card. Any other type is shown as money that came
 * back.
 */
const TAKEN = 1;

function CardUsageRow({ item }: { item: GiftCardUsage }) {
  // A missing delta or remain is shown as an amount of 0 instead of being passed on as undefined.
  const { eventId, type, delta = 0, createdAt, remain = 0 } = item;
  // The sign is made from the type and not from delta: type 1 gives a minus, while type 2 or a
  // missing type gives a plus and the note (退还).
  const isBack = type !== TAKEN;
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text style={styles.order}>{`订单号 ${eventId}`}</Text>
        <Text style={styles.amount}>
          {`${isBack ? '+' : '-'}¥${formatPrice(delta)}`}
          {isBack ? <Text style={styles.back}>(退还)</Text> : null}
        </Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.note}>{formatDate(createdAt)}</Text>
        <Text style={styles.note}>{`余额 ¥${formatPrice(remain)}`}</Text>
      </View>
    </View>
  );
}

const styles = createStyle({
  picture: { width: 148, height: 148 },
  row: {
    height: 78,
    marginHorizontal: 20,
    justifyContent: 'center',
    rowGap: 6,
    borderBottomWidth: 1,
    borderBottomColor: '$colorBorder',
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  order: { flexShrink: 1, fontSize: 16, color: '$colorText' },
  amount: { fontSize: 18, color: '$primaryColor' },
  back: { fontSize: 12 },
  note: { fontSize: 12, color: '$lightGray' },
});
