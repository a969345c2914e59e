import { useEffect, useState } from 'react';
import { Image } from 'react-native';

/** Width ÷ height of the picture at an address; undefined until it is known. */
export function useAspectRatio(url: string | undefined): number | undefined {
  const [known, setKnown] = useState<{ url: string; ratio: number }>();

  useEffect(() => {
    if (!url) return;
    let current = true;
    Image.getSize(
      url,
      (width, height) => {
        if (current && width > 0 && height > 0) setKnown({ url, ratio: width / height });
      },
      () => {},
    );
    return () => {
      current = false;
    };
  }, [url]);

  return known?.url === url ? known?.ratio : undefined;
}
