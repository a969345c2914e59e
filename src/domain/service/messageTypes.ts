/** A kind of messages; the first of the list stands for all. */
export type MessageType = { messageTypeId: number; messageType: string; messageIcon: string };

declare module '@/kernel/storeItems' {
  interface CommonItems {
    messageTypeList: MessageType[];
  }
}
