import { RecordPage } from '@/components/page/RecordPage';
import type { ScreenProps } from '@/kernel/routes';
import { CertificationForm } from '../components/CertificationForm';
import { useApplication } from '../lib/useApplication';

const TITLE = '会员认证';

/** An application for the partner programme: to be sent in, under review, or to be corrected. */
export default function PartnerRegist({ navigation, route }: ScreenProps<'PartnerRegist'>) {
  const application = useApplication('PartnerRegist', route.params.param);
  const { value, setValue } = application;
  if (!value)
    return (
      <RecordPage title={TITLE} record={application}>
        {() => null}
      </RecordPage>
    );
  return (
    <CertificationForm
      // A new key empties the form, but only when the platform asks for something else.
      key={`${value.model} ${value.isEdit}`}
      title={TITLE}
      navigation={navigation}
      application={value}
      onRefused={application.reload}
      onSent={(sent) =>
        setValue((held) => ({ ...held, ...sent, model: 'edit', status: '0', isEdit: false }))
      }
    />
  );
}
