/*
 * Offers the chat channels that the phone reports and sends the chosen card through the social
 * module. The channels are asked for once, when the panel mounts, and matched against the fixed
 * list below. A choice first calls onCancel and then sends, so the result can arrive after the
 * panel has gone. Both outcomes end in onShareResult.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { type ChannelInfo, socialModule } from '@/device/social';
import { SafeBottomInset } from '@/kernel/constants';
import { isAndroid, isIOS } from '@/kernel/platform';
import type { ShareContent } from './shareCards';

/**
 * Each channel name has three uses: it is matched with what the social module reports, sent along
 * with the card, and names the picture on the button. The order on screen follows the module's
 * answer, not this list.
 */
const CHANNELS = [
  { channel: 'wechat', title: '微信好友' },
  { channel: 'wechat_circle', title: '朋友圈' },
] as const;
type Channel = (typeof CHANNELS)[number];

type Result = { success?: boolean };

type Props = {
  shareContent?: ShareContent;
  /** For friends, in place of the web page. */
  shareContentForWechatMini?: ShareContent;
  /** Gets the result or the error, or neither if the chat app tells nothing. */
  onShareResult: (result?: Result, error?: unknown) => unknown;
  /**
   * Also called at the start of each share, before anything is sent, so it must not be taken as a
   * sign that the user gave up.
   */
  onCancel: () => unknown;
};

/** The channels to which this phone can share, and a button to cancel. */
export function WechatSharePanel({
  shareContent = { shareType: 'webpage' },
  shareContentForWechatMini,
  onShareResult,
  onCancel,
}: Props) {
  // Empty until the phone has answered, and for good if it offers nothing. The row's minimum
  // height keeps its room meanwhile.
  const [channels, setChannels] = useState<Channel[]>([]);
  useEffect(() => {
    // Guards against an answer that comes after the panel was unmounted, which is then dropped.
    let isThere = true;
    listChannels().then((found) => isThere && setChannels(found));
    return () => {
      isThere = false;
    };
  }, []);

  function share(channel: Channel['channel']) {
    // Friends get the card made for them, or the general one if there is none. The other channel
    // gets the general card in both cases.
    const forFriends = shareContentForWechatMini ?? shareContent;
    const card = channel === 'wechat_circle' ? shareContent : forFriends;
    onCancel();
    // The channel is written after the card's own fields and so replaces one set there. Passing
    // both handlers to one call keeps an error thrown by onShareResult itself from being reported
    // to it a second time.
    send({ ...card, titleView: '', channel }).then(
      (result) => onShareResult(result),
      (error) => onShareResult(undefined, error),
    );
  }

  return (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={styles.title}>
        请选择分享平台
      </Text>
      <View style={styles.row}>
        {channels.map(({ channel, title }) => (
          <Pressable
            key={channel}
            accessibilityRole="button"
            accessibilityLabel={title}
            onPress={() => share(channel)}
            style={({ pressed }) => [styles.channel, pressed && styles.pressed]}
          >
            <Picture name={channel} style={styles.picture} />
            <Text style={styles.name}>{title}</Text>
          </Pressable>
        ))}
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={onCancel}
        style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
      >
        <Text style={styles.cancelText}>取消分享</Text>
      </Pressable>
    </View>
  );
}

/**
 * Being async turns the missing module into a rejected promise, which reaches onShareResult as an
 * error instead of being thrown inside the press handler.
 */
const send = async (card: ShareContent): Promise<Result | undefined> => {
  if (!socialModule) throw new Error('This build can share nothing');
  return socialModule.share(card);
};

async function listChannels(): Promise<Channel[]> {
  if (!isAndroid && !isIOS) return [];
  // A failed question counts as no channels, so the caller needs no error handling of its own.
  const installed = await askChannels().catch((): ChannelInfo[] => []);
  // On Android the support flag is ignored; on iOS it must be set. An entry for "wechat" whose
  // subChannel includes "wechat_circle" yields both buttons, and lookups without a match are
  // removed at the end. Each channel should come out once, as it is the key of its button.
  return installed
    .filter(({ isSupportShare }) => isAndroid || isSupportShare)
    .flatMap((info) => [
      CHANNELS.find(({ channel }) => channel === info.channel),
      CHANNELS.find(({ channel }) => info.subChannel?.includes(channel)),
    ])
    .filter((channel) => channel !== undefined);
}

/**
 * Without the module, or with an empty answer from it, the list is empty.
 */
const askChannels = async () => (await socialModule?.getChannelInfo()) ?? [];

const styles = createStyle({
  panel: { paddingBottom: SafeBottomInset, backgroundColor: '$white' },
  title: { paddingVertical: 15, fontSize: 16, textAlign: 'center', color: '$colorText' },
  row: { minHeight: 84, flexDirection: 'row', justifyContent: 'space-around' },
  channel: { width: '25%', alignItems: 'center', rowGap: 8, paddingTop: 8, paddingBottom: 16 },
  pressed: { opacity: 0.6 },
  picture: { width: 35, height: 35 },
  name: { fontSize: 12, color: '$gray' },
  cancel: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '$line',
  },
  cancelText: { fontSize: 16, color: '$colorText' },
});
