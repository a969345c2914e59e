/*
 * Draws one message as a card with its title, a coloured type label, its text and the time it was
 * sent. It keeps no state: the parent decides whether the text is whole and gets the taps, one
 * callback for the card and one for its link. The unread dot follows the message as well, so it
 * goes away only when the parent passes a changed message.
 */
import { Pressable, Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { Badge } from '@/components/text/Badge';
import { createStyle } from '@/components/theme';
import type { Message } from '../messageApi';

type Props = {
  message: Message;
  /** Shows the whole text, even if it is long. */
  isWhole: boolean;
  /** Called by a tap on the card. */
  onOpen: () => void;
  /** Called by a tap on its link. */
  onFollow: () => void;
};

/**
 * Colours by `messageTypeId`. An id that isn't listed gets the fallback in `MessageCard`, so a new
 * type can be shown before it has a colour here.
 */
const COLOURS: Record<number, string> = { 1: '#56B962', 2: '#F5991D', 3: '#2F7DF2' };

/** A message of the message centre. */
export function MessageCard({ message, isWhole, onOpen, onFollow }: Props) {
  // The words in the label come from `messageType`, while its colour depends on `messageTypeId`.
  // The two are separate fields, and changing one doesn't affect the other.
  const { unread, messageTitle, messageType, messageContent, sendTime, redirectUrl } = message;
  // Used for both the border and the words of the label. Id 2 gives #F5991D; id 7 finds nothing
  // and gives #E65238.
  const color = COLOURS[message.messageTypeId] ?? '#E65238';
  // The link is a Pressable inside a pressable card. React Native gives a touch to the innermost
  // one, so a tap on the link calls `onFollow` and not `onOpen` as well; a parent that wants both
  // must do both in `onFollow`. Without a `redirectUrl` there is no link and `onFollow` can't be
  // called. For the text, `numberOfLines` undefined means no limit, otherwise it is cut after two
  // lines.
  return (
    <PressCard style={styles.card} onPress={onOpen}>
      <View style={styles.head}>
        {unread ? <Badge dot /> : null}
        <CardTitle role="button" name={messageTitle} style={styles.title}>
          <Text style={styles.titleText} numberOfLines={1}>
            {messageTitle}
          </Text>
        </CardTitle>
        <View style={[styles.type, { borderColor: color }]}>
          <Text style={[styles.typeText, { color }]} numberOfLines={1}>
            {messageType}
          </Text>
        </View>
      </View>
      <Text style={styles.text} numberOfLines={isWhole ? undefined : 2}>
        {messageContent}
      </Text>
      <View style={styles.foot}>
        <Text style={styles.time}>{sendTime}</Text>
        {redirectUrl ? (
          <Pressable
            accessibilityRole="link"
            hitSlop={12}
            style={styles.details}
            onPress={onFollow}
          >
            <Text style={styles.time}>查看详情</Text>
            <Icon type="item-right-go-arrow" size={12} color="#86909C" />
          </Pressable>
        ) : null}
      </View>
    </PressCard>
  );
}

/**
 * The foot has a fixed height, so cards with and without a link are equally tall there. The title
 * takes the remaining width with `flex: 1`, which keeps the type label at the right edge, and
 * `minWidth` gives short labels the same box.
 */
const styles = createStyle({
  card: {
    marginTop: 8,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 6, paddingTop: 12 },
  title: { flex: 1 },
  titleText: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
  type: {
    minWidth: 60,
    height: 20,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderRadius: 4,
  },
  typeText: { fontSize: 11, lineHeight: 15 },
  text: { marginTop: 8, fontSize: 13, lineHeight: 19, color: '$inkSoft' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    marginTop: 12,
    borderTopWidth: 0.5,
    borderTopColor: '$line',
  },
  time: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
  details: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
});
