import { useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { doOnce } from '@/kernel/sending/doOnce';
import { useSubmit } from '@/kernel/useSubmit';
import { getTaskData, receiveTask } from '../api';

/** Takes on a task that was published; `onReceived` follows at once. */
export function useReceiveTask(onReceived: () => unknown) {
  const [isReceiving, setReceiving] = useState(false);
  const receive = useSubmit(
    async (id: number) => {
      setReceiving(true);
      await doOnce(
        () => receiveTask(id),
        // It is offered once.
        async () => !(await getTaskData())?.some((task) => task.id === id),
      ).finally(() => setReceiving(false));
      toast.success('领取成功', 1);
      onReceived();
    },
    () => {},
  );
  return { receive, isReceiving };
}
