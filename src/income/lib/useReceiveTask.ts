import { useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { gainOnce } from '@/kernel/sending';
import { useSubmit } from '@/kernel/useSubmit';
import { getTaskList, receiveTask } from '../api';

const countOwn = async () =>
  (await getTaskList({ status: '0', pageNo: 1, pageSize: 1 })).total ?? 0;

/** Takes on a task that was published; `onReceived` follows at once. */
export function useReceiveTask(onReceived: () => unknown) {
  const [isReceiving, setReceiving] = useState(false);
  const receive = useSubmit(async (id: number) => {
    setReceiving(true);
    // That it is no longer offered tells nothing: it may have ended.
    const sent = gainOnce(`task ${id}`, () => receiveTask(id), countOwn);
    await sent.finally(() => setReceiving(false));
    toast.success('领取成功', 1);
    onReceived();
  });
  return { receive, isReceiving };
}
