import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { WebPageView } from '@/components/web/WebPageView';
import type { ScreenProps } from '@/kernel/routes';

/** A page of the web, such as that of a payment; `handleUrlChange` gets each address to which it leads. */
export default function WebPage({ route }: ScreenProps<'WebPage'>) {
  const { uri = '', title = ' ', handleUrlChange } = route.params;
  return (
    <SafePage>
      <Header title={title} />
      <WebPageView
        title={title}
        source={{ uri }}
        onNavigationStateChange={({ url }) => handleUrlChange?.(url)}
      />
    </SafePage>
  );
}
