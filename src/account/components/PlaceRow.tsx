/*
 * Renders one place as a pressable row: an icon, the name and, where there is one, the address.
 * The phone's own position stands out by a coloured icon and a tag beside the name.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';

type Props = {
  name: string;
  /**
   * An empty string leaves the second line out altogether, so the row gets lower instead of
   * showing a gap.
   */
  address: string;
  /** This place is the phone's position. */
  isCurrent?: boolean;
  /**
   * Called without the press event, so a handler with optional parameters can't mistake the event
   * for one of them.
   */
  onPress: () => unknown;
};

export function PlaceRow({ name, address, isCurrent = false, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon
        type="ic-zorva-dizhi"
        size={18}
        color={isCurrent ? themes.$primaryColor : themes.$lightGray}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {isCurrent ? <Text style={styles.tag}>当前</Text> : null}
        </View>
        {address ? (
          <Text numberOfLines={2} style={styles.address}>
            {address}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
}

/**
 * `texts` takes the width that the icon leaves. Within it `name` may shrink, so a long name is cut
 * off with an ellipsis and the tag after it keeps its place.
 */
const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: '$colorBorder',
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, marginLeft: 12 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, color: '$textColor' },
  tag: {
    marginLeft: 8,
    paddingHorizontal: 6,
    borderRadius: 2,
    fontSize: 11,
    lineHeight: 16,
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  address: { marginTop: 2, fontSize: 13, lineHeight: 18, color: '$lightGray' },
});
