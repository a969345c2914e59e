import { ActivityIndicator, Animated, StyleSheet, Text, View } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { useEntrance } from './motion';
import { showNote } from './notes';

type Kind = 'success' | 'info' | 'fail' | 'offline' | 'loading';
type Show = (
  content: string,
  /** Seconds; 0 keeps the toast until it is closed. */
  duration?: number,
  onClose?: () => unknown,
  /**
   * True blocks touches while the toast shows. By default only a loading toast does so, and one with
   * `onClose`.
   */
  mask?: boolean,
) => () => void;

const DEFAULT_SECONDS = 2;
const ICONS = { success: 'check', fail: 'close', offline: 'close' } as const;

const show =
  (kind: Kind): Show =>
  (content, duration = DEFAULT_SECONDS, onClose, mask = kind === 'loading' || Boolean(onClose)) =>
    showNote('middle', <Toast kind={kind} content={content} mask={mask} />, duration, onClose);

/** Short messages, one at a time. Each call returns a function that closes its toast. */
export const toast: Record<Kind, Show> = {
  success: show('success'),
  info: show('info'),
  fail: show('fail'),
  offline: show('offline'),
  loading: show('loading'),
};

function Toast({ kind, content, mask }: { kind: Kind; content: string; mask: boolean }) {
  const opacity = useEntrance(120);
  return (
    // Android leaves out a box that only lays out others, and touches would pass.
    <View
      collapsable={false}
      style={[styles.layer, kind === 'info' && styles.high]}
      pointerEvents={mask ? 'auto' : 'none'}
    >
      <Animated.View
        accessibilityRole="alert"
        accessibilityLiveRegion="assertive"
        style={[styles.box, kind !== 'info' && styles.withIcon, { opacity }]}
      >
        {kind === 'loading' ? <ActivityIndicator color="#fff" size="large" /> : null}
        {kind === 'loading' || kind === 'info' ? null : (
          <KitIcon type={ICONS[kind]} size="lg" color="#fff" />
        )}
        {content ? (
          <Text style={[styles.text, kind !== 'info' && styles.under]}>{content}</Text>
        ) : null}
      </Animated.View>
    </View>
  );
}

const styles = createStyle({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // Over the title bar: in the page a note would lie over what it is about, a price or the first field.
  high: { justifyContent: 'flex-start', paddingTop: SafeTopInset + 1 },
  box: {
    maxWidth: '76%',
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: '$toast_fill',
  },
  withIcon: { minWidth: 120, paddingVertical: 20 },
  text: { maxWidth: '100%', color: '$white', fontSize: 15, lineHeight: 22, textAlign: 'center' },
  under: { marginTop: 8 },
});
