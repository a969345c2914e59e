import { showConfirmDialog } from '@/components/overlay/dialogs';
import { NavigationService } from '@/kernel/navigation';
import { useHardwareBack } from './useHardwareBack';

/**
 * Asks whoever has filled in a form before it is left by the phone's back key, or by its arrow, for
 * which this answers the handler.
 */
export function useAskToLeave(isChanged: boolean, leave: () => unknown = NavigationService.pop) {
  const back = () => {
    if (!isChanged) return leave();
    showConfirmDialog('提示', '确定要返回吗？ \n 返回后填写内容将会被清空', leave);
  };
  useHardwareBack(back);
  return back;
}
