/*
 * Draws the logo, an optional name and the version in a centred column.
 */
import { Text, View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { getAppVersionName } from '@/kernel/appInfo';

/** The app's logo with its version. */
export function AppSign({ name }: { name?: string }) {
  // In a browser the app has no version.
  const version = getAppVersionName();
  // A missing or empty name or version drops its whole line, so the label "版本号：" can't stand there
  // without a number after it.
  return (
    <View style={styles.sign}>
      <Picture name="logo" style={styles.logo} />
      {name ? <Text style={styles.name}>{name}</Text> : null}
      {version ? <Text style={styles.version}>版本号：{version}</Text> : null}
    </View>
  );
}

const styles = createStyle({
  sign: { alignItems: 'center' },
  logo: { width: 80, height: 80 },
  name: { marginTop: 12, fontSize: 18, color: '$darkGray' },
  version: { marginTop: 12, fontSize: 16, color: '$lightGray' },
});
