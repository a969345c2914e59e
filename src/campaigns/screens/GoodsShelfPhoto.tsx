/*
 * Shows a fixed list of photos as cards, with the name of a shop and a time beside each. The page
 * takes no parameters and loads no records, so it looks the same from whichever region
 * `YJPDActivityDetail` opens it.
 */
import { Text, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, whiteCard } from '@/components/theme';
import { shelfPhotos } from '../pictures';

/**
 * `name` also serves as the React key of its card, so no two entries may share it.
 */
const photos = [
  { name: '福满便利店（东门店）', at: '2024-03-02 10:24', picture: shelfPhotos[0] },
  { name: '建国超市（望京店）', at: '2024-03-01 16:08', picture: shelfPhotos[1] },
];

/** A sample of the photos with which shops prove that a product stands on their shelves. */
export default function GoodsShelfPhoto() {
  return (
    <SafePage>
      <Header title="货架陈列照" headerLeftIconColor="#333" />
      {photos.map(({ name, at, picture }) => (
        <View key={name} style={styles.card}>
          <CachedImage source={picture} resizeMode="cover" style={styles.photo} />
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
            <Text style={styles.at}>{at}</Text>
          </View>
        </View>
      ))}
    </SafePage>
  );
}

/**
 * The sizes depend on each other: a card of 112 with a padding of 11 above and below leaves 112 −
 * 22 = 90, the height of the photo.
 */
const styles = createStyle({
  card: {
    ...whiteCard,
    height: 112,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    padding: 11,
  },
  photo: { width: 90, height: 90, borderRadius: 4 },
  texts: { flex: 1, rowGap: 6 },
  name: { fontSize: 18, lineHeight: 25, fontWeight: '500', color: '$darkGray' },
  at: { fontSize: 12, lineHeight: 17, color: '$lightGray' },
});
