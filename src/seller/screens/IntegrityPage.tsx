/*
 * Shows a page of the web version under a native header. Its address joins the base address of the
 * current environment with the path of the IntegrityH5Page route, and the page can send the app on
 * by posting a message.
 */
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { themes } from '@/components/theme';
import { WebPageView } from '@/components/web/WebPageView';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { featureRoutes, pathOf } from '@/kernel/routes';

/** A web page of the platform about what shops promise their buyers. */
export default function IntegrityPage() {
  const { url } = useEnv();
  return (
    <SafePage>
      <Header title="诚信保障" headerLeftIconColor={themes.$darkGray} />
      <WebPageView
        title="诚信保障"
        source={{
          uri: `${url}/${pathOf(featureRoutes.seller.IntegrityH5Page)}`,
          headers: { 'Cache-Control': 'no-cache' },
        }}
        onMessage={(text) => {
          // Messages are compared as plain text, and any other text is ignored.
          if (text === 'showAlert') NavigationService.navigate('AlreadyCommitInfo');
        }}
      />
    </SafePage>
  );
}
