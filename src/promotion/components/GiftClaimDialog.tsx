/*
 * Asks for confirmation and then sends one of two changes to a gift portion: a new mobile number
 * or the cancelled status. The same change object is handed to doOnce, together with a lookup of
 * the portion, and to the parent through onChange after the sending has succeeded. Confirming
 * never calls onClose, so closing the dialog after a success is up to the parent.
 */
import { useState } from 'react';
import { TextInputField } from '@/components/form/TextInputField';
import { OperationContent } from '@/components/overlay/OperationContent';
import { PublicModal } from '@/components/overlay/PublicModal';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { reloadIfRefused } from '@/kernel/request';
import { doOnce, save } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { CLAIM, canalForward, editForward, findForwards, type GiftForward } from '../giftApi';

export type GiftTask = 'change' | 'cancel';
/**
 * Holds just the fields that change, so the parent can merge it into the portion it has.
 */
type Change = Partial<GiftForward>;

type Props = {
  task: GiftTask;
  portion: GiftForward;
  giftOrderId: number;
  onChange: (change: Change) => unknown;
  /** Called after a refusal, as the set may have changed. */
  onRefused: () => unknown;
  onClose: () => unknown;
};

/** Changes the receiver of a set that nobody has claimed, or cancels the set. */
export function GiftClaimDialog({ task, portion, giftOrderId, ...props }: Props) {
  const { id } = portion;
  // Starts empty rather than with the present number, so confirming an untouched field ends in the
  // toast below.
  const [mobile, setMobile] = useState('');
  const isCancel = task === 'cancel';
  const change: Change = isCancel ? { status: CLAIM.cancelled } : { mobile };
  const { isBusy, run } = useBusy();
  const confirm = () =>
    run(async () => {
      // A number that is empty or only spaces stops here: nothing is sent, and the dialog stays
      // open.
      if (!isCancel && !mobile.trim()) return void toast.info('请输入手机号');
      // Reads the portions of the order afresh and picks this one by its id; the result is
      // undefined if the order doesn't list it.
      const find = async () => (await findForwards(giftOrderId)).find((each) => each.id === id);
      // Wrapped in a function, so nothing is sent until save calls it. The cancellation below
      // calls doOnce directly instead.
      const edit = () => doOnce(editForward({ id, mobile, giftOrderId }), find, change);
      // Cancelling pays money back, so it is never repeated automatically.
      const sending = isCancel
        ? doOnce(canalForward({ id }), find, change)
        : save(`gift ${id}`, edit);
      // onChange must stay behind this await: if it throws, the parent's portion is left as it
      // was.
      await reloadIfRefused(sending, props.onRefused);
      props.onChange(change);
    });
  // While a change is being sent, the dialog can't be closed.
  const close = () => isBusy || props.onClose();
  // The modal's own closing and the 取消 button share close, so neither gets round the lock during
  // sending.
  return (
    <PublicModal
      visible
      onClose={close}
      modalStyle={isCancel ? styles.cancel : styles.change}
      content={
        <OperationContent
          title={isCancel ? '是否作废这一份礼品？' : '修改领取人手机号'}
          body={
            isCancel ? (
              '确认后此份礼品费用将原路返还'
            ) : (
              <TextInputField
                autoFocus
                keyboardType="phone-pad"
                placeholder="请输入手机号"
                editable={!isBusy}
                value={mobile}
                onChangeText={setMobile}
                style={styles.field}
              />
            )
          }
          btns={[
            { label: '取消', action: close },
            { label: '确定', type: 'danger', loading: isBusy, action: confirm },
          ]}
        />
      }
    />
  );
}

const styles = createStyle({
  change: { width: 320, height: 200 },
  cancel: { width: 320, height: 180 },
  field: {
    height: 44,
    marginTop: 4,
    paddingHorizontal: 12,
    borderRadius: 6,
    fontSize: 16,
    backgroundColor: '$fill',
  },
});
