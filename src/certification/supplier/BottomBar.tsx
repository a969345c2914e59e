/*
 * Keeps the supplier's consent and lets a submission through only when it is given. The tick lives
 * in this component alone, so the parent's submit is not called without it and need not check it.
 * Each agreement opens as an article whose id comes from the environment or, for the merchant
 * agreement, from a constant. The phone button works without consent.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { call } from '@/domain/service/call';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { $ThemeColor } from '@/kernel/supplierConstants';

/** Id of the article with the agreement for suppliers. */
const MERCHANT_AGREEMENT = 30;

/** The bar under the form: the agreements, the service phone, and the button that submits. */
export function BottomBar({ submit }: { submit: () => unknown }) {
  // Starts unticked on each mount and is not stored, so consent has to be given again whenever the
  // bar is mounted anew.
  const [isAgreed, setIsAgreed] = useState(false);
  const { registrationId, privacyId } = useEnv();
  // The text is what the user taps and also serves as the React key, so no two entries may share
  // it. The other fields, title and articleId, are passed on as params of the Article screen,
  // together with buttons: false.
  const agreements = [
    { text: ' 《小禾集使用协议》', title: '注册协议', articleId: registrationId },
    { text: ' 《小禾集隐私政策》 ', title: '隐私政策', articleId: privacyId },
    {
      text: '《小禾集商家服务协议》',
      title: '小禾集商家服务协议',
      articleId: MERCHANT_AGREEMENT,
    },
  ];

  return (
    <View style={styles.bar}>
      <View style={styles.agreement}>
        <KitCheckbox
          checked={isAgreed}
          checkedIconColor={$ThemeColor}
          accessibilityLabel="我已阅读并同意"
          onChange={({ target }) => setIsAgreed(target.checked)}
        />
        <Text style={styles.text}>
          我已阅读并同意
          {agreements.map(({ text, ...article }) => (
            <Text
              key={text}
              accessibilityRole="link"
              style={styles.link}
              onPress={() => NavigationService.push('Article', { ...article, buttons: false })}
            >
              {text}
            </Text>
          ))}
        </Text>
      </View>
      <View style={styles.row}>
        <Pressable
          accessibilityRole="button"
          onPress={() => call(settings.servicePhone)}
          style={styles.phone}
        >
          <Icon type="phone-icon" size={20} color="#4E5969" />
          <Text style={styles.phoneText}>客服电话</Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          onPress={() => (isAgreed ? submit() : toast.info('请勾选同意协议'))}
          style={({ pressed }) => [styles.submit, pressed && styles.pressed]}
        >
          <Text style={styles.submitText}>提交</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The phone button has a fixed width of 100 and the submit button takes the rest of the row. Its
 * radius of 22 is half its height of 44, which makes the ends round. The flex on the agreement
 * text lets it wrap beside the checkbox.
 */
const styles = createStyle({
  bar: { backgroundColor: '$white' },
  agreement: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12, paddingBottom: 4 },
  text: { flex: 1, fontSize: 12, lineHeight: 20, color: '$lightGray' },
  link: { color: '$primaryColor' },
  row: { flexDirection: 'row', alignItems: 'center', height: 60, paddingRight: 12 },
  phone: { width: 100, alignItems: 'center' },
  phoneText: { marginTop: 2, fontSize: 12, color: '$inkSoft' },
  submit: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '$brand_color',
  },
  pressed: { opacity: 0.8 },
  submitText: { fontSize: 16, color: '$white' },
});
