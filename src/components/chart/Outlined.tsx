import { G } from '@/components/picture/svg';
import type { OutlinedProps } from './types';

/** Words with an edge around them, so that they can be read on any ground. */
export const Outlined = ({ children, ...edge }: OutlinedProps) => (
  <>
    <G {...edge} strokeLinejoin="round">
      {children}
    </G>
    {children}
  </>
);
