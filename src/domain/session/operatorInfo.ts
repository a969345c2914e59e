import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { readParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';
import type { OperatorInfo } from './api';

/** The shop in which the user works, as the phone keeps it; empty for a guest. */
export const readOperatorInfo = async (): Promise<Partial<OperatorInfo>> =>
  readParam<OperatorInfo>(await appStorage.get(STORAGE_OPERATOR_INFO));
