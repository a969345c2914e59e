import { useEffect } from 'react';
import { useFieldValue } from '@/components/form/Field';
import type { FormInstance } from '@/components/form/formStore';
import { toast } from '@/components/overlay/toast';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { readParam, writeParam } from '@/kernel/param';
import { useBusy } from '@/kernel/useBusy';
import { bankaccountQuery } from '../api';

/** The card to which the wallet pays out, with its branch and the branch's interbank code. */
export type BankCard = { bankaccount: string; bank: string; bankcode: string };

const CHOSEN = 'ylqbbankcardno';

/** Hands the branch chosen on the search page to the form that opened that page. */
export const chooseBranch = (card: BankCard) => deviceEvents.emit(CHOSEN, JSON.stringify(card));

/**
 * The card fields of a wallet's form. A company searches for its branch on another page; a person's branch is
 * found by the card number. A new number clears the branch, as money could go astray otherwise.
 */
export function useBankCard(form: FormInstance<Partial<BankCard>>, isCompany: boolean) {
  const bankaccount = useFieldValue(form, 'bankaccount') ?? '';
  const bank = useFieldValue(form, 'bank') ?? '';
  const bankcode = useFieldValue(form, 'bankcode') ?? '';
  const { isBusy: isLooking, run } = useBusy();

  useEffect(() => {
    const listener = deviceEvents.addListener(CHOSEN, (text) => {
      form.setFieldsValue(readParam<BankCard>(text));
    });
    return () => listener.remove();
  }, []);

  const setNumber = (typed: string) =>
    form.setFieldsValue({ bankaccount: typed, bank: '', bankcode: '' });

  async function lookUp() {
    if (isCompany) {
      const param = writeParam({ bankaccounts: bankaccount, banks: bank });
      NavigationService.navigate('YLQBBankCodeList', { param });
      return;
    }
    if (!bankaccount) {
      toast.info('卡号不能为空', 2);
      return;
    }
    const found = await bankaccountQuery({ bankaccount }).catch(() => null);
    if (form.getFieldValue('bankaccount') === bankaccount)
      form.setFieldsValue({ bank: found?.bankname ?? '', bankcode: found?.bankcode ?? '' });
  }

  return { card: { bankaccount, bank, bankcode }, setNumber, lookUp: () => run(lookUp), isLooking };
}
