/** The drawings beyond those of first screens: part of the phone's bundle, needed only now. */
export const restOfIcons = () => (require('./moreIcons') as typeof import('./moreIcons')).moreIcons;

export const restOfGlyphs = () =>
  (require('./moreGlyphs') as typeof import('./moreGlyphs')).moreGlyphs;

export const svgDocuments = () =>
  (require('./documents') as typeof import('./documents')).documents;
