/*
 * Draws an icon button that calls `onDelete`, without the press event. Screen readers hear "删除"
 * and the label, which tells the marks of several rows apart.
 */
import { Pressable } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { themes } from '@/components/theme';

type Props = { label?: string; onDelete?: () => unknown };

/** Takes a row out of a form. */
export const DeleteMark = ({ label = '', onDelete }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`删除${label}`}
    hitSlop={10}
    onPress={() => onDelete?.()}
  >
    <Icon type="ic-zorva-shanchu" size="md" color={themes.$lightGray} />
  </Pressable>
);
