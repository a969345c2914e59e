import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { AppForm, Field, InputField } from '@/components/form/AppForm';
import { useForm, useFormState } from '@/components/form/Field';
import { TextInputField } from '@/components/form/TextInputField';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { AddressPicker } from '@/domain/area/AddressPicker';
import {
  createAddress,
  type RegionAddress,
  type ShippingAddress,
  updateAddress,
} from '@/domain/area/addressApi';
import { LocateButton } from '@/domain/area/LocateButton';
import { typedMobile } from '@/domain/session/typedText';
import { MOBILE_NUMBER_REG, USER_NAME_REG } from '@/kernel/constants';
import type { ScreenProps } from '@/kernel/routes';
import { useSubmit } from '@/kernel/useSubmit';
import { removeAddress } from '../lib/removeAddress';
import { FormRow } from './FormRow';

type Props = Pick<ScreenProps<'CreateAddress'>, 'navigation'> & {
  /** The one to change; without it a new one is made. */
  address?: Partial<ShippingAddress>;
};

type Values = {
  receiveUserName: string;
  mobile: string;
  /** Of an address that is changed all of its record, until another area is chosen. */
  area: Partial<RegionAddress>;
  detail: string;
};

export function AddressForm({ navigation, address }: Props) {
  const id = address?.id;
  const [form] = useForm<Values>({ ...address, area: address ?? {} });
  const { isSending } = useFormState(form);

  async function save({ area, ...values }: Values) {
    // The server keeps what it is not sent, and a district need not have streets.
    const changed = { streetId: null, street: '', ...area, ...values } as ShippingAddress;
    if (id) await updateAddress({ ...changed, id });
    else await createAddress(changed);
    toast.info(id ? '更新成功' : '创建成功', 1);
    leave(navigation);
  }

  const remove = useSubmit(
    async () => {
      if (!id) return;
      await removeAddress(id);
      leave(navigation);
    },
    () => {},
  );
  const askToRemove = () => showConfirmDialog('提示', '确定删除吗？', remove, { activeOk: true });

  return (
    <SafePage>
      <Header
        title={id ? '编辑收货地址' : '新建收货地址'}
        headerStyle={styles.header}
        rightContent={
          id && !address?.isDefault ? (
            <Pressable accessibilityRole="button" hitSlop={12} onPress={askToRemove}>
              <Text style={styles.delete}>删除</Text>
            </Pressable>
          ) : null
        }
      />
      <KeyboardScroll>
        <View style={styles.group}>
          <AppForm form={form} onSubmit={save}>
            <FormRow title="收货人">
              <InputField
                {...look}
                name="receiveUserName"
                text="请输入收货人姓名"
                autoComplete="name"
                rules={[
                  { required: true, message: '请输入收货人姓名' },
                  { pattern: USER_NAME_REG, message: '请输入正确的收货人姓名' },
                ]}
              />
            </FormRow>
            <FormRow title="联系方式">
              <Field name="mobile" rules={id ? ofAnyKind : ofMobile}>
                {({ value, onChange }) => (
                  <TextInputField
                    {...look}
                    placeholder="请输入联系方式"
                    keyboardType="phone-pad"
                    autoComplete="tel"
                    value={value}
                    onChange={(text) => onChange(typedMobile(text))}
                  />
                )}
              </Field>
            </FormRow>
            <FormRow title="所在地区">
              <Field name="area" rules={[{ validator: needArea }]}>
                {({ value, onChange }) => <AreaField value={value} onChange={onChange} />}
              </Field>
              <LocateButton
                onChoose={({ addressDetail, ...area }) => {
                  form.setFieldValue('area', area);
                  form.setFieldValue('detail', addressDetail);
                }}
              />
            </FormRow>
            <FormRow title="详细地址" last>
              <InputField
                {...look}
                name="detail"
                text="例如街道、楼牌号等"
                rules={[{ required: true, message: '请输入详细地址' }]}
              />
            </FormRow>
          </AppForm>
        </View>
        <GradientButton text="保  存" onPress={() => form.submit()} />
      </KeyboardScroll>
      <LoadingOverlay loading={isSending} />
    </SafePage>
  );
}

const missingMobile = { required: true, message: '请输入联系方式' };
const wrongMobile = '请输入正确的联系方式';
const ofMobile = [missingMobile, { pattern: MOBILE_NUMBER_REG, message: wrongMobile }];
/** Older addresses have numbers of other kinds. */
const ofAnyKind = [missingMobile, { pattern: /^.{11}$/, message: wrongMobile }];

const isComplete = ({ provinceId, cityId, region }: Partial<RegionAddress>) =>
  Boolean(provinceId && cityId && region);

function needArea(_: unknown, area: Partial<RegionAddress>) {
  if (!isComplete(area)) throw new Error('请选择所在地区');
}

type AreaFieldProps = {
  value: Partial<RegionAddress>;
  onChange: (area: Partial<RegionAddress>) => void;
};

function AreaField({ value, onChange }: AreaFieldProps) {
  const { province, city, region, street } = value;
  return (
    <View style={styles.area}>
      <AddressPicker level={4} initAddress={value} handleOk={onChange}>
        <Text numberOfLines={2} style={[styles.areaText, !isComplete(value) && styles.placeholder]}>
          {isComplete(value)
            ? [province, city, region, street].filter(Boolean).join('')
            : '请选择省市区街道'}
        </Text>
      </AddressPicker>
    </View>
  );
}

const styles = createStyle({
  header: { backgroundColor: '$white' },
  delete: { fontSize: 15, color: '$gray' },
  group: { margin: 12, marginBottom: 0, borderRadius: 8, backgroundColor: '$white' },
  input: { flex: 1, height: 40, borderBottomWidth: 0, fontSize: 16 },
  area: { flex: 1 },
  areaText: { paddingVertical: 7, fontSize: 16, lineHeight: 20, color: '$textColor' },
  placeholder: { color: '$color_text_secondary' },
});

const look = { style: styles.input, allowFontScaling: false };
