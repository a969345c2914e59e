/*
 * Draws a short line that states a saving in yuan and opens the VIPIntroduce page on a tap. A
 * salesman sees the same words and amount, but without the arrow and without an action.
 */
import { Pressable, Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { useWho } from '@/domain/session/who';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';

/** What an order would cost less for a member; leads a shop to the membership. */
export function MembershipOffer({ saving }: { saving: number }) {
  // Decides the accessibility role, the disabled state and the arrow together. If one of them
  // stopped following it, a salesman would be shown a button that does nothing.
  const isSalesman = useWho().role === 'salesman';
  return (
    <Pressable
      accessibilityRole={isSalesman ? undefined : 'button'}
      disabled={isSalesman}
      hitSlop={8}
      onPress={() => NavigationService.navigate('VIPIntroduce')}
      style={styles.offer}
    >
      <Text style={styles.text}>
        成为会员可优惠
        <Text style={styles.saving}>{`¥${formatPrice(saving)}`}</Text>
      </Text>
      {isSalesman ? null : <Icon type="item-right-go-arrow" size={12} color={themes.$lightGray} />}
    </Pressable>
  );
}

const styles = createStyle({
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: '#FFEFD3',
  },
  text: { fontSize: 12, lineHeight: 18, color: '$darkGray' },
  saving: { color: '$price_color' },
});
