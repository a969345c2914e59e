import { G } from '@/components/picture/svg';
import type { OutlinedProps } from './types';

/** Browsers draw the edge below the letters by themselves. */
const below = { paintOrder: 'stroke' } as object;

export const Outlined = ({ children, ...edge }: OutlinedProps) => (
  <G {...edge} {...below} strokeLinejoin="round">
    {children}
  </G>
);
