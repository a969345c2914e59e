/*
 * Decides whether a shop's certification opens as a form or for reading. Without an id, or with no
 * model but 'create', it is a form for new papers, filled with whatever the route gave. Otherwise
 * papers that came with a shop name are used as they are, and the rest are loaded by id in
 * `KnownPapers`. Both ways end in `Papers`, which chooses the view by `model`.
 */
import { RecordPage } from '@/components/page/RecordPage';
import { queryByAuthid } from '@/domain/session/api';
import { correctionOf, userAuthParamOf } from '@/domain/session/userAuth';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { CertificationDetail } from '../components/CertificationDetail';
import { CertificationForm } from '../components/CertificationForm';
import type { Opened } from '../lib/submission';
import { certificationParams } from '../params';

type Props = Pick<ScreenProps<'UserAuth'>, 'navigation'>;

/** A shop's certification: to be sent in, to be corrected, or to be read. */
export default function UserAuth({ navigation, route }: ScreenProps<'UserAuth'>) {
  const { id, model, ...given } = route.params.param ?? {};
  if (!id || !model || model === 'create')
    return <CertificationForm navigation={navigation} opened={given} />;
  const opened = { id, model, ...given };
  // Links name the papers by their id alone, and so does a browser's address after a reload.
  if (!given.shopName) return <KnownPapers navigation={navigation} id={id} model={model} />;
  return <Papers navigation={navigation} opened={opened} />;
}

const Papers = ({ navigation, opened }: Props & { opened: Opened }) =>
  opened.model === 'query' ? (
    <CertificationDetail opened={opened} />
  ) : (
    <CertificationForm navigation={navigation} opened={opened} />
  );

type Known = { id: number; model: 'edit' | 'query' };

function KnownPapers({ navigation, id, model }: Props & Known) {
  const record = useRecord(async () => {
    const papers = await queryByAuthid(id);
    // Loaded papers pass through the same parser as the route's own parameters, so `Papers` gets
    // one shape whichever way they came.
    return certificationParams.UserAuth.param(
      model === 'edit' ? correctionOf(papers) : userAuthParamOf(papers, model),
    );
  }, [id, model]);
  if (record.value) return <Papers navigation={navigation} opened={record.value} />;
  return (
    <RecordPage title={model === 'query' ? '认证详情' : '认证资料'} record={record}>
      {() => null}
    </RecordPage>
  );
}
