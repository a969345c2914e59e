/*
 * Shows whom to call: a contact without a name, be it null, undefined or empty, loses that line,
 * while the number can be selected or copied with the button.
 */
import { Text, View } from 'react-native';
import { CopyButton } from '@/components/button/CopyButton';
import { createStyle } from '@/components/theme';

type Props = { contactPerson?: string | null; contactWay: string };

/** The name and number of the one to call. */
export const ContactLines = ({ contactPerson, contactWay }: Props) => (
  <>
    {contactPerson ? <Text style={styles.text}>联系人：{contactPerson}</Text> : null}
    <View style={styles.row}>
      <Text selectable style={styles.text}>
        联系方式：{contactWay}
      </Text>
      <CopyButton text={contactWay} what="联系方式" />
    </View>
  </>
);

/**
 * Wrapping moves the copy button below a long number instead of pushing it out of the row.
 */
const styles = createStyle({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  text: { fontSize: 15, lineHeight: 24, color: '$ink' },
});
