/*
 * Loads an article by its id and shows its HTML in a web view within a `RecordPage`. The footer
 * depends on `buttons`: `false` leaves it out, a list is drawn as given, and without either
 * `buttonsToAgree` makes a pair to cancel or confirm. That pair uses the remaining route
 * parameters to find its way back to the form that opened the text.
 */
import { Pressable, Text, View } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { buildImageUrl } from '@/components/picture/imageUrl';
import { createStyle, themes } from '@/components/theme';
import { getArticle } from '@/domain/session/api';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import {
  authRoutes,
  businessRouterConfig,
  type RouteName,
  type ScreenProps,
} from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { articlePage } from '../articlePage';
import { HtmlWebView } from '../HtmlWebView';
import type { ArticleButton } from '../params';
import { ShareButton } from '../ShareButton';

/** One text of the platform's article centre, such as the user agreement. */
export default function Article({ route }: ScreenProps<'Article'>) {
  const { articleId, title, navBarHidden, needShare, hasHeadline, buttons, ...way } = route.params;
  const article = useRecord(() => getArticle(articleId), [articleId]);
  const { host, registrationId, destroyAccountId } = useEnv();
  // Looks up the article that belongs to the form in `routeName`. For `SignUp` with the id of
  // another article this is false, and confirming then hands back `confirm: 0`.
  const isAsked =
    articleId === { SignUp: registrationId, DestroyAccount: destroyAccountId }[way.routeName ?? ''];
  const shown = article.value;
  return (
    <RecordPage
      record={article}
      title={title ?? shown?.title}
      // If the article can't be shown, the header's back button is needed.
      header={navBarHidden && (shown || article.loading) ? null : undefined}
      rightContent={
        isNative && needShare && shown ? (
          <ShareButton
            content={{
              title: shown.title ?? '',
              url: `https://${host}/article/${articleId}?buttons=false`,
              image: buildImageUrl({ src: shown.headImageUrl, width: 80, height: 80 }),
              content: shown.description ?? '',
            }}
          />
        ) : undefined
      }
      absent="这篇文章不存在或已下架"
      scrolls={false}
      footer={
        buttons === false ? undefined : (
          <Buttons buttons={buttons ?? buttonsToAgree(way, isAsked)} />
        )
      }
    >
      {({ content, title: own = '' }) => (
        <HtmlWebView
          containerStyle={{ flex: 1 }}
          source={{ html: (hasHeadline ? headline(own) : '') + (content ?? '') }}
          formatHtml={articlePage}
        />
      )}
    </RecordPage>
  );
}

/**
 * What is left of the route parameters without the article's own. `sid` and `sid2` are handed back
 * to the form as they came, or empty.
 */
type Way = { routeName?: string; sid?: string; sid2?: string };

/**
 * Agreeing leads back to the form that asked for it, and ticks its box, but only if this is the text
 * that the form means: a link could show another one.
 */
const buttonsToAgree = (
  { routeName, sid = '', sid2 = '' }: Way,
  isAsked: boolean,
): ArticleButton[] => [
  {
    text: '取消',
    color: themes.$primaryColor,
    backgroundColor: themes.$white,
    // Cancelling passes nothing on, so the form doesn't learn of a consent.
    onPress: () => NavigationService.goBack(),
  },
  {
    text: '确认',
    color: themes.$white,
    backgroundColor: themes.$primaryColor,
    // `Number` turns the flag into 1 or 0: `SignUp` with the registration text gives `confirm: 1`.
    // If the name is no known route, there is no form to address, and confirming just goes back.
    onPress: () => {
      if (isRoute(routeName))
        NavigationService.replace(routeName, { confirm: Number(isAsked), sid, sid2 });
      else NavigationService.goBack();
    },
  },
];

/**
 * `Object.hasOwn` passes over inherited keys; with `in`, a name such as `toString` would count as
 * a route.
 */
const isRoute = (name = ''): name is RouteName =>
  Object.hasOwn(authRoutes, name) || Object.hasOwn(businessRouterConfig, name);

/**
 * The text serves as the key, so the buttons of one bar need different texts.
 */
const Buttons = ({ buttons }: { buttons: ArticleButton[] }) => (
  <View style={styles.bar}>
    {buttons.map(({ text, color, backgroundColor, onPress }) => (
      <Pressable
        key={text}
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.button, { backgroundColor }, pressed && styles.pressed]}
      >
        <Text style={[styles.text, { color }]}>{text}</Text>
      </Pressable>
    ))}
  </View>
);

/**
 * The title is plain text and must not be read as markup. `&` has to be replaced first, or the `&`
 * of a fresh `&lt;` would be escaped once more: `A<B` becomes `A&lt;B`, not `A&amp;lt;B`.
 */
const headline = (title: string) =>
  `<h1>${title.replaceAll('&', '&amp;').replaceAll('<', '&lt;')}</h1>`;

const styles = createStyle({
  bar: { flexDirection: 'row' },
  button: { flex: 1, height: 42, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.85 },
  text: { fontSize: 16 },
});
