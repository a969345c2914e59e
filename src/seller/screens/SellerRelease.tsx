/*
 * Offers two things to publish and a button to close, in one panel with two settings. The optional
 * onPress tells them apart: with it the panel stands bare inside its container, without it the
 * panel gets a page around it and closes by navigating home. Either offer leads to the same seller
 * alert.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { Sign } from '../components/Sign';
import { showSellerAlert } from '../lib/sellerAlert';

const offers = [
  { name: '发布商品', text: '让200万门店采购', sign: 'goods' },
  { name: '发布推广', text: '让200万门店找到你', sign: 'advertising' },
] as const;

type Props = {
  /** Closes the sheet that contains this panel. */
  onPress?: () => unknown;
};

/** What a seller can publish. It opens in a sheet above the tabs, or as a page by its address. */
export default function SellerRelease({ onPress }: Props) {
  // Taken during render, because a hook cannot be called inside the press handler that needs it.
  const modal = useModal();
  // Both offers use this handler, so the alert does not depend on which was tapped.
  const publish = () => {
    // The sheet is closed before the alert is asked for, so the request does not come from beneath
    // an open sheet. As a page there is nothing to close, and the optional call does nothing.
    onPress?.();
    showSellerAlert(modal);
  };
  const panel = (
    <View style={styles.panel}>
      <View style={styles.offers}>
        {offers.map(({ name, text, sign }) => (
          <Pressable key={name} accessibilityRole="button" onPress={publish} style={styles.offer}>
            <Sign name={sign} size={82} />
            <Text style={styles.name}>{name}</Text>
            <Text style={styles.text}>{text}</Text>
          </Pressable>
        ))}
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        onPress={onPress ?? toSellerHome}
        style={({ pressed }) => [styles.close, pressed && styles.pressed]}
      >
        <Icon type="close" size={18} color="#666" />
      </Pressable>
    </View>
  );
  // The bare panel keeps its own height of 300, while the page fills the screen and centres it.
  return onPress ? panel : <View style={styles.page}>{panel}</View>;
}

/**
 * May stand below the component, since it is read when the panel renders, after the module has
 * finished loading.
 */
const toSellerHome = () => NavigationService.navigate('SellerHome');

/**
 * In the panel, space-between holds the offers at the top and the close button at the bottom, 20
 * above the edge.
 */
const styles = createStyle({
  page: { flex: 1, justifyContent: 'center', backgroundColor: '$white' },
  panel: { height: 300, paddingTop: 42, alignItems: 'center', justifyContent: 'space-between' },
  offers: { alignSelf: 'stretch', flexDirection: 'row' },
  offer: { flex: 1, alignItems: 'center' },
  name: { marginTop: 12, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  text: { marginTop: 4, fontSize: 12, lineHeight: 17, color: '$inkFaint' },
  close: {
    width: 45,
    height: 45,
    marginBottom: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: '$fill',
  },
  pressed: { opacity: 0.6 },
});
