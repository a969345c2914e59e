import { Text, View } from 'react-native';
import { FieldLabel } from '@/components/form/dataForm/FieldLabel';
import { Field } from '@/components/form/Field';
import { formInputStyle } from '@/components/form/PackInputForm';
import { rowTitle, TITLE_WIDTH } from '@/components/form/withTitle';
import { createStyle } from '@/components/theme';
import { AddressPicker } from './AddressPicker';
import type { RegionAddress } from './addressApi';
import { areaText } from './addressLine';
import { LocateButton } from './LocateButton';
import type { LocatedAddress } from './located';

export type Area = Partial<RegionAddress>;

export const isComplete = ({ provinceId, cityId, region }: Area) =>
  Boolean(provinceId && cityId && region);

type Props = {
  onLocate: (address: LocatedAddress) => void;
  /** Shows the mark of required fields; the area is required without it, too. */
  required?: boolean;
  /** The error for a missing area; null if the form itself checks the area. */
  message?: string | null;
  /** Separates the names of province, city, district and street. */
  between?: string;
};

/** The area is chosen on wheels, or on the map together with the rest of the address. */
export function AreaRow({ onLocate, required, message = '请选择所在地区', between }: Props) {
  function needArea(_: unknown, area: Area) {
    if (message && !isComplete(area)) throw new Error(message);
  }

  return (
    <View style={formInputStyle.container}>
      <Field name="area" rules={[{ validator: needArea }]}>
        {({ value, onChange }) => (
          <View style={styles.area}>
            <AddressPicker level={4} initAddress={value} handleOk={onChange}>
              <View style={styles.choice}>
                <FieldLabel label="所在地区" required={required} isMarkFirst style={rowTitle} />
                <Text style={[styles.areaText, !isComplete(value) && styles.placeholder]}>
                  {isComplete(value) ? areaText(value, between) : '请选择省市区街道'}
                </Text>
              </View>
            </AddressPicker>
          </View>
        )}
      </Field>
      <LocateButton onChoose={onLocate} />
    </View>
  );
}

const styles = createStyle({
  area: { flex: 1 },
  // As high as its row: all of it can be tapped.
  choice: { minHeight: 53, paddingLeft: TITLE_WIDTH, justifyContent: 'center' },
  areaText: { paddingVertical: 7, fontSize: 16, lineHeight: 20, color: '$textColor' },
  placeholder: { color: '$color_text_secondary' },
});
