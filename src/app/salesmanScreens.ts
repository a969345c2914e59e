import customers from '@/customers/screens';
import income from '@/income/screens';
import invitation from '@/invitation/screens';
import type { Screens } from '@/kernel/routes';
import team from '@/team/screens';

export default { ...customers, ...income, ...team, ...invitation } satisfies Screens;
