/*
 * Shows a player's HTML text in a `WebFrame` that doesn't scroll and has a transparent background.
 * Without a `loading` element the frame's loading state stays off altogether.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { WebFrame } from '@/components/web/WebFrame';

/** The player's page, and what shows until it has loaded. */
type Props = { html: string; loading?: ReactElement };

export const PlayerFrame = ({ html, loading }: Props) => (
  <WebFrame
    title="动画"
    source={{ html }}
    scrollEnabled={false}
    startInLoadingState={loading !== undefined}
    renderLoading={loading && (() => loading)}
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { backgroundColor: 'transparent' } });
