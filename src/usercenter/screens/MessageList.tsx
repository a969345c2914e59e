/*
 * Shows the user's messages one type at a time, with a tab for each type. The types come from the
 * store, or are loaded into it first, and reach the tabs through `RecordPage`. The chosen type's
 * id goes to `MessageItems`, which pages through the messages and draws each as a `MessageEntry`.
 * Tapping an entry with a link opens that link and leaves the unread mark as it is.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { Empty } from '@/components/page/Empty';
import { RecordPage } from '@/components/page/RecordPage';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { CachedImage } from '@/components/picture/CachedImage';
import { Badge } from '@/components/text/Badge';
import { createStyle } from '@/components/theme';
import { pictures } from '@/images';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getMessageList, type Message } from '../messageApi';

/** The user's messages, with a tab for each type. */
export default function MessageList({ route }: ScreenProps<'MessageList'>) {
  // The route gives only the initial value. Later changes come from the tabs.
  const [typeId, setTypeId] = useState(route.params.id);
  // Asks for the types only where the store has none, then reads the store again to get what the
  // reload put there. An empty list counts as a failure, so a loaded record has at least one type.
  const types = useRecord(async () => {
    if (!store.get('messageTypeList')?.length) await store.reload('messageTypeList');
    const found = store.get('messageTypeList');
    if (!found?.length) throw new Error('消息加载失败');
    return found;
  }, []);
  return (
    <RecordPage title="消息列表" record={types} scrolls={false}>
      {(list) => {
        // An id that no type has, or none at all, falls back to the first type: with the types 3
        // and 4 and a route id of 9, tab 3 is chosen.
        const chosen = list.find(({ messageTypeId }) => messageTypeId === typeId) ?? list[0];
        const id = chosen?.messageTypeId ?? 0;
        return (
          <>
            <UnderlineTabs
              tabs={list.map((type) => ({
                key: String(type.messageTypeId),
                title: type.messageType,
              }))}
              page={String(id)}
              onChange={({ key }) => setTypeId(Number(key))}
            />
            <MessageItems key={id} messageTypeId={id} />
          </>
        );
      }}
    </RecordPage>
  );
}

/**
 * The parent passes the type's id as `key` too, so another tab mounts a new list that starts at
 * its first page. That is why `usePagedList` gets no `query` here, and without the key the old
 * type's rows could stay.
 */
function MessageItems({ messageTypeId }: { messageTypeId: number }) {
  const paging = usePagedList({ load: ({ pageNo }) => getMessageList(messageTypeId, pageNo) });
  return (
    <PagedList
      paging={paging}
      idOf={({ messageId }) => messageId}
      contentContainerStyle={styles.list}
      empty={<Empty imgOpt={NO_MESSAGES} emptyLabel="暂无消息记录" hasLink />}
      renderItem={({ item }) => <MessageEntry {...item} />}
    />
  );
}

/**
 * `redirectUrl` decides whether the card can be pressed, counts as a link for screen readers and
 * has an arrow. A picture with a truthy `imageSize` goes above the text, and with 0 or none it
 * becomes a thumbnail beside it.
 */
function MessageEntry({
  sendTime,
  unread,
  messageTitle,
  messageContent,
  redirectUrl,
  imageUrl,
  imageSize,
}: Message) {
  return (
    <View>
      <Text style={styles.time}>{sendTime}</Text>
      <Pressable
        accessibilityRole={redirectUrl ? 'link' : undefined}
        accessibilityLabel={messageTitle}
        disabled={!redirectUrl}
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
        onPress={() => redirectUrl && NavigationService.navigate({ path: redirectUrl })}
      >
        <View style={styles.head}>
          {unread ? <Badge dot /> : null}
          <Text style={styles.title}>{messageTitle}</Text>
          {redirectUrl ? <Icon type="ic-zorva-right" size={14} color="#86909C" /> : null}
        </View>
        {imageUrl && imageSize ? <AutoHeightImage uri={imageUrl} margins={48} /> : null}
        <View style={styles.body}>
          <Text style={styles.text}>{messageContent}</Text>
          {imageUrl && !imageSize ? (
            <CachedImage source={{ uri: imageUrl }} style={styles.thumbnail} />
          ) : null}
        </View>
      </Pressable>
    </View>
  );
}

const NO_MESSAGES = { img: pictures.message_empty, width: 150, height: 150 };

/**
 * The large picture's `margins` of 48 is the sum of the horizontal paddings here: 12 on each side
 * of the list and 12 on each side of the card. A change to either padding has to change that
 * number, too.
 */
const styles = createStyle({
  list: { paddingHorizontal: 12, paddingBottom: 12 },
  time: { paddingVertical: 12, fontSize: 12, textAlign: 'center', color: '$inkFaint' },
  card: { padding: 12, rowGap: 8, borderRadius: 8, backgroundColor: '$white' },
  pressed: { opacity: 0.8 },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  title: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
  body: { flexDirection: 'row', columnGap: 12 },
  text: { flex: 1, fontSize: 13, lineHeight: 19, color: '$inkSoft' },
  thumbnail: { width: 60, height: 60, borderRadius: 4 },
});
