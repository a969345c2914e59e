import { toast } from '@/components/overlay/toast';
import { type MiniProgram, openMiniProgram } from '@/device/otherApps';

/** Opens a mini program, or says where it is found: not every build can open one. */
export function visitMiniProgram(page: MiniProgram, open = openMiniProgram): void {
  if (!open(page)) toast.info('当前版本无法打开小程序，请在微信中搜索', 3);
}
