import { Pressable, Text } from 'react-native';
import { showConfirmDialog } from '@/components/overlay/dialogs';

type Props = {
  title?: string;
  clear: () => Promise<boolean>;
  /** Called when all of it is gone. */
  onCleared: () => void;
};

/** Empties a list of the user's own, after a question. */
export const ClearButton = ({ title = '', clear, onCleared }: Props) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={8}
    onPress={() =>
      showConfirmDialog(title, '确定删除？', async () => {
        // The request client tells a failure.
        if (await clear().catch(() => false)) onCleared();
      })
    }
  >
    <Text style={{ fontSize: 14, color: '#4E5969' }}>清空</Text>
  </Pressable>
);
