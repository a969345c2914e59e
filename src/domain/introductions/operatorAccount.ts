import { OperatorAccountKey } from '@/kernel/constants';
import { readParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';

type Account = { mobile: string };

/** The back office's account of the operator who has signed up on this phone. */
export const readOperatorAccount = async (): Promise<string | undefined> =>
  readParam<Account>(await appStorage.get(OperatorAccountKey)).mobile;

export const keepOperatorAccount = (mobile: string) =>
  appStorage.set(OperatorAccountKey, JSON.stringify({ mobile } satisfies Account));
