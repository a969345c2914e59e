import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { KitModal } from './KitModal';

type Props = {
  visible: boolean;
  /** As a rule an `OperationContent`. */
  content?: ReactNode;
  /** Laid over the panel; sizes replace its own. */
  modalStyle?: StyleProp<ViewStyle>;
  /** Called by the back key; without it that does nothing. */
  onClose?: () => unknown;
};

/** A task that wants an answer: only the buttons of its content close it. */
export const PublicModal = ({ visible, content, modalStyle, onClose }: Props) => (
  <KitModal
    transparent
    visible={visible}
    animationType="fade"
    onClose={onClose}
    style={[styles.panel, modalStyle]}
    bodyStyle={styles.body}
  >
    {content}
  </KitModal>
);

const styles = createStyle({
  panel: { width: '90%', height: 320, borderRadius: 12 },
  body: { flex: 1 },
});
