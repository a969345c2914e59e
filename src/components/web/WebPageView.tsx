import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { WebFrame } from './WebFrame';
import type { WebFrameProps } from './webFrameProps';

export type WebPageViewProps = Omit<WebFrameProps, 'onShown' | 'onFailure'>;

/**
 * A page of the web in the place of a screen's content. It shows that the page is coming, or that
 * it failed and can be loaded again.
 */
export function WebPageView(props: WebPageViewProps) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  if (state === 'failed') return <LoadFailure onReload={() => setState('loading')} />;
  return (
    <View style={styles.fill}>
      <WebFrame {...props} onShown={() => setState('shown')} onFailure={() => setState('failed')} />
      {/* A slow page can be used before it is complete. */}
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <LoadingOverlay loading={state === 'loading'} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
