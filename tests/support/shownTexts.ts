import type { ReactTestInstance, ReactTestRendererJSON } from 'react-test-renderer';

type Drawn = ReactTestRendererJSON | string | readonly Drawn[] | null;

/** The texts that can be read on the screen, with those of screen readers in brackets. */
export const shownTexts = (drawn: Drawn) => `What shows: ${read(drawn).join(' | ')}`;

function read(drawn: Drawn): string[] {
  if (!drawn || typeof drawn === 'string') return drawn ? [drawn] : [];
  if ('map' in drawn) return drawn.flatMap(read);

  const { type, props, children } = drawn;
  if ([props.style].flat(Number.POSITIVE_INFINITY).some((style) => style?.display === 'none'))
    return [];
  if (type === 'TextInput')
    return [`[${props.placeholder ?? props.accessibilityLabel}: ${props.value ?? ''}]`];
  const texts = read(children);
  if (type === 'Text') return texts.length ? [texts.join('')] : [];
  const name = props.accessibilityLabel;
  return name && !texts.includes(name) ? [`[${name}]`, ...texts] : texts;
}

/**
 * How assertions name a view in their messages. By default they print its whole tree, which takes seconds
 * each time that one fails while a test waits.
 */
export function nameView(this: ReactTestInstance) {
  const text = this.children.filter((child) => typeof child === 'string').join('');
  return `${this.type}: ${this.props.accessibilityLabel ?? text}`;
}
