/*
 * Holds the user at a consent card until he agrees. Refusing the first card swaps it for a second
 * one, whose choices are leaving the app or agreeing after all. Both cards share agree(), which
 * stores the consent, replaces the page and only then starts the network, push and login services.
 * Card draws the frame for both, and DocumentLink opens the full texts without settling the
 * question.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { exitApp } from '@/device/exit';
import { getAgreePrivacy } from '@/domain/links/push';
import { initJVerificationSdk } from '@/domain/session/oneKeyLogin';
import { AGREE_PRIVACY } from '@/kernel/constants';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { initNetWork } from '@/kernel/requestSetup';
import { appStorage } from '@/kernel/storage';
import { entryFlag } from '../lib/entry';

/** Asks for consent to the user agreement and the privacy policy before anything else. */
export default function Privacy() {
  // Goes from false to true only: the second card has no way back to the first.
  const [isRefused, setRefused] = useState(false);
  // One element serves both cards, set inside a sentence of each as nested text.
  const documents = (
    <Text>
      <DocumentLink title="用户协议" />和<DocumentLink title="隐私政策" />
    </Text>
  );

  if (isRefused)
    return (
      <Card
        title="温馨提示"
        height={210}
        cancel={{ label: '退出', onPress: exitApp }}
        confirm={{ label: '同意并继续使用', onPress: agree }}
      >
        <Text style={styles.text}>
          尊敬的用户，您好。同意 {documents}
          是继续使用小禾集的前提.如不同意,我们将尊重你的选择,但无法向你提供服务。
        </Text>
      </Card>
    );
  return (
    <Card
      title="用户协议和隐私政策提示"
      height={455}
      cancel={{ label: '暂不使用', onPress: () => setRefused(true) }}
      confirm={{ label: '同意', onPress: agree }}
    >
      <Text style={styles.text}>
        尊敬的用户，您好。我们将通过《用户协议》和《隐私政策》帮您了解我们收集、使用、存储个人信息的情况，以及您所有享有的相关权利。
        {'\n'}
        在使用我们的产品和服务之前，请您务必审慎阅读、充分理解
        《用户协议》和《隐私政策》中各条款内容，特别应当重点阅读加粗斜体文字。
        {'\n'}
        您可以通过阅读完整版{documents}了解详细信息。{'\n'}
        如果您同意，请点击“同意”开始使用我们的产品。{'\n'}
        如果您不同意，很遗憾我们将无法为您提供服务。{'\n'}
      </Text>
    </Card>
  );
}

/** Stores the consent first, as the services that start afterwards read it from the storage. */
async function agree() {
  // The key holds the version name: for 1.2.0 it is "version1.2.0isEnter", so a version with
  // another name starts without the flag.
  await appStorage.set(entryFlag(), '1');
  // askForPhoneState compares this value with 1 as a number; until it is stored, that function
  // returns without asking.
  await appStorage.set(AGREE_PRIVACY, '1');
  // After a second tap, the page has been replaced already.
  if (NavigationService.getCurrentNav()?.name !== 'Privacy') return;
  NavigationService.replace('MainForBusiness');
  // These calls stand after both writes and the check of the route, so a second tap that finds the
  // page replaced does not start them again.
  initNetWork();
  getAgreePrivacy(true);
  initJVerificationSdk();
}

function DocumentLink({ title }: { title: '用户协议' | '隐私政策' }) {
  const { registrationId, privacyId } = useEnv();
  // Any title but the first gets the privacy policy, so a third document needs a wider type and
  // its own case here.
  const articleId = title === '用户协议' ? registrationId : privacyId;
  return (
    <Text
      accessibilityRole="link"
      style={styles.link}
      onPress={() => NavigationService.navigate('Article', { articleId, title, buttons: false })}
    >
      《{title}》
    </Text>
  );
}

type Button = { label: string; onPress: () => void };
type CardProps = {
  title: string;
  height: number;
  cancel: Button;
  confirm: Button;
  children: ReactNode;
};

/**
 * The title and the buttons keep their places while the body scrolls between them, so a long text
 * cannot push the buttons out of the card.
 */
function Card({ title, height, cancel, confirm, children }: CardProps) {
  return (
    <View style={styles.page}>
      <Picture name="guidebg" contentFit="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.shade} />
      <View style={[styles.card, { height }]}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <ScrollView style={styles.body}>{children}</ScrollView>
        <View style={styles.buttons}>
          <Pressable accessibilityRole="button" style={styles.button} onPress={cancel.onPress}>
            <Text style={styles.cancel}>{cancel.label}</Text>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            style={[styles.button, styles.confirmButton]}
            onPress={confirm.onPress}
          >
            <Text style={styles.confirm}>{confirm.label}</Text>
          </Pressable>
        </View>
      </View>
    </View>
  );
}

/**
 * maxHeight caps the height that Card is given: on a page 480 high, 90% is 432, so the card of 455
 * shrinks to 432 and the one of 210 stays.
 */
const styles = createStyle({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0, 0, 0, .5)',
  },
  card: {
    width: 289,
    maxHeight: '90%',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  title: {
    paddingTop: 20,
    paddingBottom: 12,
    fontSize: 17,
    fontWeight: '600',
    textAlign: 'center',
    color: '$darkGray',
  },
  body: { flex: 1, paddingHorizontal: 20 },
  text: { fontSize: 14, lineHeight: 22, color: '$gray' },
  link: { color: '$primaryColor' },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '$colorBorder' },
  button: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center' },
  confirmButton: { backgroundColor: '$primaryColor' },
  cancel: { fontSize: 15, color: '$lightGray' },
  confirm: { fontSize: 15, color: '$white' },
});
