import { useEffect, useState } from 'react';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { settings } from '@/kernel/settings';
import { readConfiguration } from './configuration';

/** Connects a chat with the agent of an operator. */
export type CustomerServiceSettings = { accessId?: string; agent?: string; peerId?: string };

export const getCustomerService = (operatorId: Id) =>
  request<CustomerServiceSettings | null>('/api/item/shop/getCustomerService', {
    data: { operatorId },
    quiet: true,
  });

/** The chat settings of the user's operator; empty until they are loaded. */
export function useServiceData(): CustomerServiceSettings {
  const [service, setService] = useState<CustomerServiceSettings>({});
  useEffect(() => {
    let isMounted = true;
    loadService().then(
      (found) => isMounted && found && setService(found),
      // Without settings, the chat opens with the platform's own agent.
      () => {},
    );
    return () => {
      isMounted = false;
    };
  }, []);
  return service;
}

async function loadService() {
  const { sellerId } = await readOperatorInfo();
  return sellerId ? getCustomerService(sellerId) : null;
}

/** The platform's service phone, also when its configuration can't be read. */
export async function getServicePhone(): Promise<string> {
  const none: { kefuNumber?: string } = {};
  const found = await readConfiguration({ kefuNumber: none }).catch(() => undefined);
  return found?.kefuNumber.kefuNumber || settings.servicePhone;
}

/** The page of the outside customer-service chat, for the route `CustomerService`. */
export function customerServiceChatUrl(
  mobile: string | undefined,
  service: CustomerServiceSettings = {},
  /** What the chat opens with, such as {`cardInfo`} or {`productInfo`}. */
  more: object = {},
): string {
  const { url, ...own } = settings.chat;
  const accessId = service.accessId || own.accessId;
  const agent = service.agent || own.agent;
  const peerId = service.peerId || own.peerId;
  const query = {
    accessId,
    urlTitle: '小禾集',
    language: 'ZHCN',
    // A guest chats without a name.
    ...(mobile && { clientId: `LUMO_${mobile}` }),
    otherParams: JSON.stringify({ agent, peerId, ...more }),
  };
  const pairs = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return `${url}?${pairs.join('&')}`;
}
