import { request } from '@/kernel/request';
import { settings } from '@/kernel/settings';

/** Whom a chat reaches: the agent of an operator. */
export type CustomerServiceSettings = { accessId?: string; agent?: string; peerId?: string };

type ServicePhoneConfig = { kefuNumber?: { value?: string } };

export const getkefuNumber = () =>
  request<ServicePhoneConfig>('/api/user/web/config/findByKeys', { data: { keys: 'kefuNumber' } });

/** The platform's service phone, also when its configuration can't be read. */
export async function getServicePhone(): Promise<string> {
  try {
    const value = (await getkefuNumber())?.kefuNumber?.value;
    const number = value && (JSON.parse(value) as { kefuNumber?: string }).kefuNumber;
    return number || settings.servicePhone;
  } catch {
    return settings.servicePhone;
  }
}

/** The page of the outside customer-service chat, for the route `CustomerService`. */
export function customerServiceChatUrl(
  mobile: string | undefined,
  service: CustomerServiceSettings = {},
  /** What the chat opens with, such as {`cardInfo`} or {`productInfo`}. */
  more: object = {},
): string {
  const { host, ...defaults } = settings.chat;
  const { accessId, agent, peerId } = { ...defaults, ...service };
  const query = {
    accessId,
    urlTitle: '小禾集',
    language: 'ZHCN',
    clientId: `LUMO_${mobile}`,
    otherParams: JSON.stringify({ agent, peerId, ...more }),
  };
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return `https://${host}/wapchat.html?${pairs.join('&')}`;
}
