import { View } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { settings } from '@/kernel/settings';
import { AppSign } from '../components/AppSign';
import { Imprint } from '../components/Imprint';

/**
 * Read once when the module loads, as these settings don't depend on anything the page is given.
 */
const { copyright, companies, rights } = settings.imprint;

export default function CopyRight() {
  return (
    <SafePage style={styles.page}>
      <Header title="版权信息" headerLeftIconColor={themes.$darkGray} />
      <View style={styles.sign}>
        <AppSign name="小禾集" />
      </View>
      <Imprint lines={[copyright, ...companies, rights]} />
    </SafePage>
  );
}

/**
 * `sign` takes all the free height, which pushes the imprint to the bottom of the page.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  sign: { flex: 1, paddingTop: 118 },
});
