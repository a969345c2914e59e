import { Pressable, Text } from 'react-native';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { insist } from '@/kernel/request';
import type { Run } from '@/kernel/useBusy';

type Props = {
  title?: string;
  clear: () => Promise<boolean>;
  /** Called when the whole list was deleted. */
  onCleared: () => void;
  /** The page's own `run`, which does one thing at a time. */
  run: Run;
};

/** Deletes a whole list of the user's, after a confirmation. */
export const ClearButton = ({ title = '', clear, onCleared, run }: Props) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={8}
    onPress={() =>
      showConfirmDialog(title, '确定删除？', () =>
        run(async () => {
          await insist(clear(), '删除失败，请稍后再试');
          onCleared();
        }),
      )
    }
  >
    <Text style={{ fontSize: 14, color: '#4E5969' }}>清空</Text>
  </Pressable>
);
