/*
 * Shows the area selector twice, for several areas and for a single one, with the result written
 * under each button. A press opens the selector in a bottom sheet, and confirming there replaces
 * the list that the text is made from.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { AreaSelector } from '@/domain/supplier/AreaSelector';
import { type SelectedArea, toAreaIdList, wholeCountry } from '@/domain/supplier/selectedAreas';

/** The filters for suppliers' figures and lists. */
export function SupplierSection() {
  return (
    <View style={styles.section}>
      <Areas title="多个地区" />
      <Areas title="一个地区" isSingleSelect />
    </View>
  );
}

/**
 * Holds its own list of areas, so the two uses above don't affect each other.
 */
function Areas({ title, isSingleSelect }: { title: string; isSingleSelect?: boolean }) {
  const modal = useModal();
  // Starts with the whole country, so there is a name and an id list to show before anything is
  // confirmed.
  const [areas, setAreas] = useState<SelectedArea[]>([wholeCountry]);
  // The sheet's content is built at the press, so the selector starts from the areas confirmed
  // last.
  const open = () =>
    modal.showBottom({
      scrollEnable: false,
      content: (
        <AreaSelector areaIdListOut={areas} isSingleSelect={isSingleSelect} onConfirm={setAreas} />
      ),
    });
  return (
    <>
      <KitButton onPress={open}>{title}</KitButton>
      <Text style={styles.text}>
        {areas.map(({ selectedAreaName }) => selectedAreaName).join('、')}
        {` · ${toAreaIdList(areas)}`}
      </Text>
    </>
  );
}

const styles = createStyle({
  section: { padding: 16, gap: 12 },
  text: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
});
