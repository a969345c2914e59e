import { Dimensions } from 'react-native';
import { buildImageUrl, getPixelRatio } from '@/components/picture/imageUrl';
import { checkUrl } from '@/domain/goods/shapeItem';
import type { SkuAttribute } from '@/domain/goods/types';
import { isNative } from '@/kernel/platform';
import type { ParameterGroups } from '../api';

/** The greatest height of a picture in pixels that phones can draw. */
const MOST_PIXELS = isNative ? 16_000 : 8_000;

/** Prepares the description of goods for a phone: its pictures get the width of the screen. */
export function prepareHtml(content: string): { html: string; hasPictures: boolean } {
  let hasPictures = false;
  const html = content
    .replaceAll('<br>', '')
    .replace(/<img\s[^>]*?\bsrc\s*=\s*(["'])(.*?)\1[^>]*>/gi, (_, quote: string, src: string) => {
      hasPictures = true;
      const address = buildImageUrl({
        src: src.startsWith('data:') ? src : checkUrl(src),
        width: Dimensions.get('window').width,
        height: MOST_PIXELS / getPixelRatio(),
        type: 'webp',
      });
      return `<img style="max-width: 100%;" src=${quote}${address}${quote}>`;
    });
  return { html, hasPictures };
}

/** Sorts the parameters into two tables: the basic ones, and the rest. */
export function toTables(groups: ParameterGroups) {
  const basic: SkuAttribute[] = [];
  const normal: SkuAttribute[] = [];
  for (const [name, attributes] of Object.entries(groups))
    (name === 'BASIC' ? basic : normal).push(...Object.values(attributes ?? {}));
  return [
    { title: '基础信息', rows: basic },
    { title: '普通信息', rows: normal },
  ].filter(({ rows }) => rows.length);
}
