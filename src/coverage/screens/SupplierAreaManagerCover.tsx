/*
 * Lets a supplier send, read or take back the terms under which providers carry his goods. The row
 * in the route says which place or provider is meant and in what state; loadCoverBasics turns it
 * into the operators and the first values. An open application is a form whose values pass
 * missingIn and toCoverBody on their way to coverService; a settling or covered one is a plain
 * summary. Sending and withdrawing both end with a toast and with leaving the page, so the state
 * taken from the route isn't renewed here.
 */
import { useEffect } from 'react';
import { ScrollView, Text } from 'react-native';
import { AppForm } from '@/components/form/AppForm';
import { useForm, useFormState } from '@/components/form/Field';
import { toast } from '@/components/overlay/toast';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { ServiceProviderStatus } from '@/domain/supplier/supplierApi';
import { NavigationService } from '@/kernel/navigation';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce, holdsAll, save } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { cancelSend, coverService } from '../api';
import { CoverBar } from '../components/CoverBar';
import { CoverFields } from '../components/CoverFields';
import { CoverHead } from '../components/CoverHead';
import { CoverSummary } from '../components/CoverSummary';
import { loadCoverage } from '../lib/coverage';
import { type CoverForm, loadCoverBasics, missingIn, toCoverBody } from '../lib/coverForm';

const { settling, covered, pending } = ServiceProviderStatus;
/**
 * In these two states the terms can't be edited any more. The withdrawal below uses the same test
 * to recognise an application that was accepted.
 */
const isFixedIn = (status: unknown) => status === settling || status === covered;

/** A supplier asks the providers of a region, or one of them, to sell his goods, and sees what he has asked. */
export default function SupplierAreaManagerCover({
  navigation,
  route,
}: ScreenProps<'SupplierAreaManagerCover'>) {
  const row = route.params;
  const { status, statisticType, statisticId, vendorPartnershipId } = row;
  const isPending = status === pending;
  const isFixed = isFixedIn(status);

  // A link names no region.
  const isKnown = statisticType !== undefined;
  // Without a region there is nothing to load or send, so the supplier goes to the list instead.
  // It is an effect because navigation is a side effect and doesn't belong in rendering.
  useEffect(() => {
    if (!isKnown) NavigationService.replace('SupplierAreaManager');
  }, [isKnown]);
  // Type and id name the place. The row's other fields, its status among them, are left out of the
  // dependencies.
  const basics = useRecord(
    () => (isKnown ? loadCoverBasics(row) : undefined),
    [statisticType, statisticId],
  );
  // Empty until the basics have loaded; both the check and the body of the application need the
  // loaded ids.
  const operatorIds = basics.value?.operators.map(({ id }) => id) ?? [];

  const [form] = useForm<CoverForm>();
  const formState = useFormState(form);
  const { isBusy, run } = useBusy();

  async function submit(values: CoverForm) {
    const missing = missingIn(values, operatorIds);
    if (missing) return toast.info(missing);
    // The ids, joined by commas, also name the sending: operators 1116 and 1121 give "application
    // 1116,1121".
    const application = toCoverBody(values, operatorIds, vendorPartnershipId);
    // Sending the application twice does no harm: the newest terms count.
    await save(`application ${operatorIds}`, () =>
      insist(coverService(application), '提交失败，请重试'),
    );
    // A failed sending doesn't get here, so the form stays open with its values for another try.
    toast.success('提交成功!');
    leave(navigation);
  }

  const withdraw = (id: number) =>
    run(async () => {
      // The second argument finds out what became of a cancel whose answer is in doubt. It says
      // yes just when a row with this type and id is found in a state other than pending, settling
      // or covered. An empty result therefore proves nothing and doesn't count as withdrawn.
      await doOnce(cancelSend(id), async () => {
        const found = await loadCoverage({ state: 0, name: row.statisticName ?? '' });
        // It isn't withdrawn if the provider has accepted it meanwhile.
        return found.some(
          (each) =>
            holdsAll(each, { statisticType, statisticId }) &&
            !isFixedIn(each.status) &&
            each.status !== pending,
        );
      });
      toast.success('取消入驻成功!');
      leave(navigation);
    });
  // A settling partnership can still be taken back although its terms are fixed. With an id,
  // status -2 gives both buttons, 0 the withdrawal alone and 1 no footer; a row without an id has
  // nothing to cancel.
  const canWithdraw = vendorPartnershipId !== undefined && (isPending || status === settling);

  // The page itself doesn't scroll because each branch brings its own scrolling view, and the
  // form's one must lie inside AppForm.
  return (
    <RecordPage
      title="申请覆盖服务商"
      record={basics}
      scrolls={false}
      busy={isBusy || formState.isSending || formState.isBusy}
      footer={
        !isFixed || canWithdraw ? (
          <CoverBar
            onSubmit={isFixed ? undefined : () => form.submit()}
            onWithdraw={canWithdraw ? () => withdraw(vendorPartnershipId) : undefined}
            isSending={isBusy || formState.isSending}
          />
        ) : null
      }
    >
      {({ operators, form: initialValues }) =>
        isFixed ? (
          <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
            <CoverHead row={row} operators={operators} />
            <CoverSummary form={initialValues} />
          </ScrollView>
        ) : (
          <AppForm form={form} initialValues={initialValues} onSubmit={submit}>
            <KeyboardScroll contentStyle={styles.content}>
              <CoverHead row={row} operators={operators} />
              <CoverFields form={form} />
              {isPending ? (
                <Text style={styles.note}>
                  {`提示：服务商未操作入驻，请重新提交${canWithdraw ? '或者取消入驻' : ''}`}
                </Text>
              ) : null}
            </KeyboardScroll>
          </AppForm>
        )
      }
    </RecordPage>
  );
}

const styles = createStyle({
  content: { paddingBottom: 24 },
  note: {
    marginTop: 12,
    marginHorizontal: 12,
    fontSize: 13,
    lineHeight: 19,
    textAlign: 'center',
    color: '#FF7D00',
  },
});
