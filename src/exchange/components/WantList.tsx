/*
 * Pages through the shops that want one listing and offers a call button for each. Loading the
 * first page also does two things for the board: it passes on the total and, when something is
 * new, reports the wants as seen. Both results travel through `onNews` as partial rows, so the
 * board can update its row without loading its own list again.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { SheetHead } from '@/components/overlay/SheetHead';
import { Badge } from '@/components/text/Badge';
import { createStyle, themes } from '@/components/theme';
import { call } from '@/domain/service/call';
import { formatDate } from '@/kernel/format';
import { type BoardRow, getWantList, recordWantStatus, type WantRecord } from '../api';
import { ContactLines } from './ContactLines';

type Props = {
  row: BoardRow;
  /** Tells the board what it doesn't know yet: the newest count, and that all shops were seen. */
  onNews: (news: Partial<BoardRow>) => unknown;
  onClose: () => unknown;
};

/** The shops that want the goods of an own listing. */
export function WantList({ row, onNews, onClose }: Props) {
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      const page = await getWantList(pageNo, row.id);
      // Later pages leave here, so the count and the seen report depend on the first page alone,
      // including when it is loaded again.
      if (pageNo > 1) return page;
      // Only a missing total falls back to the count of the row; a total of 0 is passed on as 0.
      onNews({ wantCount: page.total ?? row.wantCount });
      // Only after the page has loaded: before that, it would lose its marks for new shops.
      if (row.isUnread || page.data.some(isNew))
        recordWantStatus(row.id).then(
          () => onNews({ isUnread: false }),
          () => {},
        );
      // The report isn't awaited, so the list needn't wait for it. If it fails, the error is
      // swallowed and the board keeps its unread mark. The dots in this page stay either way,
      // because its records were loaded with their old status.
      return page;
    },
  });
  return (
    <>
      <SheetHead title={row.goodsName} onClose={onClose} />
      <Text style={styles.count}>{paging.answer?.total ?? row.wantCount}人想要该商品</Text>
      <View style={styles.list}>
        <PagedList
          paging={paging}
          idOf={({ id }) => id}
          renderItem={({ item }) => <Want {...item} />}
        />
      </View>
    </>
  );
}

/**
 * Asks for `status` alone because `Want` passes the rest of a record, from which the contact
 * fields and the time have been taken out.
 */
const isNew = ({ status }: Pick<WantRecord, 'status'>) => status === 0;

/**
 * The mark's column is rendered even without a dot, so that the names line up in rows with and
 * without one.
 */
const Want = ({ contactPerson, contactWay, updatedAt, ...want }: WantRecord) => (
  <View style={styles.row}>
    <View style={styles.mark}>{isNew(want) ? <Badge dot style={styles.dot} /> : null}</View>
    <View style={styles.text}>
      <ContactLines contactPerson={contactPerson} contactWay={contactWay} />
      <Text style={styles.time}>{formatDate(updatedAt)}</Text>
    </View>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`拨打${contactPerson ?? ''}的电话`}
      hitSlop={6}
      onPress={() => call(contactWay)}
      style={({ pressed }) => [styles.phone, pressed && styles.pressed]}
    >
      <Icon type="phone-icon" size={18} color={themes.$white} />
    </Pressable>
  </View>
);

const styles = createStyle({
  count: { paddingBottom: 8, fontSize: 13, textAlign: 'center', color: '$inkFaint' },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingRight: 16,
    borderTopWidth: 0.5,
    borderColor: '$line',
  },
  mark: { width: 20 },
  dot: { alignSelf: 'center' },
  text: { flex: 1 },
  time: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  phone: {
    width: 36,
    height: 36,
    marginLeft: 8,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$successColor',
  },
  pressed: { opacity: 0.6 },
});
