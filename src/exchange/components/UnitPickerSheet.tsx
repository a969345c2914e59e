/*
 * Shows a popup in which a unit is picked from `UNITS` or typed by hand. The inner component holds
 * two separate states: `chosen` for a usual unit and `typed` for the text, so the text survives a
 * change to another chip. Confirming passes a usual unit on at once, while a typed one is
 * shortened and put through `checkStrValid` first. Nothing here closes the sheet after a
 * confirmation; the parent does that through `visible`.
 */
import { useEffect, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { TextInputField } from '@/components/form/TextInputField';
import { useBlurWithKeyboard } from '@/components/form/useBlurWithKeyboard';
import { KitModal } from '@/components/overlay/KitModal';
import { SheetHead } from '@/components/overlay/SheetHead';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { Chip } from '@/domain/buying/SkuChips';
import { useBusy } from '@/kernel/useBusy';
import { checkStrValid } from '../api';
import { UNITS } from '../constants';
import { sheetStyles } from './sheetParts';

type ChoiceProps = {
  unit?: string;
  onConfirm: (unit: string) => unknown;
  onClose: () => unknown;
};

/** Chooses one of the usual units, or has the user type another one. */
export const UnitPickerSheet = ({ visible, ...choice }: ChoiceProps & { visible: boolean }) => (
  <KitModal popup maskClosable visible={visible} animationType="slide-up" onClose={choice.onClose}>
    <UnitChoice {...choice} />
  </KitModal>
);

const LONGEST = 3;
const isUsual = (unit: string) => UNITS.some((usual) => usual === unit);

function UnitChoice({ unit = '', onConfirm, onClose }: ChoiceProps) {
  // For '' the first usual unit, '个', is preselected; '盒' selects its own chip; '千克' isn't in
  // `UNITS`, so `chosen` starts undefined and the field starts with '千克'.
  const isOwn = unit !== '' && !isUsual(unit);
  /** `undefined` stands for the unit that is typed. */
  const [chosen, setChosen] = useState<string | undefined>(isOwn ? undefined : unit || UNITS[0]);
  const [typed, setTyped] = useState(isOwn ? unit : '');
  const field = useRef<TextInput>(null);
  useBlurWithKeyboard(field);
  const { isBusy, run } = useBusy();
  // The word check may answer after this component has unmounted. A ref lets the waiting callback
  // read the present state instead of the one from its render.
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again here because React can run an effect a second time after its cleanup, and the ref
    // would otherwise stay false.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const confirm = () => {
    if (chosen) return onConfirm(chosen);
    // The field only cuts its text on blur, which needn't have come before this press, so the
    // limit is applied here too: '千克装箱' becomes '千克装'. Text of only spaces ends up empty and is
    // never sent.
    const own = typed.trim().slice(0, LONGEST);
    if (!own) return toast.info('请输入单位');
    return run(async () => {
      const { result: word } = (await checkStrValid({ content: own })) ?? {};
      if (!isOpen.current) return;
      if (word) toast.info(`${word}敏感词，请修改`);
      else onConfirm(own);
    });
  };

  return (
    <>
      <SheetHead title="选择单位" onClose={onClose} />
      <View style={sheetStyles.body}>
        <View accessibilityRole="radiogroup" accessibilityLabel="单位" style={styles.units}>
          {UNITS.map((usual) => (
            <View key={usual} style={styles.unit}>
              <Chip
                text={usual}
                isChosen={chosen === usual}
                onPress={() => {
                  // Without the blur the field would keep the focus, and further typing would
                  // change `typed` while a usual unit is chosen.
                  field.current?.blur();
                  setChosen(usual);
                }}
              />
            </View>
          ))}
          <View style={styles.own}>
            <Chip
              text="自定义"
              isChosen={!chosen}
              onPress={() => {
                setChosen(undefined);
                field.current?.focus();
              }}
            />
          </View>
          <TextInputField
            ref={field}
            accessibilityLabel="自定义单位"
            placeholder="请输入"
            value={typed}
            onFocus={() => setChosen(undefined)}
            onChangeText={setTyped}
            onBlur={() => setTyped((text) => text.slice(0, LONGEST))}
            style={[styles.unit, styles.input]}
          />
        </View>
        <KitButton type="primary" loading={isBusy} onPress={confirm} style={sheetStyles.button}>
          确定
        </KitButton>
      </View>
    </>
  );
}

const styles = createStyle({
  units: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  unit: { width: '23%' },
  own: { width: '26%' },
  input: { height: 32, borderRadius: 4, textAlign: 'center', backgroundColor: '$fill' },
});
