/*
 * Returns a function that shows the rule text in a modal, or a fixed notice where the rule is
 * null, undefined or empty.
 */
import { ActivityRulesModal } from '@/components/overlay/ActivityRulesModal';
import { useModal } from '@/components/overlay/ModalProvider';

/** Opens the rules of a deal. */
export function useRules(rule: string | null | undefined, title?: string) {
  const { showMid } = useModal();
  return () =>
    showMid({ content: <ActivityRulesModal title={title} content={rule || '该活动未填写规则'} /> });
}
