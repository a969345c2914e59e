/** The drawings beyond those of first screens, each group a file of its own. */
export const restOfIcons = () => import('./moreIcons').then(({ moreIcons }) => moreIcons);

export const restOfGlyphs = () => import('./moreGlyphs').then(({ moreGlyphs }) => moreGlyphs);

export const svgDocuments = () => import('./documents').then(({ documents }) => documents);
