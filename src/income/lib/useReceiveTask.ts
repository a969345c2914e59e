import { toast } from '@/components/overlay/toast';
import { gainOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { getTaskList, receiveTask } from '../api';

const countOwn = async () =>
  (await getTaskList({ status: '0', pageNo: 1, pageSize: 1 })).total ?? 0;

/** Takes on a task that was published; `onReceived` follows at once. */
export function useReceiveTask(onReceived: () => unknown) {
  const { isBusy: isReceiving, run } = useBusy();
  const receive = (id: number) =>
    run(async () => {
      // That it is no longer offered tells nothing: it may have ended.
      await gainOnce(`task ${id}`, () => receiveTask(id), countOwn);
      // The list moves up meanwhile: the second tap of two would take on the next task.
      toast.success('领取成功', 1, undefined, true);
      onReceived();
    });
  return { receive, isReceiving };
}
