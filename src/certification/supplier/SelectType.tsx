/*
 * Shows the business models as checkboxes and changes the form's value only after a confirmation.
 * A tap stores the wanted model and opens the dialog; confirming writes that model and then tells
 * the parent, while cancelling just closes the dialog. The ticks follow the form's value, so they
 * don't move while the question is open.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { FieldLabel } from '@/components/form/dataForm/FieldLabel';
import { useFormValue } from '@/components/form/dataForm/useFormValue';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { AlertModal } from '@/components/overlay/AlertModal';
import { createStyle } from '@/components/theme';
import { type ManagementModel, managementModels } from '@/domain/supplier/managementModels';
import { $ThemeColor } from '@/kernel/supplierConstants';

type Props = { name: string; onChange: (model: ManagementModel) => unknown };

/** Chooses how the supplier does business. A choice clears the form, so it is asked about. */
export function SelectType({ name, onChange }: Props) {
  const [current, write] = useFormValue<ManagementModel>(name);
  // The initial value is a placeholder of the right type, as ask replaces it before the dialog can
  // be confirmed.
  const [wanted, setWanted] = useState<ManagementModel>(managementModels[0]?.model ?? 1);
  const [isAsking, setIsAsking] = useState(false);

  // Tapping the model that is already chosen asks as well.
  function ask(model: ManagementModel) {
    setWanted(model);
    setIsAsking(true);
  }
  // Nothing here clears the other fields: the model is written first, and the rest is up to
  // onChange, which gets the new model as its argument.
  function change() {
    setIsAsking(false);
    write(wanted);
    onChange(wanted);
  }

  return (
    <View>
      <FieldLabel label="经营模式" required style={styles.label} />
      <View style={styles.box}>
        {managementModels.map(({ title, model }) => (
          <KitCheckbox
            key={model}
            checked={model === current}
            checkedIconColor={$ThemeColor}
            onChange={() => ask(model)}
            style={styles.choice}
          >
            {title}
          </KitCheckbox>
        ))}
      </View>
      <AlertModal
        visible={isAsking}
        title="温馨提示"
        content={<Text style={styles.warning}>{'切换经营模式后 \n 填写的资料会被清空'}</Text>}
        onCancel={() => setIsAsking(false)}
        onAffirm={change}
      />
    </View>
  );
}

/**
 * Three choices fit in a row, as 3 × 33.33% stays just under the full width; further ones wrap.
 */
const styles = createStyle({
  label: { marginBottom: 12, fontSize: 16, color: '#000' },
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: '$line',
    borderRadius: 8,
  },
  choice: { width: '33.33%', height: 44 },
  warning: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: '$gray' },
});
