/*
 * Draws a sentence that works as one checkbox, with two links inside it that open articles. The
 * tick is held by the caller: a press hands the opposite of `checked` to `onChange`, and the row
 * changes only when the new value comes back as a prop. The ids of both articles come from the
 * environment.
 */
import { Pressable, type StyleProp, Text, type ViewStyle } from 'react-native';
import { createStyle, KitIcon, themes } from '@/components';
import { useEnv } from '@/kernel/env';
import { NavigationService } from '@/kernel/navigation';

type Props = {
  checked: boolean;
  onChange: (checked: boolean) => void;
  /**
   * Text ahead of the first link. The default begins with a space that keeps it off the icon, and
   * the accessibility label trims that space away.
   */
  before?: string;
  /** Name of the registration agreement in this sentence. */
  agreement?: string;
  after?: string;
  style?: StyleProp<ViewStyle>;
};

/** The tick without which nobody logs in or registers, with links to what it agrees to. */
export function AgreementRow({
  checked,
  onChange,
  before = ' 我已阅读并同意',
  agreement = '《小禾集使用协议》',
  after = '',
  style,
}: Props) {
  const { registrationId, privacyId } = useEnv();
  // Both links go through here. The inner Text takes its own press, so opening an article doesn't
  // flip the tick of the row around it.
  const open = (title: string, articleId: number) =>
    NavigationService.push('Article', { title, articleId, buttons: false });

  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={`${before.trim()}${agreement}和《隐私政策》${after}`}
      accessibilityState={{ checked }}
      onPress={() => onChange(!checked)}
      style={[styles.row, style]}
    >
      <KitIcon
        type={checked ? 'checked-circle' : 'no-checked-circle'}
        size={18}
        color={checked ? themes.$primaryColor : themes.$lightGray}
      />
      <Text style={styles.text}>
        {before}
        <Text
          accessibilityRole="link"
          style={styles.link}
          onPress={() => open('注册协议', registrationId)}
        >
          {agreement}
        </Text>
        和
        <Text
          accessibilityRole="link"
          style={styles.link}
          onPress={() => open('隐私政策', privacyId)}
        >
          《隐私政策》
        </Text>
        {after}
      </Text>
    </Pressable>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: '$gray' },
  link: { color: '$primaryColor' },
});
