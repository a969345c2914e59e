import { createElement, type ElementType, type ReactNode } from 'react';
// @ts-expect-error Browsers have it, and it reads styles as the views do.
import { unstable_createElement as createView } from 'react-native';
import type * as Phone from 'react-native-svg';

/**
 * Browsers draw SVG elements themselves. The phones' library would bring a parser of its own, and
 * further components around each icon of a list.
 */
const shape =
  (tag: ElementType) =>
  ({ onPress, ...rest }: { onPress?: () => void }): ReactNode =>
    createElement(tag, { ...rest, onClick: onPress });

export const Circle = shape('circle') as unknown as typeof Phone.Circle;
export const G = shape('g') as unknown as typeof Phone.G;
export const Line = shape('line') as unknown as typeof Phone.Line;
export const LinearGradient = shape('linearGradient') as unknown as typeof Phone.LinearGradient;
export const Path = shape('path') as unknown as typeof Phone.Path;
export const Polyline = shape('polyline') as unknown as typeof Phone.Polyline;
export const Stop = shape('stop') as unknown as typeof Phone.Stop;
export const SvgText = shape('text') as unknown as typeof Phone.Text;

// All views have this position: without it, views that lie behind an icon would cover it.
const PLACED = { position: 'relative' } as const;

export const Svg = (({ style, ...props }: { style?: object }): ReactNode =>
  createView('svg', { ...props, style: [PLACED, style] })) as unknown as typeof Phone.Svg;

/** Only for documents that the app itself has drawn. */
export function SvgXml({ xml, style, ...rest }: Phone.XmlProps) {
  const [, attributes = '', content = ''] =
    /<svg([^>]*)>(?:<title>.*?<\/title>)?(.*)<\/svg>/s.exec(xml ?? '') ?? [];
  const own = Object.fromEntries(
    [...attributes.matchAll(/([\w:-]+)="([^"]*)"/g)].map(([, name = '', value]) => [
      name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase()),
      value,
    ]),
  );
  return createView('svg', {
    ...own,
    ...rest,
    style: [PLACED, style],
    dangerouslySetInnerHTML: { __html: content },
  });
}
