/*
 * Plays a PAG animation as an HTML page inside `PlayerFrame`. An effect first fetches the
 * runtime's wasm file, and only a successful answer leads to a page; until one is set, the
 * indicator stands in.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { settings } from '@/kernel/settings';
import { PlayerFrame } from './PlayerFrame';
import { PAG_RUNTIME, pagPage } from './pagPage';

type Props = {
  /** Address of the animation file. */
  source?: string;
  style?: StyleProp<ViewStyle>;
};

const indicator = <ActivityIndicator size="large" color="#0000ff" />;

/** Plays a PAG animation once its runtime can be reached. */
export function RNPagPlayer({ source, style }: Props) {
  const [html, setHtml] = useState('');

  useEffect(() => {
    if (!source) return;
    // Cleared when the source changes or the player goes away, so that a late answer for a former
    // source can't replace the newer page.
    let current = true;
    writePage(source).then(
      (page) => current && page && setHtml(page),
      (error) => console.log('报错了 --》:', error),
    );
    return () => {
      current = false;
    };
  }, [source]);

  if (!html) return indicator;
  return (
    <View pointerEvents="none" style={style}>
      <PlayerFrame html={html} loading={indicator} />
    </View>
  );
}

async function writePage(source: string): Promise<string | undefined> {
  const runtime = `${settings.packageUrl}/${PAG_RUNTIME.folder}`;
  const answer = await fetch(`${runtime}/libpag.wasm`);
  // Only the status counts here; the page fetches the file again for itself.
  return answer.ok ? pagPage(source, runtime) : undefined;
}
