import { notify } from '@/kernel/notify';

/** Loads the sheet only when it opens, as few users need it. Undefined after a failure. */
export const loadMergePayDialog = () =>
  import('./MergePayDialog').then(
    ({ MergePayDialog }) => MergePayDialog,
    () => void notify.fail('加载失败，请重试'),
  );
