import { toast } from '@/components/overlay/toast';
import { dial } from '@/device/dialler';

/** Opens the phone's dialler, or says why it can't. */
export const call = (number: string | number): Promise<void> =>
  dial(number).catch((error: Error) => void toast.info(`出错了：${error.message}`, 1.5));
