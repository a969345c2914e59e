import { useNeedsLogin } from '@/account/lib/useNeedsLogin';
import { RecordPage } from '@/components/page/RecordPage';
import { queryByAuthid } from '@/domain/session/userApi';
import { userAuthParamOf } from '@/domain/session/userAuth';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { CertificationDetail } from '../components/CertificationDetail';
import { CertificationForm } from '../components/CertificationForm';
import type { Opened } from '../lib/submission';
import { certificationParams } from '../params';

type Props = Pick<ScreenProps<'UserAuth'>, 'navigation'>;

/** A shop's certification: to be sent in, to be corrected, or to be read. */
export default function UserAuth({ navigation, route }: ScreenProps<'UserAuth'>) {
  const { param, authId, model, ...invitation } = route.params;
  // A guest could fill in all of it, and send nothing.
  useNeedsLogin();
  // A browser's address tells no phone numbers: after a reload the papers are asked for again.
  if (!param && authId && model)
    return <KnownPapers navigation={navigation} authId={authId} model={model} />;
  return <Papers navigation={navigation} opened={param ?? invitation} />;
}

const Papers = ({ navigation, opened }: Props & { opened: Opened }) =>
  opened.model === 'query' ? (
    <CertificationDetail opened={opened} />
  ) : (
    <CertificationForm navigation={navigation} opened={opened} />
  );

type Known = { authId: number; model: 'edit' | 'query' };

function KnownPapers({ navigation, authId, model }: Props & Known) {
  const record = useRecord(async () => {
    const papers = await queryByAuthid(authId);
    // Sent in or approved since, they would fall back under review.
    const isToCorrect = model === 'edit' && papers.authenticationStatus === '2';
    return certificationParams.UserAuth.param(
      userAuthParamOf(papers, isToCorrect ? 'edit' : 'query'),
    );
  }, [authId, model]);
  if (record.value) return <Papers navigation={navigation} opened={record.value} />;
  return (
    <RecordPage title={model === 'query' ? '认证详情' : '认证资料'} record={record}>
      {() => null}
    </RecordPage>
  );
}
