import { useState } from 'react';
import { Pressable } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Badge } from '@/components/text/Badge';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { quietly } from '@/kernel/request';
import { useCommonData } from '@/kernel/store';
import { getOrderStatInfo } from './userCounts';

type Props = {
  type?: string;
  size?: number;
  color?: string;
  /** Loads the number of unread messages; by default it comes with the user's other counts. */
  count?: () => Promise<number | undefined>;
  /** Puts off loading the number, while more urgent calls are on their way. */
  isWaiting?: boolean;
};

const countWithAll = async () => (await quietly(getOrderStatInfo))?.unreadNum;

/** The icon for messages, with the number of unread ones; loaded each time the page shows. */
export function MessageIcon({
  type = 'user-center-msg',
  size = 22,
  color = '#000',
  count: ask = countWithAll,
  isWaiting = false,
}: Props) {
  const userId = useCommonData(({ user }) => user?.id);
  const [unread, setUnread] = useState<{ userId?: number; count: number }>();
  useOnShow(() => {
    let isShown = true;
    if (userId && !isWaiting)
      ask().then(
        (count = 0) => isShown && setUnread({ userId, count }),
        // After a failure the last number stays.
        () => {},
      );
    return () => {
      isShown = false;
    };
  }, [userId, isWaiting]);
  const count = userId && unread?.userId === userId ? unread.count : 0;
  return (
    <Badge text={Number(count)}>
      <Icon type={type} size={size} color={color} />
    </Badge>
  );
}

/** A `MessageIcon` that opens the message centre. */
export const MessageButton = (props: Props) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel="消息"
    hitSlop={8}
    onPress={() => NavigationService.navigate('MessageCenter')}
  >
    <MessageIcon {...props} />
  </Pressable>
);
