import { isWeb } from '@/kernel/platform';
import { settings } from '@/kernel/settings';

/** Whether an operator has display tasks for its shops; the public web client has no way to them. */
export const offersDisplayTasks = (
  operatorIds: readonly unknown[] = [],
  sellerId: number | string | undefined,
) => !(isWeb && settings.environment === 'production') && operatorIds.includes(sellerId);
