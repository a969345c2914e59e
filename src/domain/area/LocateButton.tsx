/*
 * Renders a button that opens the map page and hands the place picked there to `onChoose`. A press
 * first looks up the stored consent and, unless it is '1', shows a dialog whose answer is stored
 * before the map opens. The pick comes back as a device event, not as a result of the navigation,
 * so `isAwaiting` marks the button that is waiting for it.
 */
import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, type StyleProp, Text, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle, themes } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { checkLocationPermissions } from '@/kernel/permissions';
import { isAndroid, isWeb } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';
import { useSubmit } from '@/kernel/useSubmit';
import { LocationTexts } from './LocationNotice';
import { type LocatedAddress, onLocated } from './located';
import { LOCATION_CONSENT } from './saveDeliverAddress';

type Props = {
  /** Gets the place that was picked on the map. */
  onChoose: (address: LocatedAddress) => unknown;
  style?: StyleProp<ViewStyle>;
};

/**
 * Opens the map on which a form's address can be picked. Who refuses the permission for his position
 * can still search on the map. Browsers don't show the button.
 */
export function LocateButton({ onChoose, style }: Props) {
  // Read from the context directly because `useNavigation` throws outside a navigator, whereas
  // this is just undefined there.
  const navigation = use(NavigationContext);
  /** A form on a page below may have this button, too: only the one that opened the map listens. */
  const isAwaiting = useRef(false);
  // Lets the subscription, made once on mounting, call the `onChoose` of the latest render.
  const choose = useEffectEvent(onChoose);
  useEffect(() => {
    const subscription = onLocated((address) => isAwaiting.current && choose(address));
    return () => subscription.remove();
  }, []);
  // Ends the waiting when the page shows again, so a pick has to be told before the map gives way
  // to it.
  useOnShow(() => {
    isAwaiting.current = false;
  });

  const open = useSubmit(async (hasConsent: boolean) => {
    // Without consent the system permission is not even checked. Off Android, consent alone makes
    // this true.
    const isLocationPermissionGranted =
      hasConsent && (!isAndroid || (await checkLocationPermissions()));
    // The user may have left the page during the permission check. Comparing with false lets a
    // button without a navigator go on.
    if (navigation?.isFocused() === false) return;
    isAwaiting.current = true;
    NavigationService.navigate('LocateSelectAddress', { isLocationPermissionGranted });
  });

  const [isAsking, setAsking] = useState(false);
  // `LocationCard` stores its answer under the same key, so consent given there spares the dialog
  // here. A stored '0' brings the dialog up again.
  const press = async () =>
    (await appStorage.get(LOCATION_CONSENT)) === '1' ? open(true) : setAsking(true);
  async function answer(consent: '0' | '1') {
    setAsking(false);
    await appStorage.set(LOCATION_CONSENT, consent);
    await open(consent === '1');
  }

  // Stands below the hooks, which have to run in the same order on each render.
  if (isWeb) return null;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        hitSlop={12}
        onPress={press}
        style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
      >
        <Icon type="ic-zorva-dizhi" size={16} color={themes.$primaryColor} />
        <Text style={styles.text}>定位</Text>
      </Pressable>
      <KitModal
        transparent
        visible={isAsking}
        accessibilityLabel="权限说明"
        onClose={() => setAsking(false)}
        bodyStyle={styles.notice}
        footer={[
          { text: '暂不授权', onPress: () => answer('0') },
          {
            text: '同意授权',
            onPress: () => answer('1'),
            style: { color: themes.$primaryColor },
          },
        ]}
      >
        <LocationTexts />
      </KitModal>
    </>
  );
}

const styles = createStyle({
  button: { flexDirection: 'row', alignItems: 'center', marginLeft: 12 },
  pressed: { opacity: 0.6 },
  text: { marginLeft: 2, fontSize: 14, color: '$primaryColor' },
  notice: { padding: 20, paddingTop: 12 },
});
