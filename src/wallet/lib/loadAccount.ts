import { userWalletGet, viewUserInfo } from '../api';

/** The user's wallet with the account that it is settled to. */
export async function loadAccount() {
  const [wallet, info] = await Promise.all([userWalletGet(), viewUserInfo()]);
  return { ...info?.masgetBankaccountBankWalletInfoResponse, ...wallet };
}

export type Account = Awaited<ReturnType<typeof loadAccount>>;
