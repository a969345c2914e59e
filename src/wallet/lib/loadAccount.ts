import { userWalletGet, viewUserInfo } from '../api';

/** The user's wallet, with the bank account to which it pays out. */
export async function loadAccount() {
  const [wallet, info] = await Promise.all([userWalletGet(), viewUserInfo()]);
  return { ...info?.masgetBankaccountBankWalletInfoResponse, ...wallet };
}

export type Account = Awaited<ReturnType<typeof loadAccount>>;
