import { createContext } from 'react';

/**
 * When browsers load a picture: "lazy" is once it comes near, for which they have to look in each frame;
 * "eager" is at once, for the rows of a long list, which are near already.
 */
export const PictureLoading = createContext<'lazy' | 'eager'>('lazy');
