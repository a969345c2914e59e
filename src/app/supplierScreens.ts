/*
 * Merges four screen maps and one certification screen into a single map; a later entry wins over
 * an earlier one of the same name.
 */
import campaigns from '@/campaigns/screens';
import coverage from '@/coverage/screens';
import dashboard from '@/dashboard/screens';
import type { Screens } from '@/kernel/routes';
import supplier from '@/supplier/screens';

export default {
  ...supplier,
  ...campaigns,
  ...dashboard,
  ...coverage,
  // The module is required when this function is called, not when the map is built.
  AuthenticationInformation: () => require('@/certification/screens/AuthenticationInformation'),
} satisfies Screens;
