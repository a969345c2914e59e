import { G } from '@/components/picture/svg';
import type { OutlinedProps } from './types';

/** Browsers can draw the outline below the letters themselves. */
const below = { paintOrder: 'stroke' } as object;

export const Outlined = ({ children, ...edge }: OutlinedProps) => (
  <G {...edge} {...below} strokeLinejoin="round">
    {children}
  </G>
);
