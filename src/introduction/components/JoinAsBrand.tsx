import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { sameContent } from '@/components/form/path';
import { KitIcon } from '@/components/icons/KitIcon';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes } from '@/components/theme';
import { useBusy } from '@/kernel/useBusy';
import {
  type BrandFields,
  brandChecks,
  firstWrong,
  noBrand,
  readSentBrand,
  sendBrand,
} from '../lib/brandApplication';
import { useFieldPlaces } from '../lib/useFieldPlaces';
import { BrandJoinForm } from './BrandJoinForm';
import { BrandJoinSubmittedView } from './BrandJoinSubmittedView';
import { FormSheet } from './FormSheet';
import { PillButton } from './PillButton';

type Name = keyof BrandFields;

/** Lets a brand apply, and later see and change what it has sent. */
export function JoinAsBrand() {
  const [sent, setSent] = useState<BrandFields>();
  const [isOpen, setOpen] = useState(false);
  const [showsSent, setShowsSent] = useState(false);
  const [fields, setFields] = useState(noBrand);
  const [marked, setMarked] = useState<Name[]>([]);
  const { isBusy, run } = useBusy();
  const { scroll, placeOf, show } = useFieldPlaces<Name>();
  useEffect(() => {
    readSentBrand().then(setSent);
  }, []);

  const close = () => setOpen(false);
  const mark = (name: Name, isMarked: boolean) =>
    setMarked((last) => [...last.filter((each) => each !== name), ...(isMarked ? [name] : [])]);

  function open() {
    // While an application is being sent, the sheet shows it as it is.
    if (!isBusy) {
      setFields(sent ?? noBrand);
      setMarked([]);
      setShowsSent(Boolean(sent));
    }
    setOpen(true);
  }

  const submit = () =>
    run(async () => {
      const wrong = firstWrong(fields);
      if (wrong) {
        mark(wrong, true);
        show(wrong);
        toast.info(brandChecks[wrong].problem);
        return;
      }
      setSent(await sendBrand(fields));
      close();
      toast.success('已提交成功');
    });

  return (
    <>
      <PillButton title={sent ? '查看已填信息' : '我要加入'} onPress={open} />
      {sent && showsSent ? (
        <FormSheet
          visible={isOpen}
          title={<Accepted />}
          onClose={close}
          submitText="重新填写"
          onSubmit={() => setShowsSent(false)}
        >
          <BrandJoinSubmittedView sent={sent} />
        </FormSheet>
      ) : (
        <FormSheet
          ref={scroll}
          visible={isOpen}
          title="我要加入"
          onClose={close}
          isFilled={!isBusy && !sameContent(fields, sent ?? noBrand)}
          submitText="立即提交"
          onSubmit={submit}
          isSending={isBusy}
        >
          <BrandJoinForm
            fields={fields}
            marked={marked}
            onChange={setFields}
            onMark={mark}
            placeOf={placeOf}
          />
        </FormSheet>
      )}
    </>
  );
}

const Accepted = () => (
  <View style={styles.accepted}>
    <KitIcon type="checked-circle" size={20} color={themes.$successColor} />
    <Text accessibilityRole="header" style={styles.title}>
      提交成功
    </Text>
  </View>
);

const styles = createStyle({
  accepted: { flexDirection: 'row', alignItems: 'center', columnGap: 6, marginLeft: 16 },
  title: { fontSize: 17, lineHeight: 24, fontWeight: '500', color: '$ink' },
});
