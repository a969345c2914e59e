/** One line or shape of an icon. */
export type IconPath = {
  d: string;
  /** A colour of its own; a colour given to the icon wins. */
  fill?: string;
  /** Drawn as a line of this width, not as a shape. */
  line?: number;
};

export type PathSet = { viewBox?: Record<string, string> } & {
  [name: string]: readonly IconPath[] | Record<string, string> | undefined;
};

const NEUTRAL: readonly IconPath[] = [
  { d: 'M512 128a384 384 0 1 0 0 768 384 384 0 0 0 0-768Z', line: 72 },
];

/** Every icon by name, and under `viewBox` the canvas of those that have one of their own. */
export const iconPathTable: PathSet = {};

export const iconPaths = (name: string): readonly IconPath[] =>
  (name === 'viewBox' ? undefined : (iconPathTable[name] as readonly IconPath[])) ?? NEUTRAL;

export const iconViewBox = (name: string): string =>
  iconPathTable.viewBox?.[name] ?? '0 0 1024 1024';
