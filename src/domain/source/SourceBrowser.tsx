import { View } from 'react-native';
import { LoaderGoodsSourceLeft, LoaderGoodsSourceRight } from '@/components/skeleton/loaders';
import { createStyle } from '@/components/theme';
import { LevelMenu } from './LevelMenu';
import type { Place } from './levels';
import { SourceList, type SourceListProps } from './SourceList';

type Props = Omit<SourceListProps, 'place'> & {
  /** Missing while the menu is loading, if the first place depends on it. */
  place?: Place;
};

/** Lists and categories to restock from on the left, their goods beside them. */
export function SourceBrowser({ place, ...rest }: Props) {
  const { levels, onPlace } = rest;
  return (
    <View style={styles.body}>
      {place && levels.length ? (
        <LevelMenu levels={levels} place={place} onChoose={onPlace} />
      ) : (
        <View style={styles.waiting}>
          <LoaderGoodsSourceLeft />
        </View>
      )}
      {place ? <SourceList place={place} {...rest} /> : <LoaderGoodsSourceRight />}
    </View>
  );
}

const styles = createStyle({
  body: { flex: 1, flexDirection: 'row' },
  waiting: { width: 100, overflow: 'hidden' },
});
