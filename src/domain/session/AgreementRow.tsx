/*
 * Renders a sentence that starts with a tick box and goes on with links to the documents it names.
 * The row keeps no state of its own: a press reports the opposite of `checked`, and the tick
 * changes only when the parent passes the new value back. The links stand beside the box's press
 * area, not inside it, so opening a document leaves the tick as it was.
 */
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle, themes } from '@/components/theme';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';

type Props = {
  checked: boolean;
  onChange: (checked: boolean) => void;
  /**
   * Stands inside the press area of the box, so tapping these words ticks it too.
   */
  before?: string;
  /** Name of the registration agreement in this sentence. */
  agreement?: string;
  /** The title of the page with the agreement. */
  title?: string;
  /** The sentence names the privacy policy too. */
  withPrivacy?: boolean;
  after?: string;
  style?: StyleProp<ViewStyle>;
};

/** The tick without which nobody logs in or registers, with links to what it agrees to. */
export function AgreementRow({
  checked,
  onChange,
  before = ' 我已阅读并同意',
  agreement = '《小禾集使用协议》',
  title = '注册协议',
  withPrivacy = true,
  after = '',
  style,
}: Props) {
  const { registrationId, privacyId } = useEnv();
  // `name` becomes the title of the opened page and can differ from the words of the link: by
  // default 《小禾集使用协议》 opens a page titled 注册协议.
  const open = (name: string, articleId: number) =>
    NavigationService.push('Article', { title: name, articleId, buttons: false });

  // The box's label spells out the whole sentence, as its own visible text is only `before`. With
  // the defaults it reads 我已阅读并同意《小禾集使用协议》和《隐私政策》.
  return (
    <View style={[styles.row, style]}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={`${before.trim()}${agreement}${withPrivacy ? '和《隐私政策》' : ''}${after}`}
        aria-checked={checked}
        hitSlop={8}
        onPress={() => onChange(!checked)}
        style={styles.part}
      >
        <KitIcon
          type={checked ? 'checked-circle' : 'no-checked-circle'}
          size={18}
          color={checked ? themes.$primaryColor : themes.$lightGray}
        />
        <Text style={styles.text}>{before}</Text>
      </Pressable>
      <Link title={agreement} onPress={() => open(title, registrationId)} />
      {withPrivacy ? (
        <>
          <Text style={styles.text}>和</Text>
          <Link title="《隐私政策》" onPress={() => open('隐私政策', privacyId)} />
        </>
      ) : null}
      {after ? <Text style={styles.text}>{after}</Text> : null}
    </View>
  );
}

const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable accessibilityRole="link" hitSlop={6} onPress={onPress} style={styles.part}>
    <Text style={[styles.text, styles.link]}>{title}</Text>
  </Pressable>
);

/**
 * Each piece of the sentence is a flex item of its own, so a narrow row can break between them.
 */
const styles = createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  part: { flexDirection: 'row', alignItems: 'center', height: 32 },
  text: { fontSize: 12, lineHeight: 18, color: '$gray' },
  link: { color: '$primaryColor' },
});
