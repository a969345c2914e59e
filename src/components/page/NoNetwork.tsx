import { type ReactNode, useEffect } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { useNetInfo } from '@/kernel/netInfo';
import { Header } from './Header';

type Props = {
  refresh?: () => unknown;
  showHeader?: boolean;
  headerTitle?: string;
  showGoBacktIcon?: boolean;
};

/** The page of a screen that was opened without a network. */
export function NoNetwork({ refresh, showHeader, headerTitle, showGoBacktIcon = true }: Props) {
  const { isConnected, entered } = useNetInfo();
  const reload = () => {
    refresh?.();
    if (isConnected) entered();
  };
  return (
    <View style={styles.page}>
      {showHeader ? (
        <Header title={headerTitle} leftContent={showGoBacktIcon ? undefined : null} />
      ) : null}
      <ReloadNotice title="无法连接到网络" onReload={reload} />
    </View>
  );
}

/** A button that leads away from a page that can't be shown. */
export type WayOn = { text: string; onPress: () => unknown };

interface NoticeProps {
  title: string;
  hint?: string;
  picture?: PictureName;
  /** The first button, where loading again will hardly help. */
  wayOn?: WayOn;
  onReload: () => unknown;
}

/** Says in the middle of a page that it can't be shown, and offers to load it again. */
export function ReloadNotice({
  title,
  hint = '请检查网络设置或稍后重试',
  picture = 'no_network',
  wayOn,
  onReload,
}: NoticeProps) {
  return (
    <View style={styles.content}>
      <Picture name={picture} style={styles.picture} />
      <Text style={styles.title}>{title}</Text>
      {hint ? <Text style={styles.hint}>{hint}</Text> : null}
      {wayOn ? (
        <Pressable accessibilityRole="button" onPress={wayOn.onPress} style={styles.button}>
          <Text style={styles.label}>{wayOn.text}</Text>
        </Pressable>
      ) : null}
      <Pressable
        accessibilityRole="button"
        onPress={onReload}
        style={wayOn ? styles.second : styles.button}
      >
        <Text style={wayOn ? styles.secondLabel : styles.label}>重新加载</Text>
      </Pressable>
    </View>
  );
}

/** Shows the offline page while it is due, and reloads once when the network comes back. */
export function NoNetworkWrapper({ children, ...page }: Props & { children?: ReactNode }) {
  const { isConnected, isFirstEntry, showNoNetwork, canWeRefreshIt, setRefreshStatus } =
    useNetInfo();
  useEffect(() => {
    if (!isConnected && isFirstEntry) setRefreshStatus(true);
    else if (canWeRefreshIt) {
      page.refresh?.();
      setRefreshStatus(false);
    }
  }, [isConnected]);
  return showNoNetwork ? <NoNetwork {...page} /> : children;
}

const styles = createStyle({
  page: { flex: 1, backgroundColor: '$colorBackground' },
  // A background, as the text can't be read on the colour of some pages.
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$colorBackground',
  },
  picture: { width: 180, height: 180, marginBottom: 12 },
  title: { fontSize: 16, color: '#333333' },
  hint: {
    marginTop: 8,
    marginHorizontal: 24,
    fontSize: 14,
    lineHeight: 20,
    color: '#666666',
    textAlign: 'center',
  },
  button: {
    width: 128,
    height: 40,
    marginVertical: 12,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  label: { fontSize: 14, color: '$white' },
  second: { height: 40, paddingHorizontal: 16, justifyContent: 'center' },
  secondLabel: { fontSize: 14, color: '#666666' },
});
