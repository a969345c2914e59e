/*
 * Shows the buyer's shipping addresses, either to choose one for an order or to manage them. The
 * rows come from one record, which is loaded for the given operator and reloaded after a save
 * elsewhere and after each change made here. Setting the default and deleting share one busy state
 * with an overlay, while adding and editing open the `CreateAddress` page. Choosing hands the id
 * to the pre-order and leaves the page.
 */
import { ScrollView, Text, View } from 'react-native';
import { ButtonBar } from '@/components/button/ButtonBar';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { SpriteEmpty } from '@/components/page/SpriteEmpty';
import { createStyle, themes } from '@/components/theme';
import { type ShippingAddress, updateDefaultAddress } from '@/domain/area/addressApi';
import { mayChooseAddress } from '@/domain/area/mayChooseAddress';
import { choosePreOrder } from '@/domain/checkout/handOver';
import { useWho } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';
import { getOperatorAddressList } from '../addressApi';
import { SAVED } from '../constants';
import { removeAddress } from '../lib/removeAddress';
import { AddressItem } from './AddressItem';

type Props = Pick<ScreenProps<'SelectAddress'>, 'navigation'> &
  ScreenProps<'SelectAddress'>['route']['params'] & {
    /** A tap takes the address for the order; else the page is for keeping them. */
    isChoosing: boolean;
  };

export function AddressList({ navigation, isChoosing, selectedId, operatorId, isTemp }: Props) {
  const user = useCommonData((data) => data.user);
  // Availability is told for an operator, so `operatorId` is both in the query and in the
  // dependencies: another operator needs a new list.
  const addresses = useRecord(() => getOperatorAddressList({ operatorId }), [operatorId], {
    reloadOnShow: true,
  });
  // The address form emits `SAVED` once the server has taken the address, and before it leaves.
  useReloadOn(SAVED, addresses.reload);
  // Counts as true as long as there is no answer, so rows can be tapped and the tip stays hidden
  // until then.
  const { value: mayChoose = true } = useRecord(mayChooseAddress, []);
  const { isBusy, run } = useBusy();
  // `finally` reloads after a failure too, since the server may have made a change whose answer
  // was lost. The failure still reaches `run`.
  const change = (send: () => Promise<unknown>) => run(() => send().finally(addresses.reload));

  // The id is handed over before leaving, so it is already set when the page below shows again.
  const choose = ({ id }: ShippingAddress) => {
    choosePreOrder({ selectedAddressId: id });
    leave(navigation);
  };
  const edit = (address: ShippingAddress) =>
    NavigationService.navigate('CreateAddress', {
      id: address.id,
      addressInfo: writeParam(address),
    });
  const { role } = useWho();
  // The busy state begins with the confirmation, not while the question is open.
  const remove = ({ id }: ShippingAddress) =>
    showConfirmDialog('提示', '确定删除吗？', () => change(() => removeAddress(id)), {
      activeOk: true,
    });

  // The tip is for shops that have to change their address in the shop's papers. An `advancedUser`
  // doesn't see it, though `mayChoose` still binds that user below.
  const isElsewhere = !mayChoose && role === 'shop' && !user?.advancedUser;
  // `isTemp` lifts the limit of `mayChoose`, but not that of `isChoosing`. With `mayChoose` false,
  // a temporary choice still works; on the managing page no row can be chosen.
  const canChoose = isChoosing && (isTemp || mayChoose);
  // Without an `operatorId` no row is out of reach, even if its `isAvailable` is false: the card
  // then shows its notice but can be chosen.
  return (
    <SafePage bottomColor={themes.$white}>
      <Header title={isChoosing ? '选择收货地址' : '地址管理'} />
      {isElsewhere ? (
        <Text style={styles.tip}>提示：地址需在“我的-账户设置-门店认证资料”中修改</Text>
      ) : null}
      <View style={styles.fill}>
        <RecordPlace record={addresses}>
          {(rows) => (
            <ScrollView
              refreshControl={<PullToRefresh onRefresh={addresses.reload} />}
              contentContainerStyle={styles.rows}
            >
              {rows.map((address) => (
                <AddressItem
                  key={address.id}
                  address={address}
                  isSelected={address.id === selectedId}
                  isOutOfReach={operatorId !== undefined && !address.isAvailable}
                  onChoose={canChoose ? () => choose(address) : undefined}
                  onEdit={() => edit(address)}
                  onMakeDefault={() => change(() => updateDefaultAddress(address.id))}
                  onDelete={() => remove(address)}
                />
              ))}
              {rows.length ? null : <SpriteEmpty of="addresses" label="您暂未添加地址信息~" />}
            </ScrollView>
          )}
        </RecordPlace>
        <LoadingOverlay loading={isBusy} />
      </View>
      <ButtonBar text="新建收货地址" onPress={() => NavigationService.navigate('CreateAddress')} />
    </SafePage>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
  tip: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    fontSize: 13,
    lineHeight: 18,
    color: '$primaryColor',
    backgroundColor: '#fff7e0',
  },
  rows: { flexGrow: 1, paddingHorizontal: 12, paddingBottom: 12 },
});
