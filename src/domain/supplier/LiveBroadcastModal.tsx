/*
 * Leads a supplier to a live broadcast. The hook returns a tap handler that gets the broadcast's
 * data, then shows either the platform's reason against it as a toast or the modal with its
 * addresses. In the modal a button copies or opens its address, and one without an address is
 * faint and can't be pressed.
 */
import { Linking, Pressable, Text, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { SheetHead } from '@/components/overlay/SheetHead';
import { toast } from '@/components/overlay/toast';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import type { Loaded } from '@/kernel/useRecord';
import { getLiveBroadcast, type LiveBroadcastInfo } from './supplierApi';

/** Shows how to start a live broadcast, or why the supplier can't. */
export function useLiveEntry(live: Loaded<LiveBroadcastInfo>) {
  const { showMid } = useModal();
  const isInFront = useInFront();
  const { run } = useBusy();
  return () =>
    run(async () => {
      // Data that is already loaded is used at once; otherwise the tap asks the platform itself,
      // so it also works before the record has arrived or after it failed.
      const info = live.value ?? (await getLiveBroadcast());
      // Must come after the await: the user may have gone elsewhere meanwhile, and then neither
      // toast nor modal should appear there.
      if (!isInFront()) return;
      // A reason wins even if addresses came with it; an empty one counts as none and opens the
      // modal.
      if (info.errorMsg) toast.info(info.errorMsg, 1);
      else showMid({ content: <LiveBroadcastModal {...info} /> });
    });
}

/** The ways to start a live broadcast: on a computer, or with an app for it. */
export function LiveBroadcastModal({
  liveUrl,
  androidLiveAppDownloadUrl,
  iosLiveAppDownloadUrl,
}: LiveBroadcastInfo) {
  const { hide } = useModal();
  return (
    <View style={styles.box}>
      <SheetHead title="提示" onClose={hide} />
      <Text style={styles.text}>{'直播方式 1：\n点击复制链接按钮，建议粘贴到PC端浏览器开播'}</Text>
      <View style={styles.buttons}>
        <Choice name="复制链接" address={liveUrl} onPress={copyAndTell} />
        <Choice name="手机开播" address={liveUrl} />
      </View>
      <Text style={styles.text}>{'直播方式 2：\n点击直播APP按钮，下载并打开直播APP开播'}</Text>
      <View style={styles.buttons}>
        <Choice name="Android直播APP" address={androidLiveAppDownloadUrl} />
        <Choice name="iOS直播APP" address={iosLiveAppDownloadUrl} />
      </View>
    </View>
  );
}

type ChoiceProps = { name: string; address?: string; onPress?: (address: string) => unknown };

/**
 * `openURL` rejects if nothing can open the address; the catch ends that in the console instead of
 * an unhandled rejection.
 */
const open = (address: string) => Linking.openURL(address).catch(console.warn);

/**
 * Opens the address unless another `onPress` is given, as for copying. A missing and an empty
 * address both disable the button; the check within `onPress` also narrows the type to a string.
 */
const Choice = ({ name, address, onPress = open }: ChoiceProps) => (
  <Pressable
    accessibilityRole="button"
    aria-disabled={!address}
    disabled={!address}
    onPress={() => address && onPress(address)}
    style={({ pressed }) => [styles.button, (pressed || !address) && styles.faint]}
  >
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </Pressable>
);

const styles = createStyle({
  box: { width: 300, paddingBottom: 20, borderRadius: 8, backgroundColor: '$white' },
  text: { marginTop: 8, marginHorizontal: 16, fontSize: 15, lineHeight: 24, color: '$ink' },
  buttons: { flexDirection: 'row', columnGap: 12, marginVertical: 12, marginHorizontal: 16 },
  button: {
    flex: 1,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$colorBackground',
  },
  faint: { opacity: 0.5 },
  name: { fontSize: 14, lineHeight: 20, color: '$brand_color' },
});
