import { NavigationService } from '@/kernel/navigation';
import { useCommonData } from '@/kernel/store';
import { customerServiceChatUrl, useServiceData } from './customerService';

/** Opens the chat with the shop's operator; `more` is what it opens with, such as {`productInfo`}. */
export function useServiceChat() {
  const service = useServiceData();
  const mobile = useCommonData(({ user }) => user?.mobile);
  return (more?: object) =>
    NavigationService.navigate('CustomerService', {
      url: customerServiceChatUrl(mobile, service, more),
    });
}
