import { useState } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle } from '@/components/theme';
import { AutoHeightHtmlView } from './AutoHeightHtmlView';
import { loadWebImg } from './loadWebImg';

type Props = {
  /** May come from a link: what is no web address counts as a picture that failed. */
  imgUrl?: string;
  /** True asks the picture store each time, so that a changed picture shows at once. */
  isFresh?: boolean;
  /** Called when the picture has its height. */
  onShown?: () => void;
};

/**
 * A picture as wide as the screen and many times as high, to stand in a page that scrolls. Phones
 * can't hold it as one image: the web view draws it piece by piece.
 */
export function LongPicture({ imgUrl = '', isFresh, onShown }: Props) {
  const [time, setTime] = useState(() => (isFresh ? Date.now() : undefined));
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const html = loadWebImg(imgUrl, time);

  function take(height: number) {
    setState(height ? 'shown' : 'failed');
    if (height) onShown?.();
  }
  function reload() {
    setTime(Date.now());
    setState('loading');
  }

  if (!html || state === 'failed') return <LoadFailure onReload={reload} />;
  return (
    <View style={state === 'loading' && styles.waiting}>
      <AutoHeightHtmlView fromIntroduce content={html} webLoad={take} />
      <LoadingOverlay loading={state === 'loading'} />
    </View>
  );
}

const styles = createStyle({ waiting: { minHeight: 400 } });
