/*
 * Confirms the submission and offers the ways onward. The seller id from the route decides which
 * group is read, and the result of that reading feeds the poster. GroupPoster and SavePosterButton
 * get the same poster handle, which links the button to the picture above it. Going home runs
 * through useBusy, whose flag also drives the loading overlay.
 */
import { Linking, ScrollView, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Picture } from '@/components/picture/Picture';
import { usePoster } from '@/components/picture/poster';
import { createStyle } from '@/components/theme';
import { GroupPoster, SavePosterButton } from '@/domain/service/GroupPoster';
import { getWXGroup, WX_GROUP_ENTRY } from '@/domain/service/wxGroup';
import { isWeb } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { goHomeCertified } from '../lib/enterCertifiedShop';

/** Shown when papers were sent: what happens next, and the QR code of the operator's group. */
export default function UserAuthSuccess({ route }: ScreenProps<'UserAuthSuccess'>) {
  const { sellerId } = route.params;
  const poster = usePoster();
  // The reader closes over sellerId, so the id must also stand in the dependency list; otherwise
  // the group of a former seller could stay on the page.
  const group = useRecord(() => getWXGroup(WX_GROUP_ENTRY.certified, sellerId), [sellerId]);
  const { isBusy, run } = useBusy();
  // The header arrow uses this on every platform. The large button uses it in the app only: on the
  // web it opens the download address, so the arrow is the way home there.
  const goHome = () => run(goHomeCertified);
  // The back key does nothing, as the form that was sent is closed.
  useHardwareBack(() => {});

  // Undefined until the group is read, and also when the reading brings no result. The poster and
  // its button are then left out, while the rest of the page stays as it is.
  const qrCode = group.value?.result;
  return (
    <SafePage>
      <Header title="注册成为店老板" onLeftClick={goHome} />
      <ScrollView contentContainerStyle={styles.page}>
        <Picture name="checkout/create-order-succeed" style={styles.mark} />
        <Text style={styles.title}>您的申请已提交</Text>
        <Text style={styles.text}>资料审核中(预计一个工作日内完成审核)</Text>
        {qrCode ? (
          <View style={styles.group}>
            <GroupPoster poster={poster} qrCode={qrCode} />
            <SavePosterButton poster={poster} style={styles.save} />
          </View>
        ) : null}
        {isWeb ? (
          <GradientButton
            text="下载小禾集App"
            onPress={() => Linking.openURL(settings.downloadUrl)}
          />
        ) : (
          <GradientButton text="去首页" onPress={goHome} />
        )}
      </ScrollView>
      <LoadingOverlay loading={isBusy} />
    </SafePage>
  );
}

const styles = createStyle({
  page: { paddingTop: 32, paddingBottom: 24 },
  mark: { width: 100, height: 100, alignSelf: 'center' },
  title: {
    marginTop: 12,
    fontSize: 18,
    lineHeight: 25,
    fontWeight: '600',
    textAlign: 'center',
    color: '$ink',
  },
  text: { marginTop: 8, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$inkFaint' },
  group: { alignItems: 'center', marginTop: 24, rowGap: 24 },
  save: { width: 310 },
});
