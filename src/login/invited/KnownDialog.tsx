import { Linking, Text } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle, themes } from '@/components/theme';
import { visitMiniProgram } from '@/domain/links/miniProgram';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import { settings } from '@/kernel/settings';

/** The buttons for a user who already has an account. In browsers they lead to other apps. */
const ways = isWeb
  ? [
      {
        text: '小程序订货',
        open: () =>
          Linking.openURL(
            `weixin://dl/business/?appid=${settings.miniProgramKey}&path=pages/index/index&env_version=release`,
          ),
      },
      { text: '下载小禾集App', open: () => Linking.openURL(settings.downloadUrl) },
    ]
  : [
      {
        text: '小程序订货',
        open: () =>
          visitMiniProgram({ accountId: settings.miniProgram, path: 'pages/index/index' }),
      },
      { text: '去登录', open: () => NavigationService.navigate('Login') },
    ];

export function KnownDialog({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  return (
    <KitModal
      visible={visible}
      title="温馨提示"
      maskClosable
      onClose={onClose}
      style={styles.dialog}
      footer={ways.map(({ text, open }, at) => ({
        text,
        onPress() {
          onClose();
          open();
        },
        // Larger letters wouldn't fit on narrow phones.
        style: {
          fontSize: 15,
          ...(at ? { color: themes.$white, backgroundColor: themes.$primaryColor } : {}),
        },
      }))}
    >
      <Text style={styles.text}>手机号已注册，可以直接登录小禾集</Text>
    </KitModal>
  );
}

const styles = createStyle({
  dialog: { width: '80%' },
  text: { paddingVertical: 12, fontSize: 15, lineHeight: 22, textAlign: 'center', color: '$ink' },
});
