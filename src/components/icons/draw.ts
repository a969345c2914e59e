import type { AbstractNode, IconDefinition } from '@ant-design/icons-svg/lib/types';

/** One shape or line of an icon, drawn on a canvas of 1024 by 1024. */
export type IconPath = {
  d: string;
  /** A colour of its own; one given to the icon wins. */
  fill?: string;
  /** Drawn as a line this wide instead of a filled shape. */
  line?: number;
};

export type IconDrawing = readonly IconPath[];

export const LINE = 72;

export const line = (...paths: string[]): IconDrawing => paths.map((d) => ({ d, line: LINE }));

export const filled = (...paths: string[]): IconDrawing => paths.map((d) => ({ d }));

export const inColor = (fill: string, drawing: IconDrawing): IconDrawing =>
  drawing.map((path) => ({ ...path, fill }));

const pathData = ({ attrs, children = [] }: AbstractNode): string[] => [
  ...(attrs.d ? [attrs.d] : []),
  ...children.flatMap(pathData),
];

/** The drawing of an icon of the installed icon package. */
export const packaged = ({ icon }: IconDefinition): IconDrawing =>
  typeof icon === 'function' ? [] : filled(...pathData(icon));

/** The same of an icon in two tones: one for its lines, a light one for its faces. */
export const twoTone = ({ icon }: IconDefinition, lines: string, faces: string): IconDrawing =>
  typeof icon === 'function' ? paintedPaths(icon(lines, faces)) : [];

const paintedPaths = ({ attrs, children = [] }: AbstractNode): IconPath[] => [
  ...(attrs.d ? [{ d: attrs.d, fill: attrs.fill }] : []),
  ...children.flatMap(paintedPaths),
];
