/*
 * Lists the app's version, its cache and the way to delete the account. The version row leads to
 * the `About` page, the cache row leaves both its text and the clearing to `useCache`, and the
 * last row opens a notice that has to be passed before the deletion pages.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SettingRow } from '@/components/list/SettingRow';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { useCache } from '@/components/page/useCache';
import { createStyle } from '@/components/theme';
import { getAppVersionName } from '@/kernel/appInfo';
import { NavigationService } from '@/kernel/navigation';
import { WriteOffNoticeSheet } from '../components/WriteOffNoticeSheet';

/** The settings of the app itself. */
export default function AppSetting() {
  const cache = useCache();
  // Only says whether the notice is open. The account is untouched until the user goes on from
  // there.
  const [isLeaving, setLeaving] = useState(false);
  return (
    <SafePage>
      <Header title="设置" />
      <View style={styles.group}>
        <SettingRow extra={getAppVersionName()} onPress={() => NavigationService.navigate('About')}>
          关于
        </SettingRow>
        <SettingRow extra={cache.text} onPress={cache.askToClear}>
          清除缓存
        </SettingRow>
        <SettingRow last onPress={() => setLeaving(true)}>
          注销账户
        </SettingRow>
      </View>
      <WriteOffNoticeSheet visible={isLeaving} onClose={() => setLeaving(false)} />
    </SafePage>
  );
}

const styles = createStyle({
  group: { margin: 12, borderRadius: 4, backgroundColor: '$white' },
});
