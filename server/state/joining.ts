import type { BrandApplication, OperatorApplication } from '@/introduction/api';

/** What anybody can apply for, also without an account: his mobile number says who he is. */
export type JoiningState = {
  brandApplications: BrandApplication[];
  operatorApplications: OperatorApplication[];
};

export const createJoining = (): JoiningState => ({
  brandApplications: [],
  operatorApplications: [],
});
