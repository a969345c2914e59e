import { useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { MessageButton } from '@/domain/service/MessageIcon';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { SourceBrowser } from '../components/SourceBrowser';
import { FIRST_LEVEL, MY_LIST, type Place } from '../lib/levels';
import { useLevels } from '../lib/useLevels';
import type { OwnSource } from '../sourceApi';

/** The tab from which shops restock: lists and categories on the left, their goods beside them. */
export default function GoodsSource({ route }: ScreenProps<'GoodsSource'>) {
  const { frontCategoryId, buySelect } = route.params;
  const { operatorId = '' } = usePosition();
  const levels = useLevels(operatorId);
  const [place, setPlace] = useState<Place>({ level: FIRST_LEVEL });
  const [ownSource, setOwnSource] = useState<OwnSource>('all');

  useEffect(() => {
    if (frontCategoryId !== MY_LIST || !buySelect) return;
    setPlace({ level: MY_LIST });
    setOwnSource('purchases');
  }, [frontCategoryId, buySelect]);

  useOnShow(() => void getIntegralAndToast(IntegralTaskCode.goodsSource));

  return (
    <SafePage>
      <View style={styles.header}>
        <Pressable
          accessibilityRole="search"
          accessibilityLabel="搜索商品"
          style={styles.search}
          onPress={() => NavigationService.navigate('SearchPop')}
        >
          <Icon type="ic-zorva-search" size={16} color="#86909C" />
          <Text style={styles.hint}>请输入商品名称</Text>
        </Pressable>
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
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    height: 30,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: '$white',
  },
  hint: { fontSize: 13, color: '$inkFaint' },
});
