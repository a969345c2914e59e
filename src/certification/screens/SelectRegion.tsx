/*
 * Works in two ways that share one form and one request. For a new tie, the user picks a city and
 * then one of the operators offered there; for an existing one, city and operator are fixed and
 * only the telephone number can change. `SelectRegion` looks up the existing tie first and mounts
 * `RegionForm` after that, since the form copies its starting values into state. From then on
 * `area` decides which operators are loaded, and `chosen` holds the one to be sent.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { ChoiceLook } from '@/components/form/ChoiceRow';
import { FormBar } from '@/components/form/FormBar';
import { formContainerStyle, formInputStyle } from '@/components/form/PackInputForm';
import { TextInputField } from '@/components/form/TextInputField';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import { AddressPicker } from '@/domain/area/AddressPicker';
import { getOperatorList, type OperatorRelation } from '@/domain/session/api';
import { typedMobile } from '@/domain/session/typedText';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { createNewUserRegionRelations, regionListByCity } from '../api';

type Props = ScreenProps<'SelectRegion'>;

const TITLE = '选择城市及运营商';

/** Ties a certified shop to one more operator in its city, or changes who recommended an operator to it. */
export default function SelectRegion(screen: Props) {
  const { model, relationId } = screen.route.params.param;
  // The result is wrapped in an object so that "loaded, but no tie" differs from "not loaded yet".
  // For a new tie nothing is requested and the value is `{ tied: undefined }`, which is truthy and
  // lets the form open.
  const relation = useRecord(async () => {
    const user = model === 'edit' ? await store.know('user') : undefined;
    const own = user?.id ? await getOperatorList(user.id) : [];
    return { tied: own?.find(({ id }) => id === relationId) };
  }, [model, relationId]);
  // `useState` reads its starting value at the first render only, so a form mounted before the
  // load was over would keep an empty telephone number and no operator.
  if (relation.value) return <RegionForm {...screen} {...relation.value} />;
  return (
    <RecordPage title={TITLE} record={relation}>
      {() => null}
    </RecordPage>
  );
}

function RegionForm({ navigation, route, tied }: Props & { tied?: OperatorRelation }) {
  const opened = route.params.param;
  const { authId, relationId = '' } = opened;
  const isEdit = tied !== undefined;
  const [salesManTel, setSalesManTel] = useState(tied?.salesmanTel ?? '');
  const [area, setArea] = useState(opened.locations ?? {});
  const [chosen, setChosen] = useState(tied && { id: tied.sellerId, name: tied.sellerName ?? '' });
  const [isOpen, setIsOpen] = useState(false);
  const { isBusy, run } = useBusy();

  const { cityId } = area;
  // Asks for nothing while no city is chosen, nor for an existing tie, whose operator is given. A
  // new `cityId` loads the list again.
  const centres = useRecord(
    () => (cityId && !isEdit ? regionListByCity(cityId, authId, relationId) : undefined),
    [cityId],
  );
  const offered = centres.value ?? [];

  // The order of the checks matters. A failed load leaves no operators to offer either, so it is
  // looked at before the empty list: the press then tries again instead of saying that none are
  // left.
  function openCentres() {
    if (isEdit) return;
    if (!cityId) toast.info('请选择城市');
    else if (centres.failure) centres.reload();
    else if (!offered.length) toast.info('已没有可绑定的运营中心');
    else setIsOpen(true);
  }

  async function submit() {
    // The number may be left out; once something is typed, it has to be a whole mobile number.
    if (salesManTel && !MOBILE_NUMBER_REG.test(salesManTel)) {
      toast.info('邀请人电话号码不正确');
      return;
    }
    if (!chosen) {
      toast.info('请选择运营中心');
      return;
    }
    const isDone = await createNewUserRegionRelations({
      sellerId: chosen.id,
      salesmanTel: salesManTel,
      authId,
      id: relationId,
    });
    if (!isDone) return;
    toast.info('操作成功');
    leave(navigation);
  }

  // Missing parts are dropped before joining: '浙江省' and '杭州市' give '浙江省 杭州市', and a city alone has
  // no leading space. With neither, the text is empty, and the row is left out for an existing
  // tie.
  const cityName = [area.province, area.city].filter(Boolean).join(' ');
  const city = <ChoiceLook title="城市" value={cityName} placeholder="请选择城市" />;
  return (
    <FormPage title={TITLE} loading={isBusy || centres.loading}>
      <View style={formContainerStyle.container}>
        <View style={formInputStyle.container}>
          <TextInputField
            placeholder="推荐人"
            keyboardType="phone-pad"
            value={salesManTel}
            onChange={(text) => setSalesManTel(typedMobile(text))}
            style={formInputStyle.input}
          />
        </View>
        {isEdit ? (
          cityName ? (
            city
          ) : null
        ) : (
          <AddressPicker
            level={2}
            initAddress={area}
            handleOk={({ province, provinceId, city: name, cityId: id }) => {
              // Replaces the whole area, so a region or street that came with the route doesn't
              // linger beside another city.
              setArea({ province, provinceId, city: name, cityId: id });
              // The operator was picked from the former city's list, so it has to be picked again.
              setChosen(undefined);
            }}
          >
            {city}
          </AddressPicker>
        )}
        <Pressable accessibilityRole="button" onPress={openCentres}>
          <ChoiceLook
            title="运营商"
            value={chosen?.name}
            placeholder={centres.failure ? '加载失败，点击重试' : '请选择运营商'}
          />
        </Pressable>
      </View>
      <FormBar text="提  交" onPress={() => run(submit)} />
      <PickerSheet
        visible={isOpen}
        title="运营商"
        data={offered.map(({ id, name }) => ({ label: name, value: id }))}
        currentValue={chosen?.id}
        handleCancel={() => setIsOpen(false)}
        handleOk={(id) => {
          setIsOpen(false);
          setChosen(offered.find((centre) => centre.id === id));
        }}
      />
    </FormPage>
  );
}
