import type { View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { saveToAlbum } from '@/device/album';
import { captureView } from '@/device/capture';
import { checkExternalStoragePermissions } from '@/kernel/permissions';
import { isAndroid } from '@/kernel/platform';

/**
 * Puts a picture of a view, such as a poster, into the phone's album and says how that went. Screens
 * that offer it call `usePermissionDesc`, which explains the permission.
 */
export async function saveView(view: View | null): Promise<void> {
  if (isAndroid && !(await checkExternalStoragePermissions())) return;
  try {
    await saveToAlbum(await captureView(view));
    toast.info('保存成功', 1);
  } catch (error) {
    toast.info(`保存失败\n${error instanceof Error ? error.message : error}`, 1);
  }
}
