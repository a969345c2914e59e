import { Text, type TextProps } from 'react-native';
import { themes } from '@/components/theme';

const SPAN = /<span\b([^>]*)>(.*?)<\/span>/gs;

type Piece = { text: string; isHit: boolean };

/** Splits a name at the hits of a search, which the server marks by `<span class="lightTitle">`. */
export function piecesOf(value: string | null | undefined): Piece[] {
  const pieces: Piece[] = [];
  const add = (text: string, isHit: boolean) => {
    const bare = text.replace(/<[^>]*>/g, '');
    if (bare) pieces.push({ text: bare, isHit });
  };
  let end = 0;
  for (const { 0: span, 1: attributes = '', 2: inner = '', index } of (value ?? '').matchAll(
    SPAN,
  )) {
    add((value ?? '').slice(end, index), false);
    add(inner, attributes.includes('lightTitle'));
    end = index + span.length;
  }
  add((value ?? '').slice(end), false);
  return pieces;
}

/** The name of goods with the hits of a word in red. */
export const HighlightText = ({ value, ...rest }: TextProps & { value?: string | null }) => (
  <Text {...rest}>
    {piecesOf(value).map(({ text, isHit }, at) =>
      isHit ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: pieces have no other identity
        <Text key={at} style={{ color: themes.$primaryColor }}>
          {text}
        </Text>
      ) : (
        text
      ),
    )}
  </Text>
);
