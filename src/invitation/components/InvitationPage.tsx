/*
 * Lays out a poster with the inviter's name and a QR code, and offers to save it or to send its
 * link as a card. The caller supplies the pictures and the function that makes the link, so one
 * layout can serve several kinds of invitation. The link depends on the inviter: until there is
 * one, the QR code is left out and sharing ends in a hint. One poster object connects the
 * pictures, the notice of a failure and the save button. In a browser the buttons lead to the
 * app's download instead.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { BmBtnGroup } from '@/components/button/BmBtnGroup';
import { goDownloadAppDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import {
  type Poster,
  PosterFailure,
  PosterPicture,
  PosterView,
  usePoster,
} from '@/components/picture/poster';
import { QrCode } from '@/components/picture/QrCode';
import { createStyle, themes } from '@/components/theme';
import { isGivenUp, reachesSocialApps, socialModule } from '@/device/social';
import { isWeb } from '@/kernel/platform';
import { useSubmit } from '@/kernel/useSubmit';
import type { Inviter } from '../lib/links';
import { savePosterButton } from '../lib/savePosterButton';
import { useInviter } from '../lib/useInviter';
import { inviteShopDescText, inviteShopQRCodeBg } from '../pictures';

type Props = {
  background: string;
  /** The picture of the card that is sent to a chat. */
  sharePicture: string;
  /** Makes the link for the QR code and the card. */
  toLink: (inviter: Inviter) => string;
  /**
   * The font size of the operator's name, 16 if left out.
   */
  nameSize?: number;
  /**
   * Lays the loading overlay over the page; loading the poster's pictures doesn't do that.
   */
  busy?: boolean;
  /** `notice` is drawn above the poster, `children` below it. */
  notice?: ReactNode;
  children?: ReactNode;
};

/** Invites new shops with a poster and its QR code, to be shown, saved or sent as a link. */
export function InvitationPage({
  background,
  sharePicture,
  toLink,
  nameSize = 16,
  busy = false,
  notice,
  children,
}: Props) {
  const inviter = useInviter();
  const poster = usePoster();
  // Both the seller and the phone number are needed, so `toLink` never gets an inviter without
  // them.
  const link = inviter?.sellerId && inviter.mobile ? toLink(inviter) : undefined;

  const share = useSubmit(async () => {
    // Comes first, so a browser points to the app whether there is a link or not.
    if (isWeb) goDownloadAppDialog();
    else if (link) await sendCard(link, sharePicture);
    else toast.info('分享异常，重新刷新页面在点击');
  });

  return (
    <SafePage bottomColor={themes.$white}>
      <Header title="邀请门店" />
      {notice}
      <ScrollView contentContainerStyle={styles.page}>
        <InvitationPoster
          poster={poster}
          background={background}
          name={inviter?.operatorName}
          nameSize={nameSize}
          link={link}
        />
        {children}
      </ScrollView>
      <BmBtnGroup
        btns={[
          ...(reachesSocialApps ? [{ label: '分享微信好友', onPress: share }] : []),
          isWeb
            ? { label: '保存到相册', type: 'danger', onPress: goDownloadAppDialog }
            : savePosterButton(poster, Boolean(link)),
        ]}
      />
      <LoadingOverlay loading={busy} />
    </SafePage>
  );
}

type PosterProps = {
  poster: Poster;
  background: string;
  name?: string;
  nameSize: number;
  link?: string;
};

/**
 * As the poster is centred, 30 remain on each side.
 */
const MARGINS = 60;

/**
 * The height follows from the width and the background's ratio. A window 390 wide gives 330 by
 * about 513; one 320 wide gives 260 by about 404, which is raised to 470.
 */
function InvitationPoster({ poster, background, name, nameSize, link }: PosterProps) {
  const width = useWindowDimensions().width - MARGINS;
  // Width divided by height. This value gives the poster a plausible size until the background has
  // loaded and reports its own.
  const [ratio, setRatio] = useState(630 / 980);
  return (
    <PosterView
      poster={poster}
      style={[styles.poster, { width, height: Math.max(width / ratio, LEAST_HEIGHT) }]}
    >
      <PosterPicture
        poster={poster}
        source={background}
        style={styles.ground}
        onLoad={({ width: full, height }) => {
          // Without both sizes the former ratio stays. A width of 0 would make the ratio 0 and the
          // height infinite.
          if (full && height) setRatio(full / height);
        }}
      />
      <PosterPicture
        poster={poster}
        source={inviteShopDescText}
        style={styles.heading}
        alt="邀您入驻小禾集"
      />
      <Text numberOfLines={1} style={[styles.name, { fontSize: nameSize }]}>
        {name}
      </Text>
      <View style={styles.frame}>
        <PosterPicture poster={poster} source={inviteShopQRCodeBg} style={styles.frameGround} />
        {link ? <QrCode value={link} size={135} accessibilityLabel="邀请二维码" /> : null}
        <PosterFailure poster={poster} />
      </View>
    </PosterView>
  );
}

/** Sends the link as a card in the chat app. */
async function sendCard(url: string, picture: string) {
  // Errors end in this function, so its caller finishes normally either way. The picture's address
  // must not have a query yet, because one is appended here to get a small version for the card.
  try {
    await socialModule?.share({
      title: '邀请门店',
      content: '快填写认证信息，成为小禾集认证门店吧。',
      url,
      image: `${picture}?x-oss-process=image/resize,w_100,h_100/quality,q_50`,
      channel: 'wechat',
    });
  } catch (error) {
    console.log('not shared', error);
    // A user who has given up sharing knows it, so only other errors bring a toast.
    if (!isGivenUp(error)) toast.fail('分享失败');
  }
}

/** On a lower poster the QR code would cover the foot of the background. */
const LEAST_HEIGHT = 470;

/**
 * `frameGround` is as large as `frame` and lies behind the QR code, which is 135 wide and so keeps
 * 32.5 free on each side. `ground` is positioned absolutely and takes no room from the texts.
 */
const styles = createStyle({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 12 },
  // A dark colour for the white text, until the picture has loaded.
  poster: {
    alignItems: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '$primaryColor',
  },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  heading: { width: 249, height: 58, marginTop: 60 },
  name: { maxWidth: '92%', marginTop: 12, lineHeight: 24, color: '$white' },
  frame: { width: 200, height: 228, marginTop: 12, paddingTop: 20, alignItems: 'center' },
  frameGround: { position: 'absolute', top: 0, left: 0, width: 200, height: 228 },
});
