/*
 * Draws two icon buttons side by side, one to the settings and one to the message centre. It keeps
 * no state: the caller supplies the icon colour, the unread count and whether there is an update.
 * `hasUpdate` does three things together: it shows the dot, changes the label for screen readers
 * and goes along to the settings page as a hint.
 */
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Badge } from '@/components/text/Badge';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';

/**
 * Without `unread` the badge gets 0.
 */
type Props = { color: string; unread?: number; hasUpdate: boolean };

/** The links to settings and messages, at the top of the user centre. */
export const UserCenterLinks = ({ color, unread = 0, hasUpdate }: Props) => (
  <View style={styles.links}>
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={hasUpdate ? '设置，有新版本' : '设置'}
      hitSlop={8}
      onPress={() => NavigationService.navigate('UserSetting', { needShowUpdateHint: hasUpdate })}
    >
      <Badge dot={hasUpdate}>
        <Icon type="user-center-setting" size={22} color={color} />
      </Badge>
    </Pressable>
    <Pressable
      accessibilityRole="link"
      accessibilityLabel="消息"
      hitSlop={8}
      onPress={() => NavigationService.navigate('MessageCenter')}
    >
      <Badge text={unread}>
        <Icon type="user-center-msg" size={22} color={color} />
      </Badge>
    </Pressable>
  </View>
);

const styles = createStyle({ links: { flexDirection: 'row', columnGap: 20, paddingRight: 8 } });
