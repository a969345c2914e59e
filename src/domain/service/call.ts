import { errorModal } from '@/components/overlay/dialogs';
import { dial } from '@/device/dialler';

/** Opens the phone's dialler; where there is none, shows the number, to be dialled by hand. */
export const call = (number: string | number): Promise<void> =>
  dial(number).catch(() => errorModal('提示', `您的设备不支持该功能，请手动拨打 ${number}`));
