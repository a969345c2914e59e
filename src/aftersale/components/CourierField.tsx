/*
 * Shows the chosen courier as a row that opens a sheet with a searchable list. The chosen value
 * belongs to the parent; the field itself holds only whether the sheet is open, and the list
 * inside holds the search word. A choice travels from the list through `onChange` to the parent
 * and closes the sheet, while cancelling closes it without a report.
 */
import { useState } from 'react';
import { FlatList, Keyboard, Pressable, Text } from 'react-native';
import { ChoiceLook } from '@/components/form/ChoiceRow';
import { SearchBar } from '@/components/form/SearchBar';
import { PopupModal } from '@/components/overlay/PopupModal';
import { NothingThere } from '@/components/page/Empty';
import { createStyle } from '@/components/theme';
import type { Courier } from '../api';

type Props = {
  couriers: readonly Courier[];
  value?: Courier;
  onChange?: (courier: Courier) => unknown;
};

/**
 * Serves as the row's placeholder, the sheet's label, and the spoken label while no named courier
 * is chosen.
 */
const PLACEHOLDER = '请选择物流公司';

/** The field for the courier who takes the goods back, chosen from a list that can be searched. */
export function CourierField({ couriers, value, onChange }: Props) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // Neither a close button nor a tap on the mask is enabled, so the search bar's cancel button is
  // the way out without choosing. The modal's own scroll view is off because the FlatList scrolls
  // itself and would lose its windowing inside another one.
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={value?.companyName ?? PLACEHOLDER}
        onPress={() => {
          // A keyboard left open by another field would otherwise take up room the sheet needs.
          Keyboard.dismiss();
          setOpen(true);
        }}
      >
        <ChoiceLook title="物流公司" value={value?.companyName} placeholder={PLACEHOLDER} />
      </Pressable>
      <PopupModal
        visible={isOpen}
        accessibilityLabel={PLACEHOLDER}
        closable={false}
        maskClosable={false}
        useScrollView={false}
        style={styles.sheet}
        bodyStyle={styles.body}
        onClose={close}
      >
        <Couriers
          couriers={couriers}
          onCancel={close}
          onChoose={(courier) => {
            onChange?.(courier);
            close();
          }}
        />
      </PopupModal>
    </>
  );
}

type CouriersProps = Pick<Props, 'couriers'> & {
  onCancel: () => void;
  onChoose: (courier: Courier) => void;
};

function Couriers({ couriers, onCancel, onChoose }: CouriersProps) {
  const [word, setWord] = useState('');
  // Case and outer spaces don't matter: " Ab " becomes "ab" and finds "xABy". An empty word is
  // contained in every name, so the list starts with all named couriers.
  const wanted = word.trim().toLowerCase();
  return (
    <>
      <SearchBar showCancelButton placeholder="顺风" onChange={setWord} onCancel={onCancel} />
      <FlatList
        keyboardShouldPersistTaps="handled"
        // Couriers without a name can't be chosen.
        data={couriers.filter(({ companyName }) => companyName?.toLowerCase().includes(wanted))}
        keyExtractor={({ companyCode }) => companyCode}
        renderItem={({ item }) => (
          <Pressable
            accessibilityRole="button"
            style={({ pressed }) => [styles.courier, pressed && styles.pressed]}
            onPress={() => onChoose(item)}
          >
            <Text style={styles.name}>{item.companyName}</Text>
          </Pressable>
        )}
        ListEmptyComponent={<NothingThere label="没有找到物流公司" />}
      />
    </>
  );
}

/**
 * The fixed share of the height keeps the sheet from shrinking as the search shortens the list.
 */
const styles = createStyle({
  sheet: { height: '80%' },
  body: { paddingTop: 8, paddingHorizontal: 0 },
  courier: {
    height: 50,
    marginHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 0.5,
    borderColor: '$border_color_base',
  },
  pressed: { opacity: 0.6 },
  name: { fontSize: 16, color: '$darkGray' },
});
