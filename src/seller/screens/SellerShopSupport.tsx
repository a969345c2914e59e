/*
 * Resolves a title and an optional picture address from the route into a page with a long picture,
 * and adds a button to apply where the title is a known one. Pages of the brand kind also get a
 * floating button to the service chat.
 */
import { Pressable, ScrollView } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { LongPicture } from '@/design/LongPicture';
import { customerServiceChatUrl } from '@/domain/service/customerService';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { SettleApplyButton } from '../components/SettleApplyButton';
import { Sign } from '../components/Sign';
import { ApplicationKind, SUPPORT_PAGES, type SupportTitle } from '../constants';

/** A long picture that explains selling here, with a button to apply. */
export default function SellerShopSupport({ route }: ScreenProps<'SellerShopSupport'>) {
  const { title: given = '', imgUrl } = route.params;
  // Object.hasOwn looks at own keys only, so a title such as "toString" is not mistaken for a
  // known page.
  const isKnown = Object.hasOwn(SUPPORT_PAGES, given);
  // An unknown title survives if a picture comes with it. Without one there would be nothing to
  // show, so the default page steps in.
  const title = isKnown || imgUrl ? given : '开店需知';
  // With a picture and an unknown title this stays undefined, and the page shows the picture
  // without any button.
  const known = isKnown || !imgUrl ? SUPPORT_PAGES[title as SupportTitle] : undefined;
  // The kind is compared with undefined instead of being tested for truth, since a kind of 0 must
  // still get its button. A picture from the route goes before the known one.
  return (
    <SafePage style={styles.page}>
      <Header title={title} />
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <LongPicture isFresh imgUrl={imgUrl ?? known?.imgUrl} />
      </ScrollView>
      {known?.kind === ApplicationKind.brand ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="咨询客服"
          onPress={openChat}
          style={({ pressed }) => [styles.chat, pressed && styles.pressed]}
        >
          <Sign name="service" size={74} style={styles.round} />
        </Pressable>
      ) : null}
      {known?.kind === undefined ? null : (
        <SettleApplyButton type={known.kind} style={styles.apply} />
      )}
    </SafePage>
  );
}

/** This chat is with the platform's own agents, not with the user's operator. */
const openChat = () =>
  NavigationService.navigate('CustomerService', {
    url: customerServiceChatUrl(store.get('user')?.mobile),
  });

const styles = createStyle({
  page: { backgroundColor: '$white' },
  content: { flexGrow: 1 },
  chat: { position: 'absolute', right: 10, bottom: 200, borderRadius: 37 },
  round: { borderRadius: 37 },
  pressed: { opacity: 0.7 },
  apply: { marginTop: 10 },
});
