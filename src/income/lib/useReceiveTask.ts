import { toast } from '@/components/overlay/toast';
import { gainOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { getTaskList, receiveTask } from '../api';

const countOwn = async () =>
  (await getTaskList({ status: '0', pageNo: 1, pageSize: 1 })).total ?? 0;

/** Receives a published task, and then calls `onReceived`. */
export function useReceiveTask(onReceived: () => unknown) {
  const { isBusy: isReceiving, run } = useBusy();
  const receive = (id: number) =>
    run(async () => {
      // Looks among the salesman's own tasks: a task that is no longer offered may also have ended.
      await gainOnce(`task ${id}`, () => receiveTask(id), countOwn);
      // The toast blocks touches: the next task moves up, and a second tap would receive it.
      toast.success('领取成功', 1, undefined, true);
      onReceived();
    });
  return { receive, isReceiving };
}
