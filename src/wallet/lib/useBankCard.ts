import { useEffect, useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { readParam, writeParam } from '@/kernel/param';
import { useSubmit } from '@/kernel/useSubmit';
import { bankaccountQuery } from '../api';

/** A settlement card with its branch and the branch's interbank code. */
export type BankCard = { bankaccount: string; bank: string; bankcode: string };

const CHOSEN = 'ylqbbankcardno';

/** Hands the branch that was chosen on the search page to the form that opened it. */
export const chooseBranch = (card: BankCard) => deviceEvents.emit(CHOSEN, JSON.stringify(card));

/**
 * The card of a wallet's form. A company searches for its branch on a page of its own, a person's is
 * found by the number. Another number has another branch: money sent to the old one goes astray.
 */
export function useBankCard(isCompany: boolean, initial: Partial<BankCard>) {
  const [card, setCard] = useState<BankCard>({
    bankaccount: initial.bankaccount ?? '',
    bank: initial.bank ?? '',
    bankcode: initial.bankcode ?? '',
  });
  const [isLooking, setLooking] = useState(false);

  useEffect(() => {
    const listener = deviceEvents.addListener(CHOSEN, (text) => {
      const { bankaccount = '', bank = '', bankcode = '' } = readParam<BankCard>(text);
      setCard({ bankaccount, bank, bankcode });
    });
    return () => listener.remove();
  }, []);

  const setNumber = (bankaccount: string) => setCard({ bankaccount, bank: '', bankcode: '' });

  const lookUp = useSubmit(async () => {
    const { bankaccount, bank } = card;
    if (isCompany) {
      const param = writeParam({ bankaccounts: bankaccount, banks: bank });
      NavigationService.navigate('YLQBBankCodeList', { param });
      return;
    }
    if (!bankaccount) {
      toast.info('卡号不能为空', 2);
      return;
    }
    setLooking(true);
    const found = await bankaccountQuery({ bankaccount }).catch(() => null);
    setLooking(false);
    const { bankname = '', bankcode = '' } = found ?? {};
    setCard((now) =>
      now.bankaccount === bankaccount ? { bankaccount, bank: bankname, bankcode } : now,
    );
  });

  return { card, setNumber, lookUp, isLooking };
}
