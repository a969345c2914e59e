import { Pressable, Text, View } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle, themes } from '@/components/theme';
import { introductions } from '@/domain/introductions/introductions';
import { SIBLING_PRODUCTS } from '@/domain/introductions/siblingProducts';
import { getServicePhone } from '@/domain/service/customerService';
import { ServicePhoneDialog } from '@/domain/service/ServicePhoneDialog';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { useRecord } from '@/kernel/useRecord';
import { openCustomWine, openProduct } from '../lib/openProduct';
import { JoinAsBrand } from './JoinAsBrand';
import { JoinAsOperator } from './JoinAsOperator';
import { PillButton } from './PillButton';

/** The bar below an introduction, with the buttons that belong to its title. */
export const IntroductionActions = ({ title }: { title: string }) => (
  <View style={styles.bar}>
    <Actions title={title} />
  </View>
);

function Actions({ title }: { title: string }) {
  switch (title) {
    case introductions.product.title:
    case introductions.buying.title:
    case introductions.brandCooperation.title:
    case introductions.franchise.title:
      return <AskPlatform />;
    case introductions.operatorPlatform.title:
      return <JoinAsOperator />;
    case introductions.brandEngine.title:
      return <JoinAsBrand />;
    case introductions.crossBusinessShop.title:
      return <PillButton title="立即开店" onPress={openCrossBusinessPage} />;
    case introductions.customWine.title:
      return <PillButton title="前往定制酒" onPress={openCustomWine} />;
    default:
      return <ProductActions title={title} />;
  }
}

const openCrossBusinessPage = () =>
  NavigationService.navigate('MoreBusiness', {
    title: introductions.crossBusinessShop.title,
    uri: `${settings.crossBusiness.url}/shopkeeper/upgrade?outer=1`,
  });

function AskPlatform() {
  const phone = useRecord(getServicePhone, []);
  return <AskButton phone={phone.value ?? settings.servicePhone} />;
}

function AskButton({ phone }: { phone: string }) {
  const ask = useAsk(phone);
  return <PillButton icon="phone" title="立即咨询" onPress={ask} />;
}

function useAsk(phone: string) {
  const { showMid } = useModal();
  return () => showMid({ content: <ServicePhoneDialog serviceNum={phone} /> });
}

function ProductActions({ title }: { title: string }) {
  const product = SIBLING_PRODUCTS.find((each) => each.title === title);
  const { phone = '', opening } = product ?? {};
  const ask = useAsk(phone);
  if (product && !opening) return <AskButton phone={phone} />;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-disabled={!product}
        disabled={!product}
        hitSlop={8}
        onPress={ask}
        style={({ pressed }) => [styles.ask, (pressed || !product) && styles.faint]}
      >
        <KitIcon type="phone" size={20} color={themes.$ink} />
        <Text style={styles.askText}>立即咨询</Text>
      </Pressable>
      <PillButton
        title="立即打开"
        enabled={Boolean(opening)}
        onPress={() => opening && openProduct(opening)}
      />
    </>
  );
}

const styles = createStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 20,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 0.5,
    borderColor: '$line',
    backgroundColor: '$white',
  },
  ask: { alignItems: 'center', rowGap: 2 },
  askText: { fontSize: 12, color: '$ink' },
  faint: { opacity: 0.4 },
});
