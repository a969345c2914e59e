import type { PickedFile } from './pickedFile';

/** The phone's forms take a file by its address. */
export const formPart = async (file: PickedFile) => file as unknown as Blob;
