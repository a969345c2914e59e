import { FlatList, Text } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle } from '@/components/theme';
import { GROUP_BUY_HEADERS } from '@/domain/promotion/pictures';
import { useGroupActivityContext } from '../lib/groupActivity';
import { GroupBuyer } from './GroupBuyer';

/** Where there are more teams, a line below them says that only ten are shown: the platform sends no more. */
const MOST_WITHOUT_NOTE = 7;

/** All teams that a shop can join for these goods. */
export function GroupSecondPopup({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const { teamworkRecordList } = useGroupActivityContext();
  return (
    <KitModal
      closable
      maskClosable
      animationType="fade"
      title="可参与的拼团"
      visible={visible}
      onClose={onClose}
      style={styles.box}
      bodyStyle={styles.body}
    >
      <FlatList
        data={teamworkRecordList}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item, index }) => (
          <GroupBuyer buyer={item} avatar={GROUP_BUY_HEADERS[index]} />
        )}
        ListFooterComponent={
          teamworkRecordList.length > MOST_WITHOUT_NOTE ? (
            <Text style={styles.footer}>仅显示十条可参与的拼团</Text>
          ) : null
        }
      />
    </KitModal>
  );
}

const styles = createStyle({
  box: { width: '88%', height: 500 },
  body: { flex: 1, paddingTop: 12, paddingHorizontal: 12 },
  footer: { paddingVertical: 12, fontSize: 12, textAlign: 'center', color: '$inkFaint' },
});
