/*
 * Tells whether the stored user has an id and the `sourceType` "SalesMan".
 */
import { useCommonData } from '@/kernel/store';

export const useIsSalesman = () =>
  useCommonData(({ user }) => Boolean(user?.id && user.sourceType === 'SalesMan'));
