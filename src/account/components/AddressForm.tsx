import { Pressable, Text } from 'react-native';
import { useForm } from '@/components/form/Field';
import { longText, PackInputForm } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { createStyle } from '@/components/theme';
import { type Area, AreaRow } from '@/domain/area/AreaRow';
import { type ShippingAddress, updateAddress } from '@/domain/area/addressApi';
import type { LocatedAddress } from '@/domain/area/located';
import { typedMobile } from '@/domain/session/typedText';
import { MOBILE_NUMBER_REG, USER_NAME_REG } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { save, useCreate } from '@/kernel/sending';
import { useSubmit } from '@/kernel/useSubmit';
import { createAddress, getOperatorAddressList } from '../addressApi';
import { SAVED } from '../constants';
import { removeAddress } from '../lib/removeAddress';

type Props = Pick<ScreenProps<'CreateAddress'>, 'navigation'> & {
  /** The address to change; without it the form makes a new one. */
  address?: Partial<ShippingAddress>;
};

type Values = {
  receiveUserName: string;
  mobile: string;
  /** The area; of an address that is being changed the whole record, until another area is chosen. */
  area: Area;
  detail: string;
};

export function AddressForm({ navigation, address }: Props) {
  const id = address?.id;
  const [form] = useForm<Values>({ ...address, area: address ?? {} });

  const create = useCreate(id ? undefined : getOperatorAddressList, () =>
    NavigationService.push('AddressManage'),
  );

  async function submit({ area, ...values }: Values) {
    // The server keeps fields that are not sent, and the new district may have no streets.
    const changed = { streetId: null, street: '', ...area, ...values } as ShippingAddress;
    if (id) await update(id, changed);
    else await create(changed, () => createAddress(changed));
    deviceEvents.emit(SAVED);
    toast.info(id ? '更新成功' : '创建成功', 1);
    leave(navigation);
  }

  const remove = useSubmit(async () => {
    if (!id) return;
    await removeAddress(id);
    leave(navigation);
  });
  const askToRemove = () => showConfirmDialog('提示', '确定删除吗？', remove, { activeOk: true });

  const locate = ({ addressDetail, ...area }: LocatedAddress) => {
    form.setFieldValue('area', area);
    form.setFieldValue('detail', addressDetail);
  };

  return (
    <FormPage
      title={id ? '编辑收货地址' : '新建收货地址'}
      form={form}
      rightContent={
        id && !address?.isDefault ? (
          <Pressable accessibilityRole="button" hitSlop={12} onPress={askToRemove}>
            <Text style={styles.delete}>删除</Text>
          </Pressable>
        ) : null
      }
    >
      <PackInputForm
        form={form}
        packInputArray={[
          withTitle<Values>('收货人', {
            name: 'receiveUserName',
            text: '请输入收货人姓名',
            autoComplete: 'name',
            rules: [
              { required: true, message: '请输入收货人姓名' },
              { pattern: USER_NAME_REG, message: '请输入正确的收货人姓名' },
            ],
          }),
          withTitle<Values>('联系方式', {
            name: 'mobile',
            text: '请输入联系方式',
            keyboardType: 'phone-pad',
            autoComplete: 'tel',
            clean: id ? typedNumber(address?.mobile) : typedMobile,
            rules: [
              { required: true, message: '请输入联系方式' },
              { pattern: id ? /^.{11}$/ : MOBILE_NUMBER_REG, message: '请输入正确的联系方式' },
            ],
          }),
          { type: 'component', name: 'area', component: <AreaRow onLocate={locate} /> },
          withTitle<Values>('详细地址', {
            name: 'detail',
            text: '例如街道、楼牌号等',
            ...longText,
            last: true,
            rules: [{ required: true, message: '请输入详细地址' }],
          }),
        ]}
        submitText="保  存"
        onSubmit={submit}
      />
    </FormPage>
  );
}

/** Goods go to this address: an older attempt that arrives late must not restore the former street. */
const update = (id: number, sent: ShippingAddress) =>
  save(`address ${id}`, () => updateAddress({ ...sent, id }), {
    sent,
    read: async () => (await getOperatorAddressList()).find((address) => address.id === id),
  });

/**
 * Reads what is typed into the phone field. A landline number of an older address stays as it is. Where
 * `known` hides digits behind "*", it can't be edited: typing begins a new number.
 */
const typedNumber = (known?: string | null) => (text: string) => {
  if (known?.includes('*') && text.includes('*') && text !== known)
    return text.startsWith(known) ? text.slice(known.length) : '';
  const mobile = typedMobile(text);
  return MOBILE_NUMBER_REG.test(mobile) ? mobile : text;
};

const styles = createStyle({
  delete: { fontSize: 15, color: '$gray' },
});
