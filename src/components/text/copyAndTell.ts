import { toast } from '@/components/overlay/toast';
import { copyText } from '@/device/clipboard';

/** Puts a text on the clipboard and says so, or says that the system refused it. */
export const copyAndTell = (text: string, done = '复制成功') =>
  copyText(text).then(
    () => void toast.success(done),
    () => void toast.fail('复制失败'),
  );
