/*
 * Chooses what to show when a designed page can't be. A failure to load gets a way to try again; a
 * page that is really missing gets a text and either a refresh, on the home page, or ways to
 * leave. The choice rests on the kind of error and on `owner`, which tells whether the list of
 * pages has arrived. Both ways of trying again go through `useRefresh`, which triggers
 * `refreshShopPages` and afterwards looks at `owner` to see whether it worked.
 */
import { use, useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { toast } from '@/components/overlay/toast';
import { LoadFailure } from '@/components/page/LoadFailure';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import { Refusal } from '@/kernel/request';
import { tumbler } from '@/kernel/tumbler';
import { HomeContext } from './home';
import { NotDesigned } from './pageData';
import { useDesign } from './plugin';

/**
 * The line breaks are part of the text, so indenting these lines would show on the screen.
 */
const CAUSES = `无法浏览页面，可能存在如下问题：
1、APP版本过低，请检查更新APP
2、页面不在您认证的商城里
3、页面不存在`;

/** Stands in the place of a designed page that can't be shown. */
export function Busy({ error }: { error?: Error }) {
  const isHome = use(HomeContext)?.path === '/index';
  const { owner } = useDesign();
  // With a `NotDesigned` and an owner the page is missing; with the same error and no owner, or
  // with another error such as a lost connection, it has failed. Without an error it is treated as
  // missing.
  const isMissing = error instanceof NotDesigned || error instanceof Refusal;
  // A page counts as missing only if the list of the operator's pages is there.
  if (error && !(isMissing && owner)) return <Failed isListed={Boolean(owner)} />;
  return (
    <View style={styles.page}>
      <Picture name="busy" style={styles.picture} />
      {isHome ? <Refresh /> : <WaysOut />}
    </View>
  );
}

/** Loads the list of the operator's pages again; pages that could not be shown then load anew. */
function useRefresh() {
  const { operatorId } = usePosition();
  const { owner } = useDesign();
  // 'done' means that the request has ended, well or not; whether it worked is read from `owner`.
  const [state, setState] = useState<'idle' | 'loading' | 'done'>('idle');
  // A list that could not be loaded has no owner.
  const hasFailed = state === 'done' && !owner;
  // A new attempt sets the state to 'loading' and so `hasFailed` back to false. That is why a
  // second failure brings the message again.
  useEffect(() => {
    if (hasFailed) toast.info('页面刷新失败，请稍后重试');
  }, [hasFailed]);

  function refresh() {
    setState('loading');
    const end = () => setState('done');
    // Passing `end` for both outcomes stops the loading state after a rejection too, and leaves no
    // rejection unhandled.
    tumbler.trigger('refreshShopPages', () => operatorId).then(end, end);
  }
  return { isLoading: state === 'loading', hasEnded: state === 'done', operatorId, refresh };
}

function Failed({ isListed }: { isListed: boolean }) {
  const { isLoading, hasEnded, operatorId, refresh } = useRefresh();
  // The list was requested at the start: that may be long ago, or still go on. Before an operator is
  // known there is nothing to request: the list comes with him.
  const isAwaited = !isListed && operatorId !== undefined;
  // Runs on mounting only, so one request is sent by itself; later ones come from `onReload`.
  useEffect(() => {
    if (isAwaited) refresh();
  }, []);
  // While an awaited list is loading, only the overlay shows, as the failure may still mend
  // itself. Reloading hides `LoadFailure` again, because `hasEnded` is false until the new request
  // ends. If the list was there from the start, it stays visible below the overlay.
  return (
    <View style={styles.failed}>
      {isAwaited && !hasEnded ? null : <LoadFailure onReload={refresh} />}
      <LoadingOverlay loading={isLoading} />
    </View>
  );
}

/**
 * For the home page itself, where a button that leads home would be of no use.
 */
function Refresh() {
  const { isLoading, refresh } = useRefresh();
  return (
    <>
      <Text style={styles.text}>抱歉，您访问的页面不存在</Text>
      <KitButton
        type="ghost"
        loading={isLoading}
        style={styles.refresh}
        textStyle={styles.refreshText}
        onPress={refresh}
      >
        刷新页面
      </KitButton>
    </>
  );
}

/**
 * The button for updates leads to the `About` screen and exists in the native app alone; in a
 * browser the other one takes the whole row.
 */
const WaysOut = () => (
  <>
    <Text style={styles.text}>{CAUSES}</Text>
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={replaceToBusinessHome}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.home}>前往首页</Text>
      </Pressable>
      {isNative ? (
        <Pressable
          accessibilityRole="button"
          onPress={() => NavigationService.navigate('About')}
          style={({ pressed }) => [styles.button, styles.filled, pressed && styles.pressed]}
        >
          <Text style={styles.update}>检测更新</Text>
        </Pressable>
      ) : null}
    </View>
  </>
);

/**
 * `button` has a border in the primary colour even when `filled`, so the two stay equal in size,
 * and `flex: 1` shares the row between them.
 */
const styles = createStyle({
  failed: { flex: 1 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 148, height: 148, marginBottom: 20 },
  text: { fontSize: 15, lineHeight: 24, color: '$gray' },
  refresh: { width: 100, marginTop: 20, backgroundColor: '$primaryColor' },
  refreshText: { fontSize: 15, fontWeight: '500', color: '$white' },
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: 16,
    height: 40,
    marginTop: 24,
    paddingHorizontal: 20,
  },
  button: {
    flex: 1,
    height: 40,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: '$primaryColor',
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { backgroundColor: '$primaryColor' },
  pressed: { opacity: 0.6 },
  home: { fontSize: 16, fontWeight: '500', color: '$primaryColor' },
  update: { fontSize: 16, fontWeight: '500', color: '$white' },
});
