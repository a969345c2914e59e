import { useEffect } from 'react';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { WebPageView } from '@/components/web/WebPageView';
import { replaceToUserCenter } from '@/kernel/homes';
import type { ScreenProps } from '@/kernel/routes';

/** A page of the web under a title of the app's own. */
export default function MoreBusiness({ route }: ScreenProps<'MoreBusiness'>) {
  const { title = '', uri } = route.params;
  // After a reload the page has lost its link: the user centre makes a new one.
  useEffect(() => {
    if (!uri) replaceToUserCenter();
  }, [uri]);
  return (
    <SafePage>
      <Header title={title} />
      {uri ? <WebPageView title={title} source={{ uri }} mixedContentMode="compatibility" /> : null}
    </SafePage>
  );
}
