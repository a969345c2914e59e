import type { OperatorInfo } from '@/domain/session/userApi';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { readParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';

/** The current shop with its operator; empty for those who have none. */
export const readRelation = async () =>
  readParam<OperatorInfo>(await appStorage.get(STORAGE_OPERATOR_INFO));
