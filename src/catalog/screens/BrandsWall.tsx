/*
 * Shows the brands as a paged wall of three columns. `usePagedList` asks for the pages by number
 * and `PagedList` draws them, each entry as a tile with its logo or else its name. A tap pushes
 * the search screen with that brand in its parameters, where it stays fixed for the whole search.
 */
import { Text, TouchableOpacity } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { isValidObject } from '@/kernel/utils';
import { type BrandWallEntry, getBrandsWall } from '../api';

/** The brands of the mall; each leads to its goods. */
export default function BrandsWall() {
  const paging = usePagedList({ load: ({ pageNo }) => getBrandsWall(pageNo) });
  return (
    <SafePage>
      <Header title="品牌墙" />
      <PagedList
        paging={paging}
        numColumns={3}
        idOf={({ id }) => id}
        contentContainerStyle={styles.wall}
        renderItem={({ item }) => <Brand brand={item} />}
      />
    </SafePage>
  );
}

/**
 * The name is read out from `accessibilityLabel` even where just the logo is drawn. `id` becomes a
 * string because `brandIds` is a text parameter of the search.
 */
const Brand = ({ brand: { id, name, logo } }: { brand: BrandWallEntry }) => (
  <TouchableOpacity
    accessibilityRole="link"
    accessibilityLabel={name}
    activeOpacity={1}
    style={styles.brand}
    onPress={() => NavigationService.push('Search', { makeupType: 'makeup', brandIds: String(id) })}
  >
    {isValidObject(logo) ? (
      <CachedImage source={logo} resizeMode="scale-down" style={styles.logo} />
    ) : (
      <Text style={styles.name} numberOfLines={2}>
        {name}
      </Text>
    )}
  </TouchableOpacity>
);

/**
 * Each tile brings its own left margin of 8, and the wall adds 8 on the right, so both outer edges
 * and the gaps between the columns are equal.
 */
const styles = createStyle({
  wall: { paddingRight: 8 },
  brand: {
    height: 112,
    marginTop: 8,
    marginLeft: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '$white',
  },
  logo: { width: 90, height: 90 },
  name: { marginHorizontal: 12, fontSize: 16, textAlign: 'center', color: '$ink' },
});
