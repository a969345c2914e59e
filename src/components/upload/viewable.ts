import { buildImageUrl } from '@/components/picture/imageUrl';

/** A picture to look at: its address, an uploaded picture or a picked file. */
export type Viewable =
  | string
  | {
      url?: string;
      uri?: string;
      /** On its way to the server. */
      isSending?: boolean;
    };

export const isSending = (picture: Viewable) =>
  typeof picture === 'object' && Boolean(picture.isSending);

/** Blank for a place without a picture: records may hold such. */
export const addressOf = (picture: Viewable | undefined): string =>
  (typeof picture === 'string' ? picture : picture?.url || picture?.uri) ?? '';

/** The picture in the size it is shown; one that is still on the phone stays as it is. */
export function thumbOf(picture: Viewable, width: number): string {
  const address = addressOf(picture);
  const isResizable = /^https?:/.test(address) && !address.includes('x-oss-process');
  return isResizable ? buildImageUrl({ src: address, width }) : address;
}
