/*
 * Builds the home that is shown before the login: a scrolling column of pictures that lead to
 * introductions, other pages or the login, under a fixed bar with a login button. The links are
 * drawn at once from imported constants, while loadOffers reads the configuration, which may add
 * one more tile and a large picture at the end. Introductions open through introduce; the carousel
 * goes through openSlide first, because its first slide may lead elsewhere.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, useScale } from '@/components/theme';
import DesignCarousel from '@/design/widgets/DesignCarousel';
import {
  bannerBottomDesc2,
  barandCooperation2,
  home_kav_link_icon,
  home_third_icon2,
  joinItem2,
  vododu2,
} from '@/domain/introductions/guestPictures';
import { type Introduction, introductions } from '@/domain/introductions/introductions';
import { readOperatorAccount } from '@/domain/introductions/operatorAccount';
import { services } from '@/domain/introductions/siblingProducts';
import { readConfiguration } from '@/domain/service/configuration';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { appStorage } from '@/kernel/storage';
import { useRecord } from '@/kernel/useRecord';
import { slides } from '../constants';

/**
 * Both side margins together: the grid below keeps 12 on each side, so full-width pictures line up
 * with it.
 */
const MARGINS = 24;
/**
 * Sets both the banner's height and the padding under the content, so the two can't drift apart:
 * 45 + 10 = 55 leaves a gap of 10 above the bar.
 */
const BANNER_HEIGHT = 45;

/**
 * The whole introduction travels as the page's parameters. The objects built from services carry
 * just title and imgUrl, so those two must stay enough for the type.
 */
const introduce = (introduction: Introduction) =>
  NavigationService.push('LumoIntroduce', introduction);

/**
 * The order of slides matters here, as whatever stands first gets the special treatment. Index 0
 * reads the operator's account and opens its page if there is a mobile; without one it falls back
 * to its introduction, like the other slides. An index past the end finds no slide and opens no
 * introduction.
 */
async function openSlide(index: number) {
  const slide = slides[index];
  const mobile = index === 0 ? await readOperatorAccount() : undefined;
  if (mobile) NavigationService.navigate('OperatorAccountPage', { mobile });
  else if (slide) introduce(slide.introduction);
}

/** The home of guests: what the platform offers, and the login. */
export default function GuestHome() {
  // Until loadOffers has answered, value is undefined, so the page starts without the extra tile
  // and the guest picture and gains them later.
  const { value } = useRecord(loadOffers, []);
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <StaticIntroHome isSettleInPic={value?.isSettleInPic ?? false} />
        {value?.picture ? <GuestPicture source={value.picture} /> : null}
      </ScrollView>
      <GuestCouponBanner />
    </View>
  );
}

async function loadOffers() {
  const { unlogPicture, homePublicParam } = await readConfiguration({
    unlogPicture: '',
    homePublicParam: {} as { isSettleInPic?: string | number },
  });
  // The flag may come as the number 1 or the text '1', and String makes both equal to '1'. A
  // missing flag becomes 'undefined' and counts as off.
  return {
    picture: unlogPicture,
    isSettleInPic: String(homePublicParam.isSettleInPic) === '1',
  };
}

/** Links to the pages about the platform, each a picture. */
export function StaticIntroHome({ isSettleInPic }: { isSettleInPic: boolean }) {
  // Sizes the pictures that stand in pairs. In a window 375 wide, the two tiles of the row get
  // (375 - 35) / 2 = 170 each, and the services (375 - 40) / 2 = 167.5 each, which leaves space
  // between them in the grid.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.column}>
      <View style={styles.slides}>
        <DesignCarousel
          _DESIGN_MODE_
          isFromHomeStatic
          gotoIntroducePage={openSlide}
          designContext={{
            height: 140,
            time: 5,
            carousel: {
              carouselItems: slides.map(({ picture, introduction: { title } }) => ({
                src: picture,
                link: '',
                title,
              })),
            },
          }}
        />
      </View>
      <AutoHeightImage uri={bannerBottomDesc2} margins={MARGINS} ratio={702 / 200} />
      {isSettleInPic ? (
        <Tile
          label="duvo"
          uri={vododu2}
          ratio={702 / 180}
          onPress={() => introduce(introductions.brandEngine)}
        />
      ) : null}
      <View style={styles.row}>
        {(
          [
            [barandCooperation2, introductions.brandCooperation],
            [joinItem2, introductions.franchise],
          ] as const
        ).map(([uri, introduction]) => (
          <Tile
            key={uri}
            label={introduction.title}
            uri={uri}
            width={(width - 35) / 2}
            ratio={340 / 180}
            onPress={() => introduce(introduction)}
          />
        ))}
      </View>
      <View style={styles.grid}>
        {services.map(({ picture, title, imgUrl }) => (
          <Pressable
            key={title}
            accessibilityRole="link"
            accessibilityLabel={title}
            onPress={() => introduce({ title, imgUrl })}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <CachedImage
              source={picture}
              resizeMode="contain"
              style={[styles.service, { width: (width - 40) / 2 }]}
            />
          </Pressable>
        ))}
      </View>
      <Tile
        label="了解更多"
        uri={home_kav_link_icon}
        ratio={702 / 160}
        onPress={() => NavigationService.navigate('Activity', { path: settings.openPage })}
      />
      <Tile
        label="登录"
        uri={home_third_icon2}
        ratio={702 / 180}
        onPress={() => NavigationService.navigate('Login')}
      />
    </View>
  );
}

type TileProps = {
  label: string;
  uri: string;
  /**
   * Given only for the two tiles that share a row; the others leave their width to AutoHeightImage
   * and MARGINS.
   */
  width?: number;
  /**
   * Width divided by height: a tile 170 wide with a ratio of 340 / 180 is 90 high.
   */
  ratio: number;
  onPress: () => void;
};

const Tile = ({ label, uri, width, ratio, onPress }: TileProps) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <AutoHeightImage uri={uri} width={width} margins={MARGINS} ratio={ratio} />
  </Pressable>
);

/** A picture that was drawn for a window of 750 pixels. */
function GuestPicture({ source }: { source: string }) {
  const scale = useScale();
  // Until onLoad reports the real size, the picture is a strip of 750 by 2, which adds almost no
  // height to the page. Sizes are then halved and scaled: at a scale of 1, a picture of 750 by
  // 1200 is drawn 375 wide and 600 high.
  const [drawn, setDrawn] = useState({ width: 750, height: 2 });
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel="登录看进货价"
      onPress={() => NavigationService.navigate('Login')}
      style={styles.guestPicture}
    >
      <CachedImage
        source={source}
        resizeMode="stretch"
        allowDownscaling={false}
        onLoad={({ source: { width, height } }) => setDrawn({ width, height })}
        style={{ width: (drawn.width * scale) / 2, height: (drawn.height * scale) / 2 }}
      />
    </Pressable>
  );
}

function GuestCouponBanner() {
  async function logIn() {
    // Awaited, so that the origin is stored before the login page opens; if the write fails, the
    // navigation isn't reached. The other two login links on this page don't store an origin.
    await appStorage.set('loginFrom', JSON.stringify({ routeName: 'HomeBusiness' }));
    NavigationService.navigate('Login');
  }
  return (
    <View style={styles.banner}>
      <Text numberOfLines={1} style={styles.offer}>
        登录领新客专享券，最高可抵50%货款
      </Text>
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        onPress={logIn}
        style={({ pressed }) => [styles.login, pressed && styles.pressed]}
      >
        <Text style={styles.loginText}>立即登录</Text>
      </Pressable>
    </View>
  );
}

/**
 * In the banner the offer may shrink while the button keeps its width of 83. Windows up to 350
 * wide get a smaller offer text, as it has just one line and would be cut off sooner.
 */
const styles = createStyle({
  page: { flex: 1 },
  // Room for the banner that lies over the end of the page.
  content: { paddingBottom: BANNER_HEIGHT + 10 },
  column: { alignItems: 'center', rowGap: 10 },
  slides: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', columnGap: 10 },
  grid: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 10,
    marginHorizontal: 12,
  },
  service: { height: 36 },
  pressed: { opacity: 0.8 },
  guestPicture: { marginTop: 10, alignItems: 'center' },
  banner: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: BANNER_HEIGHT,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  offer: { flexShrink: 1, fontSize: 13, color: '$white' },
  login: {
    width: 83,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  loginText: { fontSize: 13, color: '$white' },
  '@media (max-width: 350)': { offer: { fontSize: 11 } },
});
