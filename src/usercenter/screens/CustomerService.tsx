import { Header } from '@/components/page/Header';
import { KeyboardRoom } from '@/components/page/KeyboardRoom';
import { NoNetworkWrapper } from '@/components/page/NoNetwork';
import { SafePage } from '@/components/page/SafePage';
import { WebPageView } from '@/components/web/WebPageView';
import { customerServiceChatUrl, useServiceData } from '@/domain/service/customerService';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';

/** The chat with the customer service. */
export default function CustomerService({ route }: ScreenProps<'CustomerService'>) {
  const service = useServiceData();
  const mobile = useCommonData(({ user }) => user?.mobile);
  // The link is lost after a reload, so it is made again.
  const uri = route.params.url ?? customerServiceChatUrl(mobile, service);
  return (
    <SafePage>
      <Header title="客户服务" />
      <NoNetworkWrapper>
        {/* Keeps the chat's text field above the keyboard. */}
        <KeyboardRoom>
          <WebPageView key={uri} title="客户服务" source={{ uri }} />
        </KeyboardRoom>
      </NoNetworkWrapper>
    </SafePage>
  );
}
