/*
 * Shows article 49 with a button at its foot. A press hands apply to whenKnown, and apply then
 * looks at the role: a guest gets the login, everybody else has this screen replaced by
 * PartnerRegist. The route's param travels on to that form.
 */
import { Pressable, Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { getWho } from '@/domain/session/who';
import { whenKnown } from '@/domain/session/whoIsThere';
import { NavigationService } from '@/kernel/navigation';
import { openLogin } from '@/kernel/openLogin';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { ArticlePage } from '../components/ArticlePage';

/** Introduces the partner programme, with a button that leads to the application. */
export default function PartnerArticle({ route }: ScreenProps<'PartnerArticle'>) {
  const { param } = route.params;

  function apply() {
    // The role is read when apply runs, not at render, so a login since the last render counts.
    // The guest branch ends with openLogin and does not go on to the form.
    if (getWho().role === 'guest') openLogin();
    else NavigationService.replace('PartnerRegist', param && { param: writeParam(param) });
  }

  return (
    <ArticlePage
      title="去认证"
      articleId="49"
      foot={
        <Pressable
          accessibilityRole="button"
          onPress={() => whenKnown(apply)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.text}>去认证</Text>
        </Pressable>
      }
    />
  );
}

const styles = createStyle({
  button: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  pressed: { opacity: 0.85 },
  text: { fontSize: 20, color: '$white' },
});
