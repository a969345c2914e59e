/** The drawings beyond those of first screens. On the web they are one file, fetched when needed. */
export { documents } from './documents';
export { moreGlyphs } from './moreGlyphs';
export { moreIcons } from './moreIcons';
