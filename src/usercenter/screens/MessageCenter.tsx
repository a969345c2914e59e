/*
 * Shows the user's messages in a paged list under a row of type tabs, opens what a message links
 * to and marks messages as read. The chosen `typeId` is part of the list's query, so a tab changes
 * what is loaded. Reading is reported to the platform first and then copied into the loaded rows
 * by `markRead`. Marking all goes further and loads the list again, on the first tab.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { toast } from '@/components/overlay/toast';
import { Empty } from '@/components/page/Empty';
import { GradientView } from '@/components/page/GradientView';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { useWho } from '@/domain/session/who';
import { pictures } from '@/images';
import { store, useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { MessageCard } from '../components/MessageCard';
import { openMessage } from '../lib/openMessage';
import { useFirstAnswers } from '../lib/useFirstAnswers';
import { getMessageList, type Message, markAllRead, markSingleRead } from '../messageApi';

/** The platform's messages to the user, with a filter for their type. */
export default function MessageCenter() {
  const types = useCommonData((data) => data.messageTypeList) ?? [];
  // The types are above the messages, so these wait until the types have loaded.
  const asked = useRecord(() => store.reload('messageTypeList'), [], { reloadOnShow: true });
  // Either side is enough: the types' first load has ended or taken 2.5 seconds, or the store
  // already has types from before. The wait is the same for every user, so undefined is passed for
  // `whose`.
  const showsList = useFirstAnswers(undefined, [asked]) || types.length > 0;
  const isSalesman = useWho().role === 'salesman';
  /** Undefined, with which the page starts, shows all types. */
  const [typeId, setTypeId] = useState<number>();
  // `query` names what `load` depends on besides the page number, so that another type starts
  // another list.
  const paging = usePagedList({
    load: ({ pageNo }) => getMessageList(typeId, pageNo),
    query: [typeId],
  });

  // Sets `unread` to 0 in the rows that `isRead` picks and returns the others as they are. It
  // changes only the loaded rows; telling the platform is up to the caller.
  const markRead = (isRead: (message: Message) => boolean) =>
    paging.changeRows((row) => (isRead(row) ? { ...row, unread: 0 } : row));

  const { isBusy, run } = useBusy();
  const markAll = async () => {
    // If this rejects, nothing below runs and the rows keep their marks.
    const hadUnread = await markAllRead();
    // The messages may have been read on another phone, so all are marked here, too.
    markRead(() => true);
    if (!hadUnread) {
      toast.info('暂无未读消息');
      return;
    }
    toast.success('标记成功');
    // On the first tab `typeId` is undefined already, so setting it again would change nothing and
    // the list needs an explicit refresh. On another tab the change of `typeId` brings the new
    // list.
    if (typeId === undefined) paging.refresh();
    else setTypeId(undefined);
  };

  // The link opens before the report is sent, so a slow or failed report doesn't hold up the user.
  // A message that is already read sends no report.
  async function open({ messageId, unread, redirectUrl }: Message) {
    if (redirectUrl) openMessage(redirectUrl);
    if (!unread) return;
    // If the platform can't be told, the message stays unread.
    const isTold = await markSingleRead(messageId).then(
      () => true,
      () => false,
    );
    // Compares ids and not objects, since `markRead` replaces changed rows with copies.
    if (isTold) markRead((row) => row.messageId === messageId);
  }

  return (
    <SafePage>
      <Header
        title="消息"
        rightContent={
          <Pressable accessibilityRole="button" hitSlop={8} onPress={() => run(markAll)}>
            <Text style={styles.action}>全部标为已读</Text>
          </Pressable>
        }
      />
      {types.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          accessibilityRole="tablist"
          style={styles.types}
          contentContainerStyle={styles.row}
        >
          {types.map(({ messageTypeId, messageType, messageIcon }, at) => {
            // The first type stands for all messages: its own id serves only as the key, and the
            // filter becomes undefined. With the ids 5, 6 and 7 the tabs set undefined, 6 and 7.
            // This matches the initial state, so the first tab is chosen when the page opens.
            const id = at === 0 ? undefined : messageTypeId;
            const isChosen = id === typeId;
            return (
              <Pressable
                key={messageTypeId}
                accessibilityRole="tab"
                accessibilityLabel={messageType}
                aria-selected={isChosen}
                style={styles.type}
                onPress={() => setTypeId(id)}
              >
                <CachedImage source={{ uri: messageIcon }} style={styles.icon} />
                <GradientView
                  start={isChosen ? '#F55E4F' : 'transparent'}
                  end={isChosen ? '#F51E1D' : 'transparent'}
                  style={styles.pill}
                >
                  <Text style={[styles.name, isChosen && styles.chosen]}>{messageType}</Text>
                </GradientView>
              </Pressable>
            );
          })}
        </ScrollView>
      )}
      {showsList ? (
        <PagedList
          paging={paging}
          idOf={({ messageId }) => messageId}
          contentContainerStyle={styles.list}
          empty={<Empty imgOpt={NO_MESSAGES} emptyLabel="暂无消息记录" />}
          renderItem={({ item }) => (
            <MessageCard
              message={item}
              isWhole={isSalesman && item.messageTitle === '订单退款'}
              onOpen={() => open(item)}
              onFollow={() => item.redirectUrl && openMessage(item.redirectUrl)}
            />
          )}
        />
      ) : null}
      <LoadingOverlay loading={isBusy || !showsList} />
    </SafePage>
  );
}

const NO_MESSAGES = { img: pictures.message_empty, width: 150, height: 150 };

/**
 * `flexGrow: 0` keeps the row of types at the height of its content, as a ScrollView otherwise
 * grows into the free space. `chosen` has to follow `name` in the style array for its white to
 * win.
 */
const styles = createStyle({
  action: { fontSize: 13, color: '$inkSoft' },
  types: { flexGrow: 0, backgroundColor: '$white' },
  row: { paddingHorizontal: 12, paddingVertical: 10, columnGap: 12 },
  type: { minWidth: 72, alignItems: 'center', rowGap: 6 },
  icon: { width: 45, height: 45 },
  pill: { height: 22, paddingHorizontal: 10, justifyContent: 'center', borderRadius: 11 },
  name: { fontSize: 12, lineHeight: 16, color: '$ink' },
  chosen: { color: '$white' },
  list: { paddingBottom: 12 },
});
