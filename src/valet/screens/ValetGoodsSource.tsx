import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { LevelMenu } from '@/catalog/components/LevelMenu';
import { SourceList } from '@/catalog/components/SourceList';
import { enterLevel, type Place } from '@/catalog/lib/levels';
import { useLevels } from '@/catalog/lib/useLevels';
import type { OwnSource } from '@/catalog/sourceApi';
import { Icon } from '@/components/icons/Icon';
import { SafePage } from '@/components/page/SafePage';
import { LoaderGoodsSourceLeft, LoaderGoodsSourceRight } from '@/components/skeleton/loaders';
import { createStyle, themes } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import type { Customer } from '@/domain/session/customer';
import type { ScreenProps } from '@/kernel/routes';
import { CustomerCartBar } from '../components/CustomerCartBar';
import { ForCustomer } from '../components/ForCustomer';
import { ValetHeader } from '../components/ValetHeader';
import { openGoodsList } from '../lib/openGoodsList';

/** From here a salesman fills the cart of one shop that he serves. */
export default function ValetGoodsSource({ route }: ScreenProps<'ValetGoodsSource'>) {
  const position = usePosition();
  const operatorId = route.params.operatorId ?? position.operatorId ?? '';
  return (
    <ForCustomer params={route.params}>
      {(customer) => (
        <CustomerGoods
          key={`${customer.buyerId} ${customer.authId}`}
          customer={customer}
          operatorId={operatorId}
        />
      )}
    </ForCustomer>
  );
}

type Props = { customer: Customer; operatorId: number | string };

function CustomerGoods({ customer, operatorId }: Props) {
  const levels = useLevels(operatorId, customer);
  const [chosen, setPlace] = useState<Place>();
  const [ownSource, setOwnSource] = useState<OwnSource>('all');
  const [first] = levels;
  const place = chosen ?? (first && enterLevel(first));
  return (
    <SafePage bottomColor={themes.$white}>
      <ValetHeader customer={customer}>
        <Pressable
          accessibilityRole="search"
          accessibilityLabel="搜索商品"
          style={styles.field}
          onPress={() => openGoodsList(customer)}
        >
          <Icon type="ic-zorva-search" size={16} color={themes.$lightGray} />
          <Text style={styles.hint}>请输入商品名称 / 条形码</Text>
        </Pressable>
      </ValetHeader>
      {place ? (
        <View style={styles.body}>
          <LevelMenu levels={levels} place={place} onChoose={setPlace} />
          <SourceList
            levels={levels}
            place={place}
            onPlace={setPlace}
            ownSource={ownSource}
            onOwnSource={setOwnSource}
            operatorId={operatorId}
            customer={customer}
          />
        </View>
      ) : (
        <View style={styles.body}>
          <View style={styles.waiting}>
            <LoaderGoodsSourceLeft />
          </View>
          <LoaderGoodsSourceRight />
        </View>
      )}
      <CustomerCartBar customer={customer} operatorId={operatorId} />
    </SafePage>
  );
}

const styles = createStyle({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    paddingHorizontal: 12,
    columnGap: 8,
    borderRadius: 17,
    backgroundColor: '$fill',
  },
  hint: { fontSize: 14, color: '$colorTextNote' },
  body: { flex: 1, flexDirection: 'row' },
  waiting: { width: 100, overflow: 'hidden' },
});
