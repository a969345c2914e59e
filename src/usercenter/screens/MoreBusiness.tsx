import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { WebPageView } from '@/components/web/WebPageView';
import type { ScreenProps } from '@/kernel/routes';

/** A page of the web under a title of the app's own. */
export default function MoreBusiness({ route }: ScreenProps<'MoreBusiness'>) {
  const { title = '', uri } = route.params;
  return (
    <SafePage>
      <Header title={title} />
      <WebPageView title={title} source={{ uri }} mixedContentMode="compatibility" />
    </SafePage>
  );
}
