/*
 * Draws one shop of the search list as a card whose last row depends on the province. With a
 * province the row is the address; without one it is a link for completing it. The card only
 * reports presses: what follows is up to the page that passes the two handlers.
 */
import { Pressable, Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { addressLine } from '@/domain/area/addressLine';
import type { AreaShop } from '../api';

/**
 * A press on the card is reported for a shop without a province, too, so the caller has to check
 * for that before it opens an order.
 */
type Props = { shop: AreaShop; onPress: () => unknown; onCompleteAddress: () => unknown };

/** A shop to choose. If it has no province yet, its address has to be completed first. */
export function ShopCard({ shop, onPress, onCompleteAddress }: Props) {
  // A province that is null, missing or 0 counts as not there. The link that is then shown is a
  // pressable inside the pressable card, and a tap on it goes to the inner one alone, so it does
  // not choose the shop as well.
  const { shopName, channelName, tel, provinceId } = shop;
  return (
    <PressCard style={styles.card} onPress={onPress}>
      <View style={styles.top}>
        <CardTitle name={shopName} style={styles.name}>
          <Text numberOfLines={2} style={styles.nameText}>
            {shopName}
          </Text>
        </CardTitle>
        {channelName ? <Text style={styles.channel}>{channelName}</Text> : null}
      </View>
      <Text style={styles.text}>{tel}</Text>
      {provinceId ? (
        <View style={styles.place}>
          <Icon type="ic-zorva-dizhi" size={14} color={themes.$inkFaint} />
          <Text style={styles.text}>{addressLine(shop)}</Text>
        </View>
      ) : (
        <Pressable
          accessibilityRole="link"
          hitSlop={8}
          style={styles.complete}
          onPress={onCompleteAddress}
        >
          <Text style={styles.completeText}>完善认证地址</Text>
          <Icon type="ic-zorva-right" size={12} color={themes.$primaryColor} />
        </Pressable>
      )}
    </PressCard>
  );
}

const styles = createStyle({
  card: { ...whiteCard, padding: 12, rowGap: 8 },
  top: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 8 },
  name: { flex: 1 },
  nameText: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: '$ink' },
  channel: {
    paddingHorizontal: 6,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 20,
    color: '$primaryColor',
    backgroundColor: '#FFF2F3',
  },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  place: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  complete: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', columnGap: 2 },
  completeText: { fontSize: 14, lineHeight: 20, color: '$primaryColor' },
});
