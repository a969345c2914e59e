/*
 * Decides whether a page has a customer to work for, and if so hands him to the child function.
 * The customer is read on each render from the route's parameters and the user in the shared
 * store; the record only sees to it that the user is asked for. With no customer, a loading sign
 * shows while that request runs, and afterwards an empty page whose button leads to the shop
 * search in ordering mode.
 */
import { Fragment, type ReactNode } from 'react';
import { KitButton } from '@/components/button/KitButton';
import { Empty } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { type Customer, type customerParams, readCustomer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';
import type { ParamsGiven } from '@/kernel/param';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';

type Props = {
  /** The parameters of the route. */
  params: ParamsGiven<typeof customerParams>;
  /** Mounted anew for each customer, so that nothing of the last one is left. */
  children: (customer: Customer) => ReactNode;
};

/** A page on which a salesman orders for a shop. Without a shop it lets him choose one. */
export function ForCustomer({ params, children }: Props) {
  const user = useCommonData((data) => data.user);
  const asked = useRecord(() => store.know('user'), []);
  const customer = readCustomer(params, user);
  // Both ids are in the key because one owner can have several shops: '22001 220011' and '22001
  // 220012' are different customers, and a change from one to the other drops the state of the
  // children.
  if (customer)
    return <Fragment key={`${customer.buyerId} ${customer.authId}`}>{children(customer)}</Fragment>;
  return (
    <SafePage>
      <Header title="代客下单" />
      {asked.loading ? (
        <LoadingOverlay loading />
      ) : (
        <Empty
          imgOpt={{ imgEle: <Picture name="store_empty" style={styles.picture} /> }}
          emptyLabel="请先选择要代下单的门店"
          render={() => (
            <KitButton
              type="ghost"
              style={styles.button}
              onPress={() => NavigationService.returnTo('ShopSearchPage', { isValetOrder: true })}
            >
              选择门店
            </KitButton>
          )}
        />
      )}
    </SafePage>
  );
}

const styles = createStyle({
  picture: { width: 120, height: 120 },
  button: { marginTop: 16, height: 36, paddingHorizontal: 24, borderRadius: 18 },
});
