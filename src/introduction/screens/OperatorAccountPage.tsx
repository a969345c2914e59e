/*
 * Shows an operator the address of the back office, its account and its first password, and copies
 * them as text. The account comes from the route or else from the record on the phone; when
 * neither has one, the page is replaced by the introduction of the operator platform. Below the
 * card stands a QR code inside a poster, whose state decides whether it can be saved and whether a
 * retry button covers it. The address, the password and the service number come from the settings.
 */
import { useEffect } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { Header } from '@/components/page/Header';
import { leaveToHome } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { PosterPicture, PosterView, usePoster } from '@/components/picture/poster';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle, themes } from '@/components/theme';
import { introductions } from '@/domain/introductions/introductions';
import { readOperatorAccount } from '@/domain/introductions/operatorAccount';
import { call } from '@/domain/service/call';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { useRecord } from '@/kernel/useRecord';
import { PillButton } from '../components/PillButton';
import { OFFICIAL_CODE } from '../pictures';

/**
 * Read once when the module loads, so a value that the settings get later doesn't reach this page.
 */
const { operatorUrl, firstPassword } = settings.backOffice;

/** Tells a new operator how to log in to the back office. */
export default function OperatorAccountPage({
  route,
  navigation,
}: ScreenProps<'OperatorAccountPage'>) {
  // The header's arrow and the phone's back button share this function, so both leave the page in
  // the same way.
  const goHome = () => leaveToHome(navigation);
  useHardwareBack(goHome);
  // The browser's address doesn't contain the number. After a reload it is read from the phone.
  const stored = useRecord(readOperatorAccount, []);
  // The route wins over the phone: the stored number counts only when the route has null or
  // undefined.
  const mobile = route.params.mobile ?? stored.value;
  // While the record is being read, a missing number proves nothing. Without the check of
  // `loading`, an operator whose account is on the phone would be sent away at once.
  const isStranger = !mobile && !stored.loading;
  // Navigation is a side effect and has to wait until the render is over. The hook must also stay
  // above the early return below, because React needs the same hooks in each render.
  useEffect(() => {
    if (isStranger) NavigationService.replace('LumoIntroduce', introductions.operatorPlatform);
  }, [isStranger]);
  // Without an account the page stays empty until it is replaced, so that it shows no password.
  if (!mobile) return <SafePage style={styles.page} />;

  // The card and the copied text are both made from this list, so they can't differ. The labels
  // are also the React keys of the rows and must stay distinct.
  const access = [
    ['运营商后台：', `${operatorUrl}/login`],
    ['运营商账号：', mobile],
    ['初始密码：', firstPassword],
  ];
  // Each entry gets eight spaces in front, and a comma with a line break joins it to the next. The
  // text begins with a line break and ends with one and four spaces; a test compares it to the
  // space.
  const copy = () =>
    copyAndTell(
      `\n${access.map(([label, value]) => `        ${label}${value}`).join(',\n')}\n    `,
      '复制成功 !',
    );

  return (
    <SafePage style={styles.page}>
      <Header onLeftClick={goHome} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.done}>
          <KitIcon type="checked-circle" size={28} color="#67D285" />
          <Text accessibilityRole="header" style={styles.doneText}>
            已提交成功
          </Text>
        </View>
        <View style={styles.card}>
          {access.map(([label, value]) => (
            <View key={label} style={styles.row}>
              <Text style={styles.label}>{label}</Text>
              <Text selectable style={styles.value}>
                {value}
              </Text>
            </View>
          ))}
        </View>
        <PillButton title="一键复制" onPress={copy} style={styles.copy} />
        <OfficialCode />
      </ScrollView>
    </SafePage>
  );
}

/** The QR code of the platform's official account, to be saved and scanned in the chat app. */
function OfficialCode() {
  // The view, the picture and the buttons must share this one object: what happens to the picture
  // shows in `isReady` and `hasFailed`, on which the buttons depend.
  const poster = usePoster();
  return (
    <View style={[styles.card, styles.official]}>
      <PosterView poster={poster} style={styles.code}>
        <PosterPicture
          poster={poster}
          source={OFFICIAL_CODE}
          alt="公众号二维码"
          resizeMode="cover"
          style={styles.code}
        />
        {poster.hasFailed ? (
          <Pressable accessibilityRole="button" onPress={poster.retry} style={styles.failure}>
            <Text style={styles.failureText}>{'图片加载失败\n点击重试'}</Text>
          </Pressable>
        ) : null}
      </PosterView>
      <View style={styles.actions}>
        <RoundButton icon="phone" title="联系客服" onPress={() => call(settings.servicePhone)} />
        {isNative ? (
          <RoundButton
            icon="download"
            title="保存相册"
            enabled={poster.isReady}
            onPress={poster.save}
          />
        ) : null}
      </View>
    </View>
  );
}

type RoundButtonProps = {
  icon: string;
  title: string;
  /**
   * Counts as true when it is left out.
   */
  enabled?: boolean;
  /**
   * The result is ignored, so a handler may also return a promise.
   */
  onPress: () => unknown;
};

/**
 * A disabled button looks as faint as a pressed one, takes no presses, and says so to a screen
 * reader.
 */
const RoundButton = ({ icon, title, enabled = true, onPress }: RoundButtonProps) => (
  <Pressable
    accessibilityRole="button"
    aria-disabled={!enabled}
    disabled={!enabled}
    onPress={onPress}
    style={({ pressed }) => [styles.action, (pressed || !enabled) && styles.faint]}
  >
    <View style={styles.circle}>
      <KitIcon type={icon} size={22} color={themes.$primaryColor} />
    </View>
    <Text style={styles.caption}>{title}</Text>
  </Pressable>
);

/**
 * `failure` is stretched over the whole poster and has a background of its own, so the picture
 * doesn't show through the message.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  done: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 8,
    marginVertical: 16,
  },
  doneText: { fontSize: 20, fontWeight: '600', color: '$ink' },
  card: { padding: 16, borderRadius: 12, rowGap: 16, backgroundColor: '$colorBackground' },
  row: { rowGap: 4 },
  label: { fontSize: 13, color: '$inkFaint' },
  value: { fontSize: 15, lineHeight: 22, color: '$ink' },
  copy: { height: 44, borderRadius: 22, marginVertical: 16 },
  official: { alignItems: 'center' },
  code: { width: 160, height: 160, backgroundColor: '$white' },
  failure: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  failureText: { fontSize: 13, textAlign: 'center', color: '$primaryColor' },
  actions: { flexDirection: 'row', columnGap: 56 },
  action: { alignItems: 'center', rowGap: 6 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  caption: { fontSize: 13, color: '$inkSoft' },
  faint: { opacity: 0.4 },
});
