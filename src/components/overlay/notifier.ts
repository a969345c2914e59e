import { isConfirmed } from './dialogs';
import { toast } from './toast';

/** How the request client and whatever else is no component speaks to people. */
export const notifier = {
  info: (text: string) => toast.info(text),
  fail: (text: string) => void toast.fail(text),
  ask: (question: string, yes: string, no?: string, page?: string) =>
    isConfirmed('提示', question, { okText: yes, cancelText: no, activeOk: true, page }),
};
