import { showConfirmDialog } from '@/components/overlay/dialogs';
import { NavigationService } from '@/kernel/navigation';
import { useHardwareBack } from './useHardwareBack';

/**
 * Asks whoever has filled in a form before it is left by the phone's back key, or by its arrow, for
 * which this answers the handler. The question may tell what else leaving means.
 */
export function useAskToLeave(
  isChanged: boolean,
  leave: () => unknown = NavigationService.pop,
  question = '确定要返回吗？ \n 返回后填写内容将会被清空',
) {
  const back = () => {
    if (!isChanged) return leave();
    showConfirmDialog('提示', question, undefined, {
      cancelText: '确定',
      onCancel: leave,
      okText: '继续填写',
      activeOk: true,
    });
  };
  useHardwareBack(back);
  return back;
}
