import { PixelRatio } from 'react-native';
import { pictures } from '@/images';

const RESIZE_CODES = {
  width: 'w',
  height: 'h',
  mode: 'm',
  large: 'l',
  small: 's',
  limit: 'limit',
  color: 'color',
  p: 'p',
} as const;

type ResizeField = keyof typeof RESIZE_CODES;

export type ImageRequest = {
  src?: string | null;
  convertCdnPath?: (src: string) => string;
  type?: 'webp' | 'jpg';
} & Partial<Record<ResizeField, number | string>>;

export const getPixelRatio = () => PixelRatio.get();

/** The number before "px"; not a number for a text without it. */
export const pxtoNum = (text: string) => {
  const end = text.indexOf('px');
  return end < 0 ? Number.NaN : Number(text.slice(0, end));
};

const isResizeField = (field: string): field is ResizeField => field in RESIZE_CODES;

const resizePiece = (field: ResizeField, value: unknown) => {
  const inPixels = field === 'width' || field === 'height';
  return `,${RESIZE_CODES[field]}_${inPixels ? Math.round(Number(value) * getPixelRatio()) : value}`;
};

const separatorAfter = (url: string) => {
  if (url.endsWith('?')) return '';
  return url.includes('?') ? '&' : '?';
};

/**
 * The address of a resized and re-encoded copy of a picture in the object store. Sizes are in
 * layout points; the order of the fields is the order in the address.
 */
export function buildImageUrl({ src, convertCdnPath, type, ...resize }: ImageRequest): string {
  if (!src) return '';
  if (src.startsWith('data:image')) return src;
  const base = convertCdnPath ? convertCdnPath(src) : src;
  const pieces = Object.entries(resize)
    .map(([field, value]) =>
      isResizeField(field) && value !== undefined ? resizePiece(field, value) : '',
    )
    .join('');
  if (!pieces && !type) return base;
  const process = `${pieces && `/resize${pieces}`}${type ? `/format,${type}` : ''}`;
  return `${base}${separatorAfter(base)}x-oss-process=image${process}`;
}

export const thumbUrl = ({
  src,
  width = 96,
  height = 96,
}: {
  src?: string | null;
  width?: number;
  height?: number;
}) => buildImageUrl({ src, width, height, type: 'webp' });

/** As `thumbUrl` for a size times a factor, but a GIF keeps its format and so its movement. */
export function getCdnUrl(
  src: string | null | undefined,
  width: number,
  height: number,
  factor = 1,
): string {
  const isGif = src?.split('.').pop()?.toLowerCase() === 'gif';
  const size = { width: width * factor, height: height * factor };
  return buildImageUrl(isGif ? { src, ...size } : { src, ...size, type: 'webp' });
}

/** A picture source; the placeholder where there is no address. */
export const getImageUri = (url?: string | null) => (url ? { uri: url } : pictures.image);
