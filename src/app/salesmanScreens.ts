/*
 * Merges the screen maps of customers and team; where both hold a name, team's entry wins.
 */
import customers from '@/customers/screens';
import type { Screens } from '@/kernel/routes';
import team from '@/team/screens';

export default { ...customers, ...team } satisfies Screens;
