/*
 * Shows a sent application for reading only, in the same boxes as the form but on a grey fill.
 * Each entry pairs a title with a list of texts, so that the categories, stored as one string, can
 * be split and drawn as separate pieces.
 */
import { Text, View } from 'react-native';
import { boxStyles } from '@/components/form/dataForm/FormTextInput';
import { InputWrap } from '@/components/form/dataForm/InputWrap';
import { createStyle } from '@/components/theme';
import { type BrandFields, categoriesIn } from '../lib/brandApplication';
import { boxedStyles } from './BoxedField';

/** The application that a brand has sent. */
export function BrandJoinSubmittedView({ sent }: { sent: BrandFields }) {
  const entries: [title: string, content: string[]][] = [
    ['您的品牌名称', [sent.brandName]],
    ['品类', categoriesIn(sent.category)],
    ['您的称呼', [sent.username]],
    ['手机号码', [sent.mobile]],
    ['公司名称', [sent.companyName]],
  ];
  // The titles serve as keys and have to differ. The category title also picks the narrow style
  // that puts three pieces in a row, so it must be changed in both places.
  return entries.map(([title, content]) => (
    <InputWrap
      key={title}
      label={title}
      labelStyle={styles.label}
      style={boxedStyles.block}
      node={
        <View style={[boxStyles.box, styles.box]}>
          {content.map((text) => (
            <Text key={text} style={[styles.text, title === '品类' && styles.piece]}>
              {text}
            </Text>
          ))}
        </View>
      }
    />
  ));
}

const styles = createStyle({
  label: { fontSize: 14, color: '$inkFaint' },
  box: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12, backgroundColor: '$fill' },
  text: { minHeight: 46, paddingVertical: 12, fontSize: 15, lineHeight: 22, color: '$ink' },
  piece: { width: '33.33%' },
});
