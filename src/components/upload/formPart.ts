import type { UploadPicture } from './pickedFile';

/** The phone's forms take a file by its address. */
export const formPart = async (file: UploadPicture) => file as unknown as Blob;
