/*
 * Collects a supplier's papers and sends them as one record. The form store holds the values; the
 * chosen business model, and whether a licence was read, decide through `fieldsOf` which fields
 * there are. A change of model resets the store and mounts the fields anew, while a licence that
 * passes writes its company name and number back into the store. On submit the values become a
 * record, the platform receives it, the model is stored on the device and the screen is left, in
 * that order.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DataForm } from '@/components/form/dataForm/DataForm';
import { useFieldValue, useForm, useFormState } from '@/components/form/Field';
import { toast } from '@/components/overlay/toast';
import { GradientView } from '@/components/page/GradientView';
import { Header } from '@/components/page/Header';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { type ManagementModel, ManagementModelEnum } from '@/domain/supplier/managementModels';
import type { ScreenProps } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import { businessModeKey } from '@/kernel/supplierConstants';
import { updateVendorByChannel } from '../supplier/api';
import { BottomBar } from '../supplier/BottomBar';
import type { Passed } from '../supplier/CertificatePicture';
import { FormItems } from '../supplier/FormItems';
import { fieldsOf } from '../supplier/formConfig';
import { InformationPrompt } from '../supplier/InformationPrompt';
import { type QualificationForm, toQualification } from '../supplier/qualification';
import { SelectType } from '../supplier/SelectType';

/**
 * Each reset starts from this, so nothing but the model outlives a change: pictures and whatever
 * was read from a licence are dropped.
 */
const emptyForm = (businessMode: ManagementModel): QualificationForm => ({
  businessMode,
  attachmentUrl: [],
});

/** The form in which a new supplier sends his papers. */
export default function AuthenticationInformation({
  navigation,
}: ScreenProps<'AuthenticationInformation'>) {
  const [form] = useForm<QualificationForm>(emptyForm(ManagementModelEnum.BRAND));
  const model = useFieldValue(form, 'businessMode') ?? ManagementModelEnum.BRAND;
  // Tests for `undefined` and not for emptiness: a licence on which no name was found sets '',
  // which still counts as read, so the name can be typed in.
  const isLicenceRead = useFieldValue(form, 'companyName') !== undefined;
  // Makes the fields anew for each choice, even of the same business model.
  const [turn, setTurn] = useState(0);
  const { isBusy, isSending } = useFormState(form);

  function change(next: ManagementModel) {
    form.resetFields(emptyForm(next));
    setTurn(turn + 1);
  }

  function fillIn({ data }: Passed) {
    const { companyName = '', socialCreditCode = '' } = data?.licenseInfo ?? {};
    form.setFieldsValue({ companyName, tin: socialCreditCode });
  }

  // `DataForm` and `FormItems` get this same list, so they can't disagree about which fields
  // exist.
  const fields = fieldsOf(model, isLicenceRead, fillIn);

  async function send(values: QualificationForm) {
    const record = toQualification(values);
    // Returns before the request, so the form keeps its values and the missing side can be added.
    if (model === ManagementModelEnum.PERSONAL && !record.identificationBackUrl) {
      toast.info('身份证背面图片未上传,请上传后再提交');
      return;
    }
    // When this throws, the steps below don't run: no model is stored and the form stays open for
    // another try.
    await updateVendorByChannel(record);
    await appStorage.set(businessModeKey, String(model));
    toast.info('提交资料成功');
    leave(navigation);
  }

  return (
    <SafePage bottomColor="#fff">
      <GradientView isVertical start="#D6E6FF" end="#F7F8FA" style={styles.page}>
        <Header title="填写资料" headerStyle={styles.header} headerLeftIconColor="#1D2129" />
        <DataForm form={form} fields={fields} onSubmit={send}>
          <View style={styles.page}>
            <KeyboardScroll>
              <InformationPrompt />
              <View style={styles.card}>
                <SelectType name="businessMode" onChange={change} />
                <FormItems key={turn} formConfig={fields} />
              </View>
            </KeyboardScroll>
          </View>
          <BottomBar submit={form.submit} />
        </DataForm>
      </GradientView>
      <LoadingOverlay loading={isBusy || isSending} />
    </SafePage>
  );
}

const styles = createStyle({
  page: { flex: 1 },
  header: { backgroundColor: 'transparent' },
  card: {
    flexGrow: 1,
    padding: 16,
    paddingBottom: 32,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '$white',
  },
});
