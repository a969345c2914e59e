import { useState } from 'react';
import { Text, View } from 'react-native';
import { SettingRow } from '@/components/list/SettingRow';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { NewVersionModal } from '@/domain/update/NewVersionModal';
import { useUpdateDownload } from '@/domain/update/useUpdateDownload';
import { isNewerVersion } from '@/domain/update/version';
import { getAppVersionName } from '@/kernel/appInfo';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { settings } from '@/kernel/settings';
import { store, useCommonData } from '@/kernel/store';
import { AppSign } from '../components/AppSign';
import { Imprint } from '../components/Imprint';

/**
 * The page shows the first company only. `slice(0, 1)` gives no line at all for an empty list,
 * where an index would give undefined.
 */
const { copyright, companies } = settings.imprint;

/** The app's version, and a newer one where there is one. */
export default function About() {
  const { privacyId } = useEnv();
  const update = useCommonData((data) => data.appUpdate);
  // Set by pressing the update row, so a newer version by itself doesn't open the dialog.
  const [isOffered, setOffered] = useState(false);
  const download = useUpdateDownload(update);
  // `void` drops the promise, so the callback returns nothing to `useOnShow`.
  useOnShow(() => void store.reload('appUpdate'));

  // Worked out on each render, so the row follows the store as soon as the reloaded record
  // arrives.
  const hasUpdate = isNewerVersion(update?.version, getAppVersionName());
  const openPrivacy = () =>
    NavigationService.navigate('Article', {
      title: '隐私政策',
      articleId: privacyId,
      buttons: false,
    });
  // The update row can be pressed at any time, but the dialog opens only for a newer version whose
  // record has an id. In the dialog, `onCancelBtnClick` comes after the spread download props, so
  // the page's own way of closing wins over one of the same name.
  return (
    <SafePage style={styles.page}>
      <Header title="关于我们" />
      <View style={styles.sign}>
        <AppSign />
      </View>
      <SettingRow onPress={() => NavigationService.navigate('CopyRight')}>版权信息</SettingRow>
      <SettingRow onPress={openPrivacy}>隐私政策</SettingRow>
      <SettingRow
        showArrowIcon={hasUpdate}
        extra={hasUpdate ? <Text style={styles.news}>有新版本可更新</Text> : '当前是最新版本'}
        onPress={() => hasUpdate && update?.id && setOffered(true)}
      >
        检测更新
      </SettingRow>
      <View style={styles.fill} />
      <Imprint lines={[copyright, ...companies.slice(0, 1)]} />
      <NewVersionModal
        visible={isOffered}
        content={update?.desc}
        {...download}
        onCancelBtnClick={() => setOffered(false)}
      />
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  sign: { marginVertical: 36 },
  news: {
    height: 24,
    paddingHorizontal: 12,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 24,
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  fill: { flex: 1 },
});
