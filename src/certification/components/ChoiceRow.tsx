import { Text, View } from 'react-native';
import { formInputStyle } from '@/components/form/PackInputForm';
import { rowTitle, TITLE_WIDTH } from '@/components/form/withTitle';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';

type Props = {
  title: string;
  /** What is chosen; without it the row asks for a choice. */
  value?: string;
  placeholder: string;
};

/** The look of a row that opens a choice. */
export const ChoiceRow = ({ title, value, placeholder }: Props) => (
  <View style={formInputStyle.container}>
    <Text style={rowTitle}>{title}</Text>
    <Text numberOfLines={2} style={[styles.value, !value && styles.placeholder]}>
      {value || placeholder}
    </Text>
    <Icon type="ic-zorva-right" size={14} color="#86909C" />
  </View>
);

const styles = createStyle({
  value: { flex: 1, marginLeft: TITLE_WIDTH, fontSize: 16, lineHeight: 20, color: '$textColor' },
  placeholder: { color: '$color_text_secondary' },
});
