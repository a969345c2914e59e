/*
 * Draws a head with a title, a search button and the area chips, then a card for each sample shop.
 * All of them call the one `onPress`, which takes no argument, so nothing here searches, filters
 * or adds a customer. The inner buttons repeat the handler of the card around them, so a tap leads
 * to the same place whichever of the two takes it. Their labels are for screen readers: the search
 * button has no text, and the shop's title tells the add buttons apart. Area names and shop titles
 * are React keys and have to be unique in their lists.
 */
import { Pressable, Text, View } from 'react-native';
import { PressCard } from '@/components/button/PressCard';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import { sampleArea, sampleShops } from '../lib/sampleShops';

/** A directory of shops that could become customers. */
export const SampleShops = ({ onPress }: { onPress: () => unknown }) => (
  <View style={styles.card}>
    <PressCard style={styles.head} onPress={onPress}>
      <View style={styles.titleRow}>
        <Text accessibilityRole="header" style={styles.title}>
          店家名录
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="搜索店家"
          hitSlop={12}
          onPress={onPress}
        >
          <SvgIcon icon="shop-search" size={14} />
        </Pressable>
      </View>
      <View style={styles.area}>
        {sampleArea.map((name) => (
          <Pressable key={name} accessibilityRole="button" onPress={onPress} style={styles.chip}>
            <Text style={styles.chipText}>{name}</Text>
            <SvgIcon icon="shop-address-choose" />
          </Pressable>
        ))}
      </View>
    </PressCard>
    {sampleShops.map(({ title, address, detail }) => (
      <PressCard key={title} style={styles.shop} onPress={onPress}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.note}>
            {address}
          </Text>
          <Text numberOfLines={1} style={styles.detail}>
            主营：{detail}
          </Text>
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`添加客户 ${title}`}
          onPress={onPress}
        >
          <GradientView start={themes.$primaryColor} end="#F56870" style={styles.add}>
            <Text style={styles.addText}>添加客户</Text>
          </GradientView>
        </Pressable>
      </PressCard>
    ))}
  </View>
);

/**
 * A shop has a fixed height of 90. Its texts need 21 + 17 + 17 and two gaps of 4, 63 in all; two
 * more lines would make at least 97, so each text is held to one line. `texts` takes the width
 * that the add button leaves, which cuts a long title short instead of pushing the button out.
 */
const styles = createStyle({
  card: { borderRadius: 8, backgroundColor: '$white' },
  head: { padding: 14, gap: 12 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  area: { flexDirection: 'row', gap: 10 },
  chip: {
    flex: 1,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 4,
    backgroundColor: '$fill',
  },
  chipText: { fontSize: 13, color: '$ink' },
  shop: {
    height: 90,
    marginHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderTopWidth: 1,
    borderColor: '$colorBorder',
  },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
  note: { fontSize: 12, lineHeight: 17, color: '$inkFaint' },
  detail: { fontSize: 12, lineHeight: 17, color: '$inkSoft' },
  add: { width: 84, height: 36, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  addText: { fontSize: 14, color: '$white' },
});
