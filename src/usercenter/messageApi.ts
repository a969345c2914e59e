import type { Page } from '@/components/list/requestPage';
import { request } from '@/kernel/request';

export type Message = {
  messageId: number;
  messageTypeId: number;
  messageType: string;
  messageTitle: string;
  messageContent: string;
  sendTime: string;
  /** 0: read. */
  unread: number;
  redirectUrl?: string | null;
  imageUrl?: string | null;
  /** Set where the picture is a large one. */
  imageSize?: number | boolean;
};

/** Ten messages of one type, or of all types where none is given. */
export async function getMessageList(messageTypeId: number | undefined, page: number) {
  const answer = await request<Partial<Page<Message>> | null>('/api/web/misc/message/messageList', {
    data: { page, pageSize: 10, messageTypeId: messageTypeId || undefined },
  });
  return { data: answer?.data ?? [], total: answer?.total ?? 0 };
}

/** False where nothing was unread. */
export const markAllRead = () =>
  request<boolean>('/api/web/misc/message/markAllRead', { method: 'POST' });

export const markSingleRead = (messageId: number) =>
  request<unknown>(`/api/web/misc/message/markSingleRead?messageId=${messageId}`, {
    method: 'POST',
    quiet: true,
  });
