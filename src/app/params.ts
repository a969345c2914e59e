import { accountParams } from '@/account/params';
import { designParams } from '@/design/params';
import { developerParams } from '@/developer/params';
import type { ParamReaders } from '@/kernel/param';
import { loginParams } from '@/login/params';

/** What the screens are opened with, one line for each feature. */
export const params: { readonly [route: string]: ParamReaders | undefined } = {
  ...loginParams,
  ...accountParams,
  ...designParams,
  ...developerParams,
};
