/** A kind of messages; the first in the list means messages of all kinds. */
export type MessageType = { messageTypeId: number; messageType: string; messageIcon: string };

declare module '@/kernel/storeItems' {
  interface CommonItems {
    messageTypeList: MessageType[];
  }
}
