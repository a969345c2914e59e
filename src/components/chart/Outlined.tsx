import { G } from '@/components/picture/svg';
import type { OutlinedProps } from './types';

/** Text with an outline, so that it can be read on any colour. */
export const Outlined = ({ children, ...edge }: OutlinedProps) => (
  <>
    <G {...edge} strokeLinejoin="round">
      {children}
    </G>
    {children}
  </>
);
