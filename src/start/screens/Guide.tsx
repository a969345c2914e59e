/*
 * Starts two things when the page opens: enter() tries to go on without a question, and half a
 * second later askForPhoneState() sees to the permission. While enter() is undecided, only the
 * pictures show. If it resolves with false, two buttons appear: one goes on as a shop owner, the
 * other opens the login page. If it resolves with true, it has already asked for another page.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SafePage } from '@/components/page/SafePage';
import { Picture } from '@/components/picture/Picture';
import { createStyle, themes } from '@/components/theme';
import { TEMPORARYS_TATE } from '@/domain/entry/session';
import { openUserAuth } from '@/domain/session/userAuth';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { useCommonData } from '@/kernel/store';
import { entryFlag } from '../lib/entry';
import { askForPhoneState, enter } from '../lib/guide';

const PERMISSION_DELAY = 500;

/** The first page: it opens the home for known users, and lets others choose how to log in. */
export default function Guide() {
  const authUser = useCommonData((data) => data.authUser);
  // Stays false until enter() has resolved with false, so a known user does not see the buttons
  // flash up before his home.
  const [isAsking, setAsking] = useState(false);

  useEffect(() => {
    enter().then((isInside) => setAsking(!isInside));
    // The timer does not wait for enter(). If the page is left within the 500 ms, the cleanup
    // cancels the question for this opening.
    const timer = setTimeout(askForPhoneState, PERMISSION_DELAY);
    return () => clearTimeout(timer);
  }, []);

  async function enterAsOwner() {
    // Both values are stored before any navigation, so the next page can find them. The entry flag
    // is what lets enter() show the advertisement to a known user later.
    await appStorage.set(entryFlag(), '1');
    await appStorage.set(TEMPORARYS_TATE, '2');
    // String() makes the number 3 and the text "3" count alike. Without an authUser id the status
    // is not looked at and the home opens.
    if (authUser?.id && String(authUser.authenticationStatus) === '3') openUserAuth();
    else NavigationService.replace('MainForBusiness', { screen: 'HomeBusiness' });
  }

  return (
    <SafePage style={{ backgroundColor: themes.$primaryColor }}>
      <Picture name="guidebg" contentFit="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.column}>
        <Picture name="icon" style={styles.icon} />
        <View style={styles.gap} />
        <View style={styles.buttons}>
          {isAsking ? (
            <>
              <Pressable
                accessibilityRole="button"
                style={[styles.button, styles.outlined]}
                onPress={enterAsOwner}
              >
                <Text style={styles.ownerLabel}>我是店老板</Text>
              </Pressable>
              <Pressable
                accessibilityRole="button"
                style={[styles.button, styles.filled]}
                onPress={() => NavigationService.replace('Login')}
              >
                <Text style={styles.loginLabel}>已有账户登录</Text>
              </Pressable>
            </>
          ) : null}
        </View>
        <Picture name="company_logo" style={styles.logo} />
      </View>
    </SafePage>
  );
}

const styles = createStyle({
  column: { flex: 1, alignItems: 'center', justifyContent: 'space-around' },
  icon: { width: 250, height: 250, flexShrink: 1 },
  gap: { width: 130, height: 200, flexShrink: 1 },
  buttons: { alignSelf: 'stretch', height: 95, marginHorizontal: 30, gap: 15 },
  button: { height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  outlined: { borderWidth: 1, borderColor: '$white' },
  filled: { backgroundColor: '$white' },
  ownerLabel: { fontSize: 16, fontWeight: 'bold', color: '$white' },
  loginLabel: { fontSize: 16, fontWeight: 'bold', color: '$primaryColor' },
  logo: { alignSelf: 'stretch', height: 60 },
});
