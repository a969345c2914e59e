import type { BrandApplication, OperatorApplication } from '@/introduction/api';

/** Applications that need no account. The mobile number tells who has sent them. */
export type JoiningState = {
  brandApplications: BrandApplication[];
  operatorApplications: OperatorApplication[];
};

export const createJoining = (): JoiningState => ({
  brandApplications: [],
  operatorApplications: [],
});
