import { Pressable, Text } from 'react-native';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { insist } from '@/kernel/request';
import type { Run } from '@/kernel/useBusy';

type Props = {
  title?: string;
  clear: () => Promise<boolean>;
  /** Called when all of it is gone. */
  onCleared: () => void;
  /** Of its page: one thing at a time. */
  run: Run;
};

/** Empties a list of the user's own, after a question. */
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
