import { useRef, useState } from 'react';
import { useEntries } from '@/components/form/interrupted';
import { toast } from '@/components/overlay/toast';
import { keepOperatorAccount, readOperatorAccount } from '@/domain/introductions/operatorAccount';
import { sendSmsForNoRegisterLogin } from '@/domain/session/api';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { addOperatorRegister } from '../api';
import {
  applicationOf,
  type OperatorField,
  type OperatorFields,
  type Problems,
  problemOf,
  problemOfMobile,
  problemsOf,
  type RequiredField,
} from '../lib/operatorForm';
import { useFieldPlaces } from '../lib/useFieldPlaces';
import { FormSheet } from './FormSheet';
import { OperatorSignUpForm } from './OperatorSignUpForm';
import { PillButton } from './PillButton';

/** Lets a company sign up as an operator. Closing the sheet keeps what was typed. */
export function JoinAsOperator() {
  const [isOpen, setOpen] = useState(false);
  const { isBusy, run } = useBusy();
  const [fields, setFields] = useEntries<OperatorFields>({}, isBusy);
  const [problems, setProblems] = useState<Problems>({});
  const { scroll, placeOf, show } = useFieldPlaces<RequiredField>();
  const isInFront = useInFront();
  /** False once the sheet was closed: then the result doesn't open another page. */
  const isWaiting = useRef(false);

  async function open() {
    const mobile = await readOperatorAccount();
    if (!isInFront()) return;
    // A company that has signed up already is shown its account.
    if (mobile) return NavigationService.navigate('OperatorAccountPage', { mobile });
    isWaiting.current = true;
    setOpen(true);
  }
  function close() {
    isWaiting.current = false;
    setOpen(false);
  }

  function change(name: OperatorField, text: string) {
    const next = { ...fields, [name]: text };
    setFields(next);
    if (name === 'remarks') return;
    const judged = name === 'supplyChainRoleOther' ? 'supplyChainRole' : name;
    setProblems({ ...problems, [judged]: problemOf(next, judged) });
  }

  async function sendCode() {
    const { mobile = '' } = fields;
    const problem = problemOfMobile(mobile);
    setProblems({ ...problems, mobile: problem });
    if (problem) throw new Error(problem);
    return sendSmsForNoRegisterLogin(mobile);
  }

  const submit = () =>
    run(async () => {
      const found = problemsOf(fields);
      setProblems(found);
      const [first] = Object.keys(found) as RequiredField[];
      if (first) return show(first);
      if (!(await addOperatorRegister(applicationOf(fields)))) {
        toast.info('提交失败，请稍后重试');
        return;
      }
      const mobile = `u${fields.mobile}`;
      await keepOperatorAccount(mobile);
      setFields({});
      const goesOn = isWaiting.current && isInFront();
      close();
      if (goesOn) NavigationService.navigate('OperatorAccountPage', { mobile });
      else toast.success('已提交成功');
    });

  return (
    <>
      <PillButton title="我要加入" onPress={open} />
      <FormSheet
        ref={scroll}
        visible={isOpen}
        title="填写资料"
        maskClosable={isNative}
        onClose={close}
        submitText="立即提交"
        onSubmit={submit}
        isSending={isBusy}
      >
        <OperatorSignUpForm
          fields={fields}
          problems={problems}
          onChange={change}
          placeOf={placeOf}
          sendCode={sendCode}
        />
      </FormSheet>
    </>
  );
}
