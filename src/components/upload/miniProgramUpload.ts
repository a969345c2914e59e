import { checkFileSize, checkFileTypes, extensionsOf } from './pickedFile';

export type MiniProgramFile = { tempFilePath: string; type?: string; size?: number };

/** What a mini-program's host does for uploads; a build for one sets it at start. */
export type MiniProgramHost = {
  getImageInfo(options: { src: string }): Promise<{ path: string; type: string }>;
  uploadFile(options: {
    url: string;
    fileType: 'image';
    filePath: string;
    name: string;
    timeout?: number;
    header?: Record<string, string>;
    formData?: Record<string, string>;
  }): Promise<{ statusCode: number; data: string }>;
};

export const miniProgram: { host?: MiniProgramHost } = {};

function hostOf(): MiniProgramHost {
  if (!miniProgram.host) throw new Error('upload failed');
  return miniProgram.host;
}

export type UploadOptions = {
  url: string;
  /** Name of the form's part. */
  param: string;
  timeout?: number;
  header?: Record<string, string>;
  formData?: Record<string, string>;
  mediaType?: string;
  /** Megabytes that one file may have. */
  limit?: number;
  fileTypes?: readonly string[];
};

const PHOTOS = ['jpg', 'jpeg', 'bmp', 'png', 'gif', 'webp'];

export async function getImageInfo(source: string): Promise<MiniProgramFile> {
  const { path, type } = await hostOf().getImageInfo({ src: source });
  return { tempFilePath: path, type, size: 0 };
}

/** Uploads each file by a call of its own; resolves with the answers in the files' order. */
export async function upload(
  files: readonly (string | MiniProgramFile)[],
  { url, param, timeout, header, formData, ...checks }: UploadOptions,
): Promise<string[]> {
  const { mediaType = 'photo', limit = 2, fileTypes = extensionsOf(mediaType, PHOTOS) } = checks;
  const host = hostOf();
  const known = await Promise.all(
    files.map((file) => (typeof file === 'string' ? getImageInfo(file) : file)),
  );
  if (!known.every(({ size }) => checkFileSize(size, limit)))
    throw new Error('file size exceeds limit');
  if (!known.every(({ type, tempFilePath }) => checkFileTypes(type || tempFilePath, fileTypes)))
    throw new Error('file type does not match');
  return Promise.all(
    known.map(async ({ tempFilePath }) => {
      const { statusCode, data } = await host.uploadFile({
        url,
        fileType: 'image',
        filePath: tempFilePath,
        name: param,
        timeout,
        header,
        formData,
      });
      if (statusCode < 200 || statusCode > 299) throw new Error('upload failed');
      return data;
    }),
  );
}

/** Joins the answers of `upload` into one record. */
export const formatResult = (texts: readonly string[]): Record<string, string> =>
  Object.assign({}, ...texts.map((text) => JSON.parse(text)));
