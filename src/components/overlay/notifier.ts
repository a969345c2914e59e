import { isConfirmed } from './dialogs';
import { toast } from './toast';

/** Shows the messages of modules that are no components, such as the request client. */
export const notifier = {
  info: (text: string) => toast.info(text),
  fail: (text: string) => void toast.fail(text),
  ask: (question: string, yes: string, no?: string, page?: string) =>
    isConfirmed('提示', question, { okText: yes, cancelText: no, activeOk: true, page }),
};
