/*
 * Plays a live broadcast in a web view and lays a button for its goods over it. The steps follow
 * one another: a link's token may change the login, `liveAuth` then gives the live id and the
 * addresses, and only after that is the first page of goods asked for, to show their number. If
 * the answer carries an error message, no web view appears; the message is shown and the page
 * closes. Native apps also get buttons to share and to close.
 */
import { useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { isConfirmed } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { RecordPlace } from '@/components/page/RecordPlace';
import { useLightStatusBar } from '@/components/page/useLightStatusBar';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { WebPageView } from '@/components/web/WebPageView';
import { reachesSocialApps, socialModule } from '@/device/social';
import { welcomeUser } from '@/domain/entry/session';
import { miniProgramCard } from '@/domain/promotion/shareCards';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { isInMiniProgram, isNative, isWeb, isWechat } from '@/kernel/platform';
import { quietly } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { useInFront } from '@/kernel/useInFront';
import { useRecord } from '@/kernel/useRecord';
import { useSubmit } from '@/kernel/useSubmit';
import { LiveGoodsSheet } from '../components/LiveGoodsSheet';
import { getLiveGoods, liveAuth, refreshToken } from '../liveApi';
import { liveCover, liveShop } from '../pictures';

/** The broadcast of the shop's operator, with the goods that it shows. */
export default function Live({ route }: ScreenProps<'Live'>) {
  const { token } = route.params;
  // Decides two things together: whether a token in the link is looked at, and which of the two
  // addresses is played.
  const isInWechat = isWeb && isWechat;
  // The login has to be settled before `liveAuth`, so that the room is asked for with the account
  // that the user chose. If he declines, nothing fails: the room opens with the login as it is.
  const room = useRecord(async () => {
    if (isInWechat && token && (await mayChangeLogin())) {
      await welcomeUser(() => refreshToken(token));
    }
    return liveAuth();
  }, [token]);
  // While the room loads, or if it has no value, all four are undefined. The code below then has
  // no address to play and no id to load goods for.
  const { liveId, errorMsg, liveUrl, miniprogramUrl } = room.value ?? {};
  const address = isInWechat ? miniprogramUrl : liveUrl;
  // Fetched only for its total. Without a live id, or after a refusal, no request goes out and the
  // record's value stays undefined.
  const first = useRecord(
    () => (liveId && !errorMsg ? quietly(() => getLiveGoods(liveId, 1)) : undefined),
    [liveId, errorMsg],
  );
  /** The number of goods, as the open sheet has loaded it. */
  const [total, setTotal] = useState<number>();
  const [isOpen, setOpen] = useState(false);
  // The sheet's own number goes before that of the first page. As `??` passes over null and
  // undefined only, a 0 from the sheet counts: 12 from the first page and 0 from the sheet give 0.
  const count = total ?? first.value?.entities.total ?? 0;
  // Until both calls have ended, the button shows a dash, as a 0 would claim that there are no
  // goods.
  const isCounted = !room.loading && !first.loading;
  useLightStatusBar();
  useRefusal(errorMsg);

  // The buttons lie outside RecordPlace, so the page can be closed while the room is still loading
  // or has failed. The goods button may be pressed early too: `isOpen` is kept, and the sheet
  // appears as soon as there is a live id.
  return (
    <View style={styles.page}>
      <RecordPlace record={room} absent={<View />}>
        {() =>
          address && !errorMsg ? (
            <WebPageView
              title="直播间"
              source={{ uri: address }}
              javaScriptEnabled
              allowsInlineMediaPlayback
              mediaPlaybackRequiresUserAction={false}
              mixedContentMode="always"
            />
          ) : null
        }
      </RecordPlace>
      {isNative ? <Controls /> : null}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isCounted ? `直播商品，${count}件` : '直播商品'}
        hitSlop={6}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.goods, pressed && styles.pressed]}
      >
        <CachedImage source={liveShop} resizeMode="contain" style={styles.bag} />
        <Text style={styles.count}>{isCounted ? count : '-'}</Text>
      </Pressable>
      {liveId ? (
        <LiveGoodsSheet
          visible={isOpen}
          liveId={liveId}
          count={count}
          onCount={setTotal}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </View>
  );
}

/**
 * Asks before a link changes the login, as anybody can send one. Only guests in the mini program aren't
 * asked.
 */
async function mayChangeLogin() {
  // Only a stored user with an id counts as logged in. A user record without one is treated as a
  // guest.
  const isIn = Boolean((await store.know('user'))?.id);
  if (!isIn && isInMiniProgram) return true;
  // Somebody who is logged in is asked about switching accounts, a guest about logging in.
  const [question, okText] = isIn
    ? ['您已登录，是否切换到该链接对应的账号？', '切换']
    : ['是否登录该链接对应的账号？', '登录'];
  return isConfirmed('提示', question, { okText, activeOk: true });
}

/** Tells the user why he may not watch, and closes the page. */
function useRefusal(reason: string | null | undefined) {
  // A function rather than a value, so that the timer below learns where the page stands when it
  // fires, not when it was set.
  const isInFront = useInFront();
  // The page closes half a second after the message. If the user has moved on by then, nothing is
  // popped, as that would close another page. The cleanup stops the timer if the page goes away or
  // the reason changes, so one refusal can't pop twice.
  useEffect(() => {
    if (!reason) return;
    toast.info(reason, 1);
    const timer = setTimeout(() => isInFront() && NavigationService.pop(), 500);
    return () => clearTimeout(timer);
  }, [reason]);
}

/**
 * Lies over the web view in native apps. The share button is there only if social apps can be
 * reached, the close button in any case.
 */
function Controls() {
  const share = useSubmit(async () => {
    // The default keeps the word "undefined" out of the card's path if the seller's id is missing.
    const { sellerId = '' } = await readOperatorInfo();
    const card = miniProgramCard({
      title: `${store.get('authUser')?.operatorName ?? ''}直播间`,
      path: `others/liveVideo/index?operatorId=${sellerId}`,
      url: settings.buyerUrl,
      image: liveCover,
    });
    // The channel comes after the spread, so it holds whatever the card contains. Without a social
    // module the call is skipped.
    await socialModule?.share({ ...card, channel: 'wechat' });
  });
  return (
    <View style={styles.controls}>
      {reachesSocialApps ? <Control name="分享" icon="live-share" onPress={share} /> : null}
      <Control name="关闭" icon="live-close" onPress={() => NavigationService.pop()} />
    </View>
  );
}

type ControlProps = { name: string; icon: string; onPress: () => unknown };

/**
 * The handler is called without the press event, so that an action such as `share` doesn't receive
 * it as an argument. The name is read out by screen readers, since the button shows only an icon.
 */
const Control = ({ name, icon, onPress }: ControlProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={name}
    hitSlop={8}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.control, pressed && styles.pressed]}
  >
    <Icon type={icon} size={24} color="#fff" />
  </Pressable>
);

/**
 * An absolutely placed view ignores its parent's padding, so `controls` adds the top inset once
 * more. `count` is placed the same way, over the lower part of the bag's picture.
 */
const styles = createStyle({
  page: { flex: 1, paddingTop: SafeTopInset, backgroundColor: '#000' },
  controls: {
    position: 'absolute',
    top: SafeTopInset + 20,
    right: 12,
    flexDirection: 'row',
    columnGap: 24,
  },
  control: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  goods: { position: 'absolute', right: 10, bottom: 100 },
  bag: { width: 36, height: 36 },
  count: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 3,
    fontSize: 12,
    lineHeight: 16,
    textAlign: 'center',
    color: '$white',
  },
  pressed: { opacity: 0.6 },
});
