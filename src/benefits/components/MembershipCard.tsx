/*
 * Shows the state of the membership on a gradient card, with a link to the purchase records and an
 * emblem at the right. The text comes from `stateOf`, which reads the status first and the end
 * date only for an active member. The emblem is a still picture on the web and an SVGA animation
 * elsewhere, both in the same place and size.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { SvgaPlayer } from '@/components/players/SvgaPlayer';
import { createStyle } from '@/components/theme';
import type { MemberOffer } from '@/domain/promotion/membershipApi';
import { FORMAT, formatDate } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import { memberAnimation, memberEmblem } from '../pictures';

const [NOT_YET, ACTIVE] = [0, 1];

/**
 * The order matters: 0 is caught first, then whatever isn't 1 reads as expired, so the date is
 * formatted for status 1 alone.
 */
function stateOf({ memberShipStatus, memberShipEndAt }: MemberOffer): string {
  if (memberShipStatus === NOT_YET) return '未开通VIP会员';
  if (memberShipStatus !== ACTIVE) return 'VIP会员已过期';
  return `${formatDate(memberShipEndAt, '', FORMAT.cnDate)}到期`;
}

/** Whether the user is a member, and until when. */
export const MembershipCard = ({ offer }: { offer: MemberOffer }) => (
  <View>
    <GradientView start="#FDE8D3" end="#FFCC99" style={styles.card}>
      <Text style={styles.state}>{stateOf(offer)}</Text>
      <Pressable
        accessibilityRole="link"
        hitSlop={12}
        onPress={() => NavigationService.navigate('VIPBuyRecord')}
        style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      >
        <Text style={styles.linkText}>购买记录</Text>
        <Icon type="item-right-go-arrow" size={12} color="#8A5A2B" />
      </Pressable>
    </GradientView>
    {isWeb ? (
      <CachedImage source={memberEmblem} resizeMode="contain" style={styles.emblem} />
    ) : (
      <SvgaPlayer source={memberAnimation} style={styles.emblem} />
    )}
  </View>
);

/**
 * The emblem starts 35 above the card and is 117 high, so it ends at 82, within the card's 95.
 */
const styles = createStyle({
  card: {
    height: 95,
    paddingHorizontal: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    justifyContent: 'center',
    rowGap: 8,
  },
  state: { fontSize: 18, fontWeight: 'bold', color: '#5E3A14' },
  link: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  linkText: { fontSize: 13, color: '#8A5A2B' },
  pressed: { opacity: 0.6 },
  emblem: { position: 'absolute', top: -35, right: 0, width: 145, height: 117 },
});
