import type { UploadPicture } from './pickedFile';

/** React Native's fetch takes a file by its address, and streams it; metro.config.js keeps it. */
export const formPart = async (file: UploadPicture) => file as unknown as Blob;
