import { useEffect } from 'react';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { WebPageView } from '@/components/web/WebPageView';
import { replaceToUserCenter } from '@/kernel/homes';
import type { ScreenProps } from '@/kernel/routes';

/** A web page with a title of the app. */
export default function MoreBusiness({ route }: ScreenProps<'MoreBusiness'>) {
  const { title = '', uri } = route.params;
  // The link is lost after a reload. The user centre can make a new one.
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
