/*
 * Shows a text link that loads the members of a goods group when tapped and then lists them in a
 * sheet from the bottom. Nothing is requested before the tap, and the sheet opens after the answer
 * has arrived.
 */
import { Text, TouchableOpacity } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { queryChildrenList } from '@/domain/goods/api';
import { useInFront } from '@/kernel/useInFront';
import { useSubmit } from '@/kernel/useSubmit';
import { PPDSGoodsList } from './PPDSGoodsList';
import type { ComboComponent } from './types';

type Props = { text: string; itemId: number; operatorId: number };

/** Opens a list of the goods in a goods group. */
export function CombinationLink({ text, itemId, operatorId }: Props) {
  const modal = useModal();
  const isInFront = useInFront();
  const open = useSubmit(async () => {
    const data = await queryChildrenList<ComboComponent>({ itemId, operatorId });
    // Asked after the request, since the user may have left the page meanwhile; without this the
    // sheet would open over another page. An answer without data still opens the sheet, with an
    // empty list.
    if (!isInFront()) return;
    modal.showBottom({
      content: <PPDSGoodsList data={data ?? []} closed={modal.hide} isOrder disabled />,
      scrollEnable: false,
    });
  });
  return (
    <TouchableOpacity accessibilityRole="button" hitSlop={6} onPress={open}>
      <Text style={styles.text}>{`${text}  >`}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({ text: { fontSize: 12, lineHeight: 17, color: '$primaryColor' } });
