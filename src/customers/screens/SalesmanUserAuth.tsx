/*
 * Loads a shop's papers along with the salesman's current rights and two settings, and works out
 * from them which access the form gives. As long as there is no value, RecordPage takes the form's
 * place. The form gets the record's reload, and with it the access is worked out anew.
 */
import { RecordPage } from '@/components/page/RecordPage';
import { queryByAuthid } from '@/domain/session/api';
import type { Id } from '@/kernel/id';
import { NO_ANSWER, quietly } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { PapersForm } from '../components/PapersForm';
import { accessTo, accessToChannel } from '../lib/papers';
import { checkBusinessLicense, getZupEnable } from '../papersApi';

/** A salesman reviews the papers of a shop, corrects them, or completes its address. */
export default function SalesmanUserAuth({ navigation, route }: ScreenProps<'SalesmanUserAuth'>) {
  const { authId, ...wanted } = route.params.param;
  const record = useRecord(() => loadPapers(authId), [authId]);
  if (!record.value)
    return (
      <RecordPage title="认证资料" record={record}>
        {() => null}
      </RecordPage>
    );
  const { papers, rights, ...operator } = record.value;
  // It is also part of the form's key: when a reload changes the access, React builds a new form,
  // and whatever the old one held in its state is gone.
  const access = accessTo(papers, rights, wanted);
  return (
    <PapersForm
      key={`${authId} ${access}`}
      navigation={navigation}
      papers={papers}
      access={access}
      channelAccess={accessToChannel(papers, rights, access)}
      reload={record.reload}
      {...operator}
    />
  );
}

async function loadPapers(authId: Id) {
  // A setting that can't be fetched counts as not set, like one that is null, so it doesn't keep
  // the papers from opening.
  const isSet = (ask: () => Promise<boolean | null>) => quietly(ask).catch(() => false);
  const [papers, isUserKnown, hasStoreCodes, needsLicence] = await Promise.all([
    queryByAuthid(authId),
    // His rights may have changed since he logged in.
    store.reload('user'),
    isSet(getZupEnable),
    isSet(checkBusinessLicense),
  ]);
  // Without the user his rights are unknown, which is a failure of the loading. Missing papers are
  // none: they give undefined, a record that is absent.
  if (!isUserKnown) throw new Error(NO_ANSWER);
  if (!papers) return undefined;
  // Has to be read after the reload above, or it would give the rights from before.
  const rights = store.get('user')?.extra;
  return { papers, rights, hasStoreCodes: !!hasStoreCodes, needsLicence: !!needsLicence };
}
