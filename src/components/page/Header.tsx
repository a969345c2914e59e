import { type ReactNode, useRef } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { guardBackKey } from '@/components/overlay/modality';
import { Wording } from '@/components/text/Wording';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { goHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { isWeb } from '@/kernel/platform';
import { asksFirst } from './askToLeave';
import { LOADING_LAYER } from './LoadingOverlay';

export type HeaderProps = {
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  /** Takes the place of the back button; null leaves the place empty. */
  leftContent?: ReactNode;
  /** Called in place of going back. */
  onLeftClick?: () => unknown;
  leftIconName?: string;
  headerLeftIconColor?: ColorValue;
  rightContent?: ReactNode;
};

const BACK_GUARD_MS = 2000;
const TITLE = 18;
/** Margins around the bar's three parts; the title gets five ninths of the rest. */
const MARGINS = 33;

/** The bar on top of a screen, status bar included. */
export function NavBar({
  title,
  titleStyle,
  headerStyle,
  leftContent,
  onLeftClick,
  leftIconName = 'lumo_back',
  headerLeftIconColor = '#000',
  rightContent,
}: HeaderProps) {
  const { width } = useWindowDimensions();
  const lastBack = useRef(Number.NEGATIVE_INFINITY);

  // A second tap during the closing transition must not close the screen beneath too.
  function goBack() {
    const now = performance.now();
    if (now - lastBack.current < BACK_GUARD_MS) return;
    lastBack.current = now;
    if (isWeb && globalThis.history?.length === 1) goHome();
    else NavigationService.pop();
  }

  // A page with an `onLeftClick` also handles the back key itself.
  const isOwn = onLeftClick !== undefined;
  useOnShow(() => (isOwn ? undefined : guardBackKey(() => asksFirst(goBack))), [isOwn]);

  return (
    <View style={[styles.bar, headerStyle]}>
      <View style={styles.left}>
        {leftContent === undefined ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="返回"
            hitSlop={12}
            onPress={() => (onLeftClick ? onLeftClick() : asksFirst(goBack) || goBack())}
          >
            <Icon type={leftIconName} width={28} height={28} color={headerLeftIconColor} />
          </Pressable>
        ) : (
          leftContent
        )}
      </View>
      <View style={styles.middle}>
        <Wording
          accessibilityRole="header"
          numberOfLines={2}
          style={[styles.title, isLong(title, width) && styles.long, titleStyle]}
        >
          {title}
        </Wording>
      </View>
      <View style={styles.right}>{rightContent}</View>
    </View>
  );
}

/** True if the title doesn't fit on one line. */
function isLong(title: ReactNode, width: number): boolean {
  if (typeof title !== 'string') return false;
  const letters = [...title].reduce((sum, letter) => sum + (letter > '\u2E80' ? 1 : 0.65), 0);
  return letters * TITLE > ((width - MARGINS) * 5) / 9;
}

/** The standard header of a screen. */
export const Header = NavBar;

const styles = createStyle({
  bar: {
    // Above the loading overlay: the back button works while the page loads.
    zIndex: LOADING_LAYER + 1,
    height: 44 + SafeTopInset,
    paddingTop: SafeTopInset,
    flexDirection: 'row',
    backgroundColor: '$white',
  },
  left: {
    flex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 12,
    marginRight: 6,
  },
  middle: { flex: 5, alignItems: 'center', justifyContent: 'center' },
  title: {
    fontSize: TITLE,
    lineHeight: 21,
    fontWeight: '600',
    color: '$darkGray',
    textAlign: 'center',
  },
  long: { fontSize: 15, lineHeight: 19 },
  right: {
    flex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginLeft: 6,
    marginRight: 9,
  },
});
