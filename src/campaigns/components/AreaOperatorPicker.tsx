/*
 * Loads the operators and shows them in a tick sheet. The choice isn't returned to whoever opened
 * the sheet but sent as a device event with the full operator records. While there are no
 * operators to show, a placeholder takes their room.
 */
import { View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { RecordPlace } from '@/components/page/RecordPlace';
import { NoProviders } from '@/domain/supplier/NoProviders';
import { deviceEvents } from '@/kernel/events';
import { useRecord } from '@/kernel/useRecord';
import { type AreaOperator, getAreaOperatorList } from '../api';
import { AREA_SELECTED_LIST } from '../lib/events';
import { TickSheet } from './TickSheet';

type Props = {
  /** "AUTU_SET_SHOP" goes to several operators, all other kinds to one. */
  applyType?: string;
  areaSelectList: readonly AreaOperator[];
};

/** Lets a supplier choose whose shops an activity is for. The choice counts once it is confirmed. */
export function AreaOperatorPicker({ applyType, areaSelectList }: Props) {
  const { hide } = useModal();
  const operators = useRecord(getAreaOperatorList, []);
  const isSingle = applyType !== 'AUTU_SET_SHOP';
  return (
    <TickSheet
      title="请选择运营商"
      isSingle={isSingle}
      options={operators.value?.map(({ id, name }) => ({ key: String(id), name }))}
      ticked={areaSelectList.map(({ id }) => String(id))}
      onConfirm={(keys) => {
        // The sheet works with string keys, so numeric ids are converted on both sides. The result
        // follows the order of the loaded list, not that of ticking.
        const chosen = operators.value?.filter(({ id }) => keys.includes(String(id))) ?? [];
        // Where one operator is needed, confirming without a tick sends nothing and the former
        // area stays. Where several are allowed, an empty list is sent and clears the choice.
        if (chosen.length || !isSingle) deviceEvents.emit(AREA_SELECTED_LIST, chosen);
      }}
    >
      {operators.value?.length ? null : (
        <View style={{ height: 240 }}>
          <RecordPlace record={operators}>{() => <NoProviders onLeave={hide} />}</RecordPlace>
        </View>
      )}
    </TickSheet>
  );
}
