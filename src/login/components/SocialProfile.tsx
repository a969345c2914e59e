/*
 * Shows which social account is about to be bound, and packs such an account into a route
 * parameter. Both parts treat an Apple account apart, as they use no picture or name for it.
 */
import { Text, View } from 'react-native';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { createStyle } from '@/components/theme';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';

/**
 * Taken from the route's own parameter, so the two can't drift apart.
 */
type SocialAccount = NonNullable<ScreenProps<'BindAccount'>['route']['params']['param']>;

/**
 * For Apple the picture and name are blanked even if given; otherwise only those two are written
 * and `comeApple` is left out.
 */
export const writeSocialAccount = ({ headimgurl, nickname, comeApple }: SocialAccount) =>
  writeParam(
    comeApple ? { comeApple: true, headimgurl: null, nickname: '' } : { headimgurl, nickname },
  );

export function SocialProfile({ headimgurl, nickname, comeApple }: SocialAccount) {
  return (
    <View style={styles.profile}>
      {comeApple ? null : (
        <>
          <AvatarImage src={headimgurl} width={80} height={80} />
          <Text numberOfLines={1} style={styles.name}>
            {nickname}
          </Text>
        </>
      )}
      <Text style={styles.text}>
        绑定小禾集账号后,可使用{comeApple ? 'Apple账号' : '微信'}快捷登录
      </Text>
    </View>
  );
}

const styles = createStyle({
  profile: { alignItems: 'center', paddingTop: 12, paddingBottom: 20, paddingHorizontal: 20 },
  name: { marginTop: 10, fontSize: 16, fontWeight: '600', color: '$textColor' },
  text: { marginTop: 10, fontSize: 14, lineHeight: 20, color: '$gray', textAlign: 'center' },
});
