/*
 * Loads the account and shows it in a dialog, with a note that depends on whether the account
 * still has its first password. The confirm button shows as loading until there is a value; after
 * that it copies the account as text and closes the dialog.
 */
import { Text, View } from 'react-native';
import { AlertModal } from '@/components/overlay/AlertModal';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';
import { useRecord } from '@/kernel/useRecord';
import { accountText, loadAccount } from '../lib/accountInfo';
import { AccountInfo } from './AccountInfo';

/** Shows a supplier his account for a computer. Mounted only while it is open. */
export function AccountInfoModal({ onClose }: { onClose: () => void }) {
  const account = useRecord(loadAccount, []);
  const { value } = account;
  return (
    <AlertModal
      visible
      title="账号信息"
      content={
        <View style={styles.content}>
          <AccountInfo account={account} />
          <Text style={styles.note}>
            {value &&
              (value.firstPassword ? '可以登录PC电脑端更改初始密码' : '忘记密码可在PC电脑端找回')}
          </Text>
        </View>
      }
      affirmText="复制信息"
      btnLoading={!value}
      onAffirm={() => {
        // Copying needs a loaded account; closing happens either way.
        if (value) copyAndTell(accountText(value), '复制成功 !');
        onClose();
      }}
      onCancel={onClose}
    />
  );
}

/**
 * The note keeps a line of 18 while its text is missing, so the dialog does not jump.
 */
const styles = createStyle({
  content: { paddingHorizontal: 20 },
  note: { minHeight: 18, marginTop: 12, fontSize: 12, lineHeight: 18, color: '$inkFaint' },
});
