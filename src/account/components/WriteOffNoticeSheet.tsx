/*
 * Presents the consequences and conditions of deleting an account in a sheet that slides up from
 * below. Nothing is deleted here: the button closes the sheet and opens the `WriteOff` page.
 * Whether the sheet shows is up to the parent, which has to react to `onClose`.
 */
import { Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';

type Props = { visible: boolean; onClose: () => unknown };

/** What it means to delete the account, and when that can be done. */
export function WriteOffNoticeSheet({ visible, onClose }: Props) {
  // The sheet belongs to the page below, which may stay mounted under the new one. Closing it
  // first keeps it from lying over `WriteOff` or still being open on the way back.
  const goOn = () => {
    onClose();
    NavigationService.navigate('WriteOff');
  };
  return (
    <KitModal
      popup
      maskClosable
      closable
      animationType="slide-up"
      title="注销账户"
      visible={visible}
      onClose={onClose}
    >
      <View style={styles.body}>
        <Text style={styles.title}>注销后，您将放弃以下权益：</Text>
        <Text style={styles.line}>1.您的身份信息、账户信息、会员权益将被清空且无法恢复。</Text>
        <Text style={styles.line}>2.您的所有交易记录将被清空，请确保所有交易已完结且无纠纷。</Text>
        <Text style={styles.line}>
          3.账户注销后因历史交易可能产生的退换货、维权相关的资金退回。
        </Text>
        <Text style={styles.title}>注销，您需要满足以下条件：</Text>
        <Text style={styles.line}>1.您的账户近15天内未有过交易记录。</Text>
        <Text style={styles.line}>2.您的账户不存在正在进行中的违规处罚记录。</Text>
        <PrimaryButton title="申请注销账户" onPress={goOn} style={styles.button} />
      </View>
    </KitModal>
  );
}

const styles = createStyle({
  body: { paddingHorizontal: 20, paddingBottom: 12 },
  title: { marginTop: 20, marginBottom: 4, fontSize: 15, fontWeight: 'bold', color: '$textColor' },
  line: { marginTop: 4, fontSize: 14, lineHeight: 22, color: '$gray' },
  button: { marginTop: 28 },
});
