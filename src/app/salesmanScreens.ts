import customers from '@/customers/screens';
import invitation from '@/invitation/screens';
import type { Screens } from '@/kernel/routes';
import team from '@/team/screens';

export default { ...customers, ...team, ...invitation } satisfies Screens;
