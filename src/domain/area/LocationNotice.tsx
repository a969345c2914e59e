import { NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { appStorage } from '@/kernel/storage';
import { LOCATION_CONSENT } from './saveDeliverAddress';

type Props = {
  /** Stands above the notice, so that the user can go back. */
  header?: ReactNode;
  children: ReactNode;
};

/** The page where the notice was answered last: if it is mounted again, it doesn't ask again. */
let answeredOn: string | undefined;

/**
 * Tells what the phone's position and pictures are needed for before it shows a page that needs
 * them. Either answer opens the page; who has refused is asked again on the next such page.
 */
export function LocationNotice({ header, children }: Props) {
  const page = use(NavigationRouteContext)?.key;
  const [isAnswered, setAnswered] = useState(page && page === answeredOn ? true : undefined);
  useEffect(() => {
    appStorage.get(LOCATION_CONSENT).then(
      (answer) => setAnswered((isSo) => isSo || answer === '1'),
      () => setAnswered((isSo) => isSo || false),
    );
  }, []);
  const goOn = () => {
    answeredOn = page;
    setAnswered(true);
  };

  if (isAnswered) return children;
  return (
    <SafePage>
      {header}
      {isAnswered === false ? (
        <View style={styles.backdrop}>
          <LocationCard onAnswer={goOn} />
        </View>
      ) : null}
    </SafePage>
  );
}

/** The notice itself; it keeps the answer. */
export function LocationCard({ onAnswer }: { onAnswer: (hasAgreed: boolean) => unknown }) {
  async function answer(consent: '0' | '1') {
    await appStorage.set(LOCATION_CONSENT, consent);
    onAnswer(consent === '1');
  }
  return (
    <View style={styles.card}>
      <ScrollView style={styles.texts}>
        <LocationTexts />
      </ScrollView>
      <View style={styles.buttons}>
        <KitButton onPress={() => answer('0')} style={styles.button} textStyle={styles.grey}>
          暂不授权
        </KitButton>
        <KitButton
          type="primary"
          onPress={() => answer('1')}
          style={styles.button}
          textStyle={styles.buttonText}
        >
          同意授权
        </KitButton>
      </View>
    </View>
  );
}

/** What the permissions are for, and what they are not. */
export const LocationTexts = () => (
  <>
    <Text style={styles.heading}>一、为给您提供更优质的服务，"小禾集"需要申请以下权限</Text>
    <Text style={styles.strong}>定位权限</Text>
    <Text style={styles.text}>用于精准匹配附近运营商、校验任务执行位置、规划最优配送路线</Text>
    <Text style={styles.strong}>相机&相册权限</Text>
    <Text style={styles.text}>用于拍摄并上传门店认证材料、任务凭证及商品实拍</Text>
    <Text style={styles.heading}>二、为保障您的隐私权益，"小禾集"郑重承诺</Text>
    <Text style={styles.text}>{'  1.仅在必要功能使用时申请权限，不进行任何后台采集'}</Text>
    <Text style={styles.text}>
      {
        '  2.如选择拒绝授权，仍可通过手动输入地址/在系统设置内重新开启权限使用等替代方式继续使用服务'
      }
    </Text>
    <Text style={styles.strong}>
      我们将严格遵守《个人信息保护法》，您可随时在设置中调整权限授予范围
    </Text>
  </>
);

const styles = createStyle({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  card: {
    maxWidth: 340,
    maxHeight: '100%',
    padding: 20,
    paddingTop: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  heading: {
    marginTop: 8,
    marginBottom: 4,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '600',
    color: '$ink',
  },
  strong: { marginTop: 8, fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
  text: { marginTop: 2, fontSize: 13, lineHeight: 20, color: '$inkSoft' },
  buttons: { flexDirection: 'row', columnGap: 12, marginTop: 16 },
  button: { flex: 1, height: 40 },
  buttonText: { fontSize: 15 },
  grey: { fontSize: 15, color: '$inkFaint' },
});
