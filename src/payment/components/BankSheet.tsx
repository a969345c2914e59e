/*
 * Draws a sheet that slides up with the list of banks and marks the chosen one. It holds no state:
 * visible and chosen come from the parent, and a tap hands the whole bank to onChoose. The tap
 * does not close the sheet, so the parent has to change visible itself.
 */
import { FlatList, Pressable, Text } from 'react-native';
import { CheckMark } from '@/components/form/KitCheckbox';
import { KitModal } from '@/components/overlay/KitModal';
import { SheetHead } from '@/components/overlay/SheetHead';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import type { Bank } from '../api';
import { BANK_ICONS } from '../pictures';

/**
 * The picture's address is made from the code alone: a bankCode of X1 gives BANK_ICONS followed by
 * X1.png.
 */
export const BankIcon = ({ bankCode }: Pick<Bank, 'bankCode'>) => (
  <CachedImage source={`${BANK_ICONS}${bankCode}.png`} style={styles.icon} />
);

type Props = {
  visible: boolean;
  /**
   * Rows are keyed by id but marked by bankCode, so two banks with one code would both appear
   * chosen.
   */
  banks: readonly Bank[];
  /** The code of the chosen bank. */
  chosen: string | undefined;
  onClose: () => void;
  onChoose: (bank: Bank) => void;
};

/** Lets a company choose the bank of its account. */
export const BankSheet = ({ visible, banks, chosen, onClose, onChoose }: Props) => (
  <KitModal
    popup
    maskClosable
    visible={visible}
    animationType="slide-up"
    style={styles.sheet}
    bodyStyle={styles.body}
    onClose={onClose}
  >
    <SheetHead title="企业开户银行" onClose={onClose} />
    <FlatList
      data={banks}
      keyExtractor={({ id }) => `${id}`}
      renderItem={({ item }) => (
        <Pressable
          accessibilityRole="radio"
          accessibilityLabel={item.bankName}
          aria-checked={item.bankCode === chosen}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          onPress={() => onChoose(item)}
        >
          <BankIcon bankCode={item.bankCode} />
          <Text style={styles.name}>{item.bankName}</Text>
          <CheckMark checked={item.bankCode === chosen} />
        </Pressable>
      )}
    />
  </KitModal>
);

/**
 * The fixed height and the flexible body bound the list, so that it scrolls inside the sheet.
 */
const styles = createStyle({
  sheet: { height: 550 },
  body: { flex: 1 },
  icon: { width: 25, height: 25 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  pressed: { backgroundColor: '$fill_grey' },
  name: { flex: 1, marginLeft: 12, fontSize: 16, color: '$colorText' },
});
