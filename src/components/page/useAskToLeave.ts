import { isConfirmed } from '@/components/overlay/dialogs';
import { NavigationService } from '@/kernel/navigation';
import { useHardwareBack } from './useHardwareBack';

/**
 * Asks whoever has filled in a form before it is left by the phone's back key, or by its arrow, for
 * which this answers the handler. The question may tell what else leaving means. `onAsk` gets a promise
 * that ends with the answer: what is being sent meanwhile can wait for it.
 */
export function useAskToLeave(
  isChanged: boolean,
  leave: () => unknown = NavigationService.pop,
  question = '确定要返回吗？ \n 返回后填写内容将会被清空',
  onAsk?: (answer: Promise<unknown>) => unknown,
) {
  const back = () => {
    if (!isChanged) return leave();
    const answer = isConfirmed('提示', question, {
      cancelText: '确定',
      okText: '继续填写',
      activeOk: true,
    }).then((stays) => {
      if (stays === false) leave();
    });
    onAsk?.(answer);
  };
  useHardwareBack(back);
  return back;
}
