/*
 * Stacks up to three picture buttons near the lower right corner, each shown only while its own
 * condition on the user's role, shop or loaded extras holds. Two of them navigate straight away,
 * while the points button first reloads the extras and then opens a pop-up that reads the same
 * data.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { Aside } from '@/components/page/Aside';
import { onDemand } from '@/components/page/onDemand';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { useWho } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { useOnHide } from '@/kernel/page';
import { useExtras } from '../lib/useOffers';
import { displayTaskButton, liveButton, pointsButton } from '../pictures';

/**
 * Its code is imported lazily, as the pop-up is drawn only after a press on the points button.
 */
const IntegralTaskPopup = onDemand(() => import('./IntegralTaskPopup'), {
  isExtra: true,
});

type Props = {
  userId: number;
  turn: number;
  /** The buttons are moved aside, so that they don't cover the page. */
  isAside: boolean;
};

/** The floating buttons for the live room, display tasks and points, as far as the user has them. */
export function FloatingButtons({ userId, turn, isAside }: Props) {
  const { role, shop } = useWho();
  const { isLive, hasDisplayTasks, points, reload } = useExtras(userId, turn);
  const [isOpen, setOpen] = useState(false);
  // Without this, a pop-up left open would still lie over the page when the user comes back to it.
  useOnHide(() => setOpen(false));

  // The reload is awaited so that the pop-up opens after the points have been fetched again. If it
  // rejects, setOpen isn't reached and the pop-up stays closed.
  async function openPoints() {
    await reload();
    setOpen(true);
  }
  return (
    <Aside isAside={isAside} x={90} style={styles.column}>
      {isLive ? (
        <Floating
          label="直播间"
          picture={liveButton}
          onPress={() => NavigationService.navigate('Live')}
        />
      ) : null}
      {hasDisplayTasks && role !== 'salesman' && shop === 'certified' ? (
        <Floating
          label="陈列任务"
          picture={displayTaskButton}
          onPress={() => NavigationService.navigate('MyTaskList')}
        />
      ) : null}
      {role === 'shop' && points?.integralSwitch ? (
        <Floating label="积分任务" picture={pointsButton} onPress={openPoints} />
      ) : null}
      {isOpen ? (
        <IntegralTaskPopup visible scoreInfo={points} onClose={() => setOpen(false)} />
      ) : null}
    </Aside>
  );
}

type FloatingProps = { label: string; picture: string; onPress: () => void };

const Floating = ({ label, picture, onPress }: FloatingProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <CachedImage source={picture} resizeMode="contain" style={styles.picture} />
  </Pressable>
);

/**
 * The column takes 15 + 60 = 75 from the right edge, less than the x of 90 given to Aside. Keep it
 * so when the pictures get wider.
 */
const styles = createStyle({
  column: { position: 'absolute', right: 15, bottom: 80, rowGap: 12 },
  picture: { width: 60, height: 65.5 },
  pressed: { opacity: 0.7 },
});
