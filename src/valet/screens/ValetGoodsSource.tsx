/*
 * Puts together the page on which goods are browsed and added for a customer. The outer component
 * finds the operator and the customer. The inner one holds the chosen place and the source filter
 * and passes both to the browser, which changes them through the setters. The bar at the bottom
 * gets the same customer and operator, so its sum belongs to the goods above it.
 */
import { useState } from 'react';
import { SearchLink } from '@/components/form/SearchLink';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import type { Customer } from '@/domain/session/customer';
import type { OwnSource } from '@/domain/source/api';
import { enterLevel, type Place } from '@/domain/source/levels';
import { SourceBrowser } from '@/domain/source/SourceBrowser';
import { useLevels } from '@/domain/source/useLevels';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { CustomerCartBar } from '../components/CustomerCartBar';
import { ForCustomer } from '../components/ForCustomer';
import { ValetHeader } from '../components/ValetHeader';

/** The page from which a salesman fills a customer's cart. */
export default function ValetGoodsSource({ route }: ScreenProps<'ValetGoodsSource'>) {
  const position = usePosition();
  // The operator named by the route comes before the one of the current position; the last
  // fallback keeps the value from being undefined.
  const operatorId = route.params.operatorId ?? position.operatorId ?? '';
  return (
    <ForCustomer params={route.params}>
      {(customer) => <CustomerGoods customer={customer} operatorId={operatorId} />}
    </ForCustomer>
  );
}

type Props = { customer: Customer; operatorId: number | string };

function CustomerGoods({ customer, operatorId }: Props) {
  const levels = useLevels(operatorId, customer);
  const [chosen, setPlace] = useState<Place>();
  const [ownSource, setOwnSource] = useState<OwnSource>('all');
  const [first] = levels;
  // Until a place is chosen, it is derived from the first level on each render and not stored, so
  // it follows when the levels arrive or change. While there are no levels it is undefined.
  const place = chosen ?? (first && enterLevel(first));
  return (
    <SafePage bottomColor={themes.$white}>
      <ValetHeader customer={customer}>
        <SearchLink
          text="请输入商品名称 / 条形码"
          label="搜索商品"
          onPress={() =>
            NavigationService.push('ShopGoodsList', { ...customer, customerId: customer.buyerId })
          }
          style={styles.search}
        />
      </ValetHeader>
      <SourceBrowser
        levels={levels}
        place={place}
        onPlace={setPlace}
        ownSource={ownSource}
        onOwnSource={setOwnSource}
        operatorId={operatorId}
        customer={customer}
      />
      <CustomerCartBar customer={customer} operatorId={operatorId} />
    </SafePage>
  );
}

const styles = createStyle({ search: { flex: 1, backgroundColor: '$fill' } });
