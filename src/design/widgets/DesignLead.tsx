/*
 * Lays out icons with a title below each, side by side on an optional colour or picture. The
 * settings choose one kind of background, and the row of leads is drawn after it so that it stays
 * on top. A tap is offered to `LinkArea` first, and a link that it doesn't open goes to
 * `gotoPage`. The leads pass an opacity of 1, which makes `LinkArea` use a plain `Pressable`
 * without a fade.
 */
import { Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { createStyle } from '@/components/theme';
import { pictures } from '@/images';
import type { WidgetProps } from '../widget';
import { LinkArea } from './LinkArea';

type Settings = {
  leads: { title?: string; src?: string; href?: string }[];
  /**
   * Decides which of the two settings below counts; the other one is ignored even if it is filled
   * in.
   */
  bgSelBtn: 'bgImg' | 'bgColor';
  bgImg: { src?: string };
  bgColor: string;
  textColor: string;
};

/** Icons in a row that lead to other pages. */
export default function DesignLead({ designContext, gotoPage }: WidgetProps<Settings>) {
  const { leads = [], bgSelBtn, bgImg, bgColor, textColor } = designContext;
  return (
    <View style={bgSelBtn === 'bgColor' && { backgroundColor: bgColor }}>
      {bgSelBtn === 'bgImg' && bgImg?.src ? (
        <CachedImage source={bgImg.src} style={styles.ground} />
      ) : null}
      <View style={styles.row}>
        {leads.map(({ title = '', src, href }, index) => (
          <LinkArea
            // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike
            key={index}
            link={href}
            label={title}
            activeOpacity={1}
            onPress={() => href && gotoPage(href)}
            style={styles.lead}
          >
            <CachedImage
              source={buildImageUrl({ src, width: 48, height: 48 }) || pictures['not-found']}
              resizeMode="contain"
              style={styles.icon}
            />
            <Text style={[styles.title, { color: textColor }]} numberOfLines={1}>
              {title}
            </Text>
          </LinkArea>
        ))}
      </View>
    </View>
  );
}

/**
 * `ground` is taken out of the flow and pinned to all four edges, so the row alone sets the
 * widget's height. `lead` has flex 1, which gives four leads a quarter of the row each, however
 * long their titles are.
 */
const styles = createStyle({
  ground: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
  row: { flexDirection: 'row', alignItems: 'center', paddingTop: 25 },
  lead: { flex: 1, alignItems: 'center' },
  icon: { width: 32, height: 32 },
  title: { marginVertical: 11, fontSize: 12, lineHeight: 14 },
});
