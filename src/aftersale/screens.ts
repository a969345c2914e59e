import type { Screens } from '@/kernel/routes';

export default {} satisfies Screens;
