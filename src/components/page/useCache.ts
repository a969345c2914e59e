import { useEffect, useState } from 'react';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { appCache } from '@/device/cache';

const MEGABYTE = 1024 * 1024;

/** The size of the app's cache, and a function that clears it after asking `question`. */
export function useCache(question = '确定清除本地缓存？', okText?: string) {
  const [size, setSize] = useState(0);
  useEffect(() => {
    appCache.getSize().then(setSize, console.warn);
  }, []);

  const clear = () =>
    appCache.clear().then(() => {
      toast.info('清除缓存成功');
      setSize(0);
    }, console.warn);

  return {
    text: `${(size / MEGABYTE).toFixed(1)}M`,
    askToClear: () => {
      if (size > 0) showConfirmDialog('提示', question, clear, { activeOk: true, okText });
    },
  };
}
