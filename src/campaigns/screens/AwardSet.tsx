/*
 * Edits up to three award steps on a working copy and hands them back on saving. Each step carries
 * a key while it is on this page; `toDraft` adds it on the way in, and `told` leaves it out on the
 * way back. Leaving is guarded by comparing `told` with the list that was passed in.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { sameContent } from '@/components/form/path';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { useAskToLeave } from '@/components/page/useAskToLeave';
import { createStyle } from '@/components/theme';
import type { ScreenProps } from '@/kernel/routes';
import { AmountField } from '../components/AmountField';
import { ChosenCard } from '../components/ChosenCard';
import { Row } from '../components/Row';
import { SubmitBar } from '../components/SubmitBar';
import { type AwardStep, awardFault, MOST_STEPS } from '../lib/awards';
import { useHandOver } from '../lib/useHandOver';

/** Sets what operators earn for each share of their task. */
export default function AwardSet({ route }: ScreenProps<'AwardSet'>) {
  const { awardList = [], setAwardList } = route.params;
  // The function form matters: `toDraft` draws a new key on each call, so it should run for the
  // first render and not again on later ones.
  const [steps, setSteps] = useState(() => awardList.map(toDraft));
  const handOver = useHandOver();
  // Without the keys, the steps have the same shape as `awardList`. Otherwise an untouched page
  // would differ from it, and the opener would receive fields it doesn't know.
  const told = steps.map(({ rateInput, moneyInput }) => ({ rateInput, moneyInput }));
  const back = useAskToLeave(!sameContent(told, awardList));
  // Steps are found by key and not by position, since removing one shifts those after it.
  const change = (key: number, changes: Partial<AwardStep>) =>
    setSteps(steps.map((step) => (step.key === key ? { ...step, ...changes } : step)));

  // An empty list passes, because the loop in `awardFault` has nothing to reject; removing all
  // awards can thus be saved. A step just added has empty texts, which `Number` turns into 0, so
  // it is refused until both are filled.
  function save() {
    const fault = awardFault(steps);
    if (fault) toast.info(fault);
    else handOver(() => setAwardList?.(told));
  }

  return (
    <FormPage
      title="奖励设置"
      onLeftClick={back}
      headerLeftIconColor="#333"
      footer={<SubmitBar title="保存" onPress={save} />}
    >
      {steps.map(({ key, rateInput, moneyInput }) => (
        <ChosenCard key={key} onRemove={() => setSteps(steps.filter((step) => step.key !== key))}>
          <Row label="任务达成比例">
            <AmountField
              isWide
              label="任务达成比例"
              placeholder="请输入完成比例"
              value={rateInput}
              onChange={(text) => change(key, { rateInput: text })}
              unit="%"
            />
          </Row>
          <Row label="奖励金额">
            <AmountField
              isWide
              label="奖励金额"
              value={moneyInput}
              onChange={(text) => change(key, { moneyInput: text })}
              unit="元"
            />
          </Row>
        </ChosenCard>
      ))}
      {steps.length < MOST_STEPS ? (
        <View style={styles.more}>
          <ActionButton
            actionText="添加阶梯奖励"
            onPress={() => setSteps([...steps, toDraft({ rateInput: '', moneyInput: '' })])}
            styles={styles.add}
            textStyle={styles.addText}
          />
        </View>
      ) : null}
    </FormPage>
  );
}

/**
 * The counter belongs to the module, so keys also stay distinct between openings of the page.
 */
let lastKey = 0;
/** Adds a key for React: steps can be removed, and two can be equal. */
const toDraft = (step: AwardStep) => ({ ...step, key: ++lastKey });

const styles = createStyle({
  more: { alignItems: 'center' },
  add: { height: 40, paddingHorizontal: 16, borderColor: '$brand_color' },
  addText: { fontSize: 15, color: '$brand_color' },
});
