import { notify } from '@/kernel/notify';

/** Few pay several orders at once: the sheet comes when it is wanted. Nothing, where it can't. */
export const loadMergePayDialog = () =>
  import('./MergePayDialog').then(
    ({ MergePayDialog }) => MergePayDialog,
    () => void notify.fail('加载失败，请重试'),
  );
