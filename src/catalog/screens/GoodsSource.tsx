/*
 * Holds the state of the restocking tab and hands it to `SourceBrowser`, which draws the lists,
 * categories and goods. The levels on the left depend on the operator found for the user's
 * position. Which level is open and which of the shop's own lists is shown are kept here, so that
 * route parameters can set them as well as taps. Above the browser stand a link to the search and
 * the message button.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { SearchLink } from '@/components/form/SearchLink';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { MessageButton } from '@/domain/service/MessageIcon';
import type { OwnSource } from '@/domain/source/api';
import { FIRST_LEVEL, MY_LIST, type Place } from '@/domain/source/levels';
import { SourceBrowser } from '@/domain/source/SourceBrowser';
import { useLevels } from '@/domain/source/useLevels';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';

/** The tab 分类, from which shops restock: lists and categories on the left, goods beside them. */
export default function GoodsSource({ route }: ScreenProps<'GoodsSource'>) {
  const { frontCategoryId, buySelect } = route.params;
  // The fallback gives `useLevels` and `SourceBrowser` a string even while the position names no
  // operator.
  const { operatorId = '' } = usePosition();
  const levels = useLevels(operatorId);
  const [place, setPlace] = useState<Place>({ level: FIRST_LEVEL });
  const [ownSource, setOwnSource] = useState<OwnSource>('all');

  // An effect and not an initial state, because the parameters may change while the tab stays
  // mounted. Both are needed to open the earlier purchases: `MY_LIST` without `buySelect` leaves
  // the place as it is. Afterwards the user can move on freely, as the effect runs again only when
  // a parameter changes.
  useEffect(() => {
    if (frontCategoryId !== MY_LIST || !buySelect) return;
    setPlace({ level: MY_LIST });
    setOwnSource('purchases');
  }, [frontCategoryId, buySelect]);

  // Runs on each show, not just on the first; `void` drops the promise so that the callback
  // returns nothing.
  useOnShow(() => void getIntegralAndToast(IntegralTaskCode.goodsSource));

  return (
    <SafePage>
      <View style={styles.header}>
        <SearchLink
          text="请输入商品名称"
          label="搜索商品"
          style={styles.search}
          onPress={() => NavigationService.navigate('SearchPop')}
        />
        <MessageButton />
      </View>
      <SourceBrowser
        levels={levels}
        place={place}
        onPlace={setPlace}
        ownSource={ownSource}
        onOwnSource={setOwnSource}
        operatorId={operatorId}
      />
    </SafePage>
  );
}

const styles = createStyle({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 16,
    height: 44,
    marginTop: SafeTopInset,
    paddingHorizontal: 12,
  },
  search: { flex: 1, height: 30 },
});
