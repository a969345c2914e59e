import type { BrandApplication, OperatorApplication } from '@/introduction/api';

/** What guests apply for, too: `visitor` is the session of whoever has asked. */
export type JoiningState = {
  brandApplications: (BrandApplication & { visitor: string })[];
  operatorApplications: OperatorApplication[];
};

export const createJoining = (): JoiningState => ({
  brandApplications: [],
  operatorApplications: [],
});
