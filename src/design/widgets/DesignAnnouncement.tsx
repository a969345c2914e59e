/*
 * Draws a bar with a picture or an icon, a vertical carousel of notice titles and, if an address
 * is set, a link to more. The look comes from `designContext`, the notices from `_DATA_`. A tap on
 * a notice opens the `Article` screen with its id, while the link goes through `gotoPage`. In
 * design mode neither tap leads anywhere.
 */
import { Pressable, Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { CachedImage } from '@/components/picture/CachedImage';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { createStyle, themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { WidgetProps } from '../widget';

type Notice = { id: number; title: string };
type Settings = {
  moreUrl: string;
  fontColor: string;
  iconImg: { src?: string };
  /** Seconds that each notice stays. */
  sliderInterval: number;
};

/**
 * Shared by the row, the carousel and each notice, so that exactly one notice fills the line;
 * change them together.
 */
const HEIGHT = 40;

/** News in one line, one after the other. */
export default function DesignAnnouncement({
  designContext,
  serviceDatas: { _DATA_ },
  gotoPage,
  _DESIGN_MODE_,
}: WidgetProps<Settings, Notice[]> & { _DESIGN_MODE_?: boolean }) {
  // `sliderInterval` may be text: '5' gives 5000 ms, while 0, a missing value or no number gives
  // 3000. The default colour only steps in for undefined, not for null.
  const { moreUrl, fontColor = '#5b5b5b', iconImg, sliderInterval } = designContext;
  // Anything but an array counts as no notices, and empty entries are dropped because reading
  // their `id` would throw. If none are left, the carousel is left out but the row keeps its
  // height.
  const notices = Array.isArray(_DATA_) ? _DATA_.filter(Boolean) : [];
  // `buttons: false` matters: without it the `Article` screen would put its buttons to cancel and
  // confirm below the notice.
  const open = ({ id, title }: Notice) =>
    _DESIGN_MODE_ ||
    NavigationService.navigate('Article', { articleId: id, title, buttons: false });
  return (
    <View style={styles.row}>
      {iconImg?.src ? (
        <CachedImage
          source={buildImageUrl({ src: iconImg.src, width: 56, height: 14 })}
          resizeMode="contain"
          style={styles.picture}
        />
      ) : (
        <SvgIcon icon="seller-notice" size={20} color={themes.$primaryColor} />
      )}
      <View style={styles.notices}>
        {notices.length ? (
          <ControlCarousel
            vertical
            autoplay
            infinite={notices.length > 1}
            autoplayInterval={(Number(sliderInterval) || 3) * 1000}
            dragging={false}
            height={HEIGHT}
          >
            {notices.map((notice) => (
              <Pressable
                key={notice.id}
                accessibilityRole="link"
                onPress={() => open(notice)}
                style={styles.notice}
              >
                <Text style={[styles.text, { color: fontColor }]} numberOfLines={1}>
                  {notice.title}
                </Text>
              </Pressable>
            ))}
          </ControlCarousel>
        ) : null}
      </View>
      {moreUrl ? (
        <Pressable
          accessibilityRole="link"
          accessibilityLabel="更多公告"
          hitSlop={12}
          onPress={() => _DESIGN_MODE_ || gotoPage(moreUrl)}
        >
          <Text style={styles.more}>更多</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * `notices` takes the width that the picture and the link leave over, so a long title is cut and
 * doesn't push the link out.
 */
const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    height: HEIGHT,
    paddingHorizontal: 12,
  },
  picture: { width: 56, height: 14 },
  notices: { flex: 1, height: HEIGHT },
  notice: { height: HEIGHT, justifyContent: 'center' },
  text: { fontSize: 13 },
  more: { fontSize: 12, color: '$inkFaint' },
});
