import { request, type Server, UPLOAD_PATH } from '@/kernel/request';
import { formPart } from './formPart';
import type { UploadPicture } from './pickedFile';

async function bodyOf(files: readonly UploadPicture[]): Promise<FormData> {
  const body = new FormData();
  for (const part of await Promise.all(files.map(formPart))) body.append('file', part);
  return body;
}

/** Sends the files in one call; the answer is the JSON text of one record. */
export const uploadFiles = async (files: readonly UploadPicture[], server?: Server) =>
  request<string>(UPLOAD_PATH, { method: 'POST', body: await bodyOf(files), server });

/** Stores a picture of the supplier's goods. */
export const updaeImge = async (files: readonly UploadPicture[]) =>
  request<{ url: string }>('/api/item/upload/image', { method: 'POST', body: await bodyOf(files) });

const STRING = /"(?:[^"\\]|\\.)*"(\s*:)?/g;

/**
 * The values of a record in the order of its text. A parsed record would put keys made of
 * digits first and join equal ones, and each picture must get the address of its own.
 */
export function valuesInOrder(json: string): unknown[] {
  let count = 0;
  const numbered = json.replace(STRING, (text, colon) => (colon ? `"#${count++}":` : text));
  return Object.values(JSON.parse(numbered || '{}') ?? {});
}

/**
 * The addresses of the uploaded pictures, in the order of the files. A picture that comes back
 * without an address is a failure.
 */
export async function uploadPictures(
  files: readonly UploadPicture[],
  server?: Server,
): Promise<string[]> {
  const urls = valuesInOrder(await uploadFiles(files, server));
  if (urls.length !== files.length || !urls.every((url) => url && typeof url === 'string'))
    throw new Error('upload failed');
  return urls as string[];
}

/** The same for callers that take a failure as no addresses. */
export const uploadImage = (
  files: readonly UploadPicture[],
  server?: Server,
): Promise<string[] | undefined> =>
  uploadPictures(files, server).catch((error) => void console.log('upload failed', error));

export type LicenceField = { key: string; value: string };

/** Reads an uploaded business licence: "社会信用代码", "法人", "单位名称" and more. */
export const identifyPhoto = (imageUrl: string) =>
  request<LicenceField[]>('/api/user/web/buyer/sign-up/recognition_business_license', {
    data: { imageUrl },
  });
