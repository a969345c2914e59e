/*
 * Fills one pop-up with one of four contents, chosen by the `kind` of the sheet. The row travels
 * with the kind, and the callbacks for a wish and for news hand it back, so the board learns which
 * listing is meant. Whether the pop-up shows depends on `isOpen` alone; `sheet` only says what is
 * in it, and without one the body is empty.
 */
import { ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { KitModal } from '@/components/overlay/KitModal';
import { SheetHead } from '@/components/overlay/SheetHead';
import { createStyle } from '@/components/theme';
import { call } from '@/domain/service/call';
import { useReadingTime } from '@/kernel/useReadingTime';
import type { BoardRow } from '../api';
import { ContactLines } from './ContactLines';
import { SafetyNote, sheetStyles } from './sheetParts';
import { WantForm } from './WantForm';
import { WantList } from './WantList';

/**
 * Kind and listing are one value, so that they change together and a content never meets the row
 * of another.
 */
export type Sheet = { kind: 'want' | 'contact' | 'remark' | 'wants'; row: BoardRow };

type Props = {
  /** Kept while the sheet slides out. */
  sheet: Sheet | undefined;
  isOpen: boolean;
  onClose: () => unknown;
  onWanted: (row: BoardRow) => unknown;
  /** The platform's answer shows that the board is outdated. */
  onOutdated: () => unknown;
  /**
   * Takes only the fields that have changed; `WantList` supplies them and the row is added here.
   */
  onNews: (row: BoardRow, news: Partial<BoardRow>) => unknown;
};

/** The sheet for one listing: a form, a contact, a remark or a list. */
export function BoardSheet({ sheet, isOpen, onClose, onWanted, onOutdated, onNews }: Props) {
  // The list gets a fixed 75% of the height and a body that fills it. The other kinds are as high
  // as their content, the remark up to 400, after which it scrolls.
  const isList = sheet?.kind === 'wants';
  return (
    <KitModal
      popup
      maskClosable
      visible={isOpen}
      animationType="slide-up"
      onClose={onClose}
      style={isList && styles.high}
      bodyStyle={isList && styles.fill}
    >
      {sheet?.kind === 'want' ? (
        <WantForm
          row={sheet.row}
          onWanted={() => onWanted(sheet.row)}
          onOutdated={onOutdated}
          onClose={onClose}
        />
      ) : null}
      {sheet?.kind === 'contact' ? <SellerContact row={sheet.row} onClose={onClose} /> : null}
      {sheet?.kind === 'remark' ? (
        <>
          <SheetHead title="备注详情" onClose={onClose} />
          <ScrollView style={styles.remark} contentContainerStyle={sheetStyles.body}>
            <Text selectable style={styles.text}>
              {sheet.row.remark}
            </Text>
          </ScrollView>
        </>
      ) : null}
      {sheet?.kind === 'wants' ? (
        <WantList row={sheet.row} onNews={(news) => onNews(sheet.row, news)} onClose={onClose} />
      ) : null}
    </KitModal>
  );
}

function SellerContact({ row, onClose }: { row: BoardRow; onClose: () => unknown }) {
  // The sheet opens where the button was just tapped, so a double tap must not call the seller.
  const isRead = useReadingTime();
  return (
    <>
      <SheetHead title="卖家联系方式" onClose={onClose} />
      <View style={sheetStyles.body}>
        <ContactLines {...row} />
        <SafetyNote />
        <KitButton
          type="primary"
          style={sheetStyles.button}
          onPress={() => {
            // An early press is dropped whole: the sheet stays open and no call is made, so the
            // user can simply press again.
            if (!isRead()) return;
            onClose();
            call(row.contactWay);
          }}
        >
          联系卖家
        </KitButton>
      </View>
    </>
  );
}

const styles = createStyle({
  high: { height: '75%' },
  fill: { flex: 1 },
  remark: { maxHeight: 400 },
  text: { fontSize: 15, lineHeight: 24, color: '$ink' },
});
