import { useEffect } from 'react';
import { Text } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { DesignPage } from '@/design/DesignPage';
import { HomeProvider } from '@/design/home';
import { openLaunchNotice } from '@/domain/links/push';
import { useOnShow } from '@/kernel/page';
import { store, useCommonData } from '@/kernel/store';
import { checkForUpdate } from '../lib/checkForUpdate';

const HOME = { path: '/index' };

/** The home page of shop owners. Its shelves are still to come. */
export default function BusinessHome() {
  const userId = useCommonData((data) => data.user?.id);

  useEffect(() => {
    checkForUpdate();
    openLaunchNotice();
  }, []);
  useOnShow(() => {
    if (userId) store.reload('cartCount');
  }, [userId]);

  return (
    <SafePage>
      <Header title="小禾集" leftContent={null} />
      {userId ? (
        <HomeProvider value={HOME}>
          <DesignPage path="/" isIndex useFlatList />
        </HomeProvider>
      ) : (
        <Text style={styles.text}>首页建设中</Text>
      )}
    </SafePage>
  );
}

const styles = createStyle({
  text: { marginTop: 160, fontSize: 16, textAlign: 'center', color: '$gray' },
});
