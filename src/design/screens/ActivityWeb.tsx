import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { themes } from '@/components/theme';
import { WebPageView } from '@/components/web/WebPageView';
import type { ScreenProps } from '@/kernel/routes';

/** A page of the web to which a pop-up of the home leads. */
export default function ActivityWeb({ route }: ScreenProps<'ActivityWeb'>) {
  return (
    <SafePage style={{ backgroundColor: themes.$white }}>
      <Header title=" " />
      <WebPageView title="活动" source={{ uri: route.params.url }} />
    </SafePage>
  );
}
