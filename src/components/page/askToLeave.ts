import { findFilling } from '@/components/form/filled';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { NavigationService } from '@/kernel/navigation';

const EMPTIED = '返回后填写内容将会被清空';
const LOST = `确定要返回吗？ \n ${EMPTIED}`;
const ARRIVES = '返回后内容仍会提交';
const ON_ITS_WAY = `正在提交，确定要返回吗？ \n ${ARRIVES}`;

/**
 * Asks whether to leave the page in front. `close` takes the question back. `answer` resolves when the
 * question has closed, with true if the page has gone without an answer, as by a notice.
 */
export function askToLeave(leave: () => unknown, question = LOST) {
  const page = NavigationService.getPageKey();
  let tell = (_isGone: boolean) => {};
  const answer = new Promise<boolean>((done) => {
    tell = done;
  });
  const end = () => tell(page !== undefined && NavigationService.placeOf(page) === 'gone');
  const dialog = showConfirmDialog('提示', question, end, {
    cancelText: '确定',
    onCancel() {
      tell(false);
      leave();
    },
    okText: '继续填写',
    activeOk: true,
    onGone: end,
  });
  const close = () => {
    dialog.close();
    end();
  };
  return { answer, close };
}

/**
 * For a page with a question of its own: a sentence on what leaving does to its unsaved input; blank if
 * there is none.
 */
export function consequence(): string {
  const { isFilled, isSending } = findFilling(NavigationService.getPageKey())?.getState() ?? {};
  if (!isFilled) return '';
  return isSending ? ARRIVES : EMPTIED;
}

/** If leaving the page in front would lose unsaved input, asks first and returns true. */
export function asksFirst(leave: () => unknown): boolean {
  const filling = findFilling(NavigationService.getPageKey());
  if (!filling) return false;
  const { isSending } = filling.getState();
  const question = askToLeave(leave, isSending ? ON_ITS_WAY : LOST);
  // After a change of `isSending` the question is no longer true.
  const stop = filling.subscribe(() => {
    if (filling.getState().isSending === isSending) return;
    stop();
    question.close();
  });
  return true;
}
