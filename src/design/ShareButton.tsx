/*
 * Opens the share modal for `content` when pressed, and draws nothing where `canShare` is false.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { themes } from '@/components/theme';
import type { ShareContent } from '@/domain/promotion/shareCards';
import { canShare, useShareModal } from '@/domain/promotion/useShareModal';

/** The share button in the header of a page. */
export function ShareButton({ content }: { content: ShareContent }) {
  const { openShareModal } = useShareModal(content);
  // Stands below `useShareModal`, not above it: React needs the same hooks to be called on each
  // render.
  if (!canShare) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="分享"
      hitSlop={12}
      onPress={openShareModal}
    >
      <Icon type="ic-zorva-fenxiang" width={26} color={themes.$primaryColor} />
    </Pressable>
  );
}
