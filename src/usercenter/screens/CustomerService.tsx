import { Header } from '@/components/page/Header';
import { KeyboardRoom } from '@/components/page/KeyboardRoom';
import { NoNetworkWrapper } from '@/components/page/NoNetwork';
import { SafePage } from '@/components/page/SafePage';
import { WebPageView } from '@/components/web/WebPageView';
import { customerServiceChatUrl, useServiceData } from '@/domain/service/customerService';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';

/** The chat with the people who help shops. */
export default function CustomerService({ route }: ScreenProps<'CustomerService'>) {
  const service = useServiceData();
  const mobile = useCommonData(({ user }) => user?.mobile);
  // After a reload the page has lost its link.
  const uri = route.params.url ?? customerServiceChatUrl(mobile, service);
  return (
    <SafePage>
      <Header title="客户服务" />
      <NoNetworkWrapper>
        {/* The line in which people write stays above the keyboard. */}
        <KeyboardRoom>
          <WebPageView key={uri} title="客户服务" source={{ uri }} />
        </KeyboardRoom>
      </NoNetworkWrapper>
    </SafePage>
  );
}
