import { createContext } from 'react';

/**
 * When browsers load a picture: once it comes near, which they have to find out in each frame, or at
 * once. The rows that a long list draws are near already.
 */
export const PictureLoading = createContext<'lazy' | 'eager'>('lazy');
