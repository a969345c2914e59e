/*
 * Fills a pop-up with a picture, the number of coupons and one button. The button hides the pop-up
 * through `useModal` and then tells the greeting to go on. The component draws just the panel and
 * keeps no state of its own.
 */
import { Pressable, Text, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { presentCoupon } from '@/domain/promotion/pictures';

type Props = {
  /**
   * Shown as it comes: 3 reads "3张优惠券", and 0 would read "0张优惠券", so whoever opens the pop-up
   * decides whether there is something to tell.
   */
  num: number;
  /** Lets the greeting go on with its next pop-up. */
  setShowActivityDialog: () => void;
};

/** Tells how many coupons a buyer has been given: the content of `showMid`. */
export default function CouponGiftPopup({ num, setShowActivityDialog }: Props) {
  const { hide } = useModal();
  // Hides before it calls back, because the callback may bring up the next pop-up, and a later
  // `hide` could then hit that one.
  function confirm() {
    hide();
    setShowActivityDialog();
  }
  // The two lines beside the title mirror each other: each is red next to the title and fades to
  // transparent on its far side.
  return (
    <GradientView isVertical start="#FFD6D7" end="#FFFFFF" style={styles.panel}>
      <CachedImage source={presentCoupon} resizeMode="contain" style={styles.picture} />
      <View style={styles.heading}>
        <GradientView start="#FFFFFF00" end="#E7373B" style={styles.line} />
        <Text accessibilityRole="header" style={styles.title}>
          恭喜您
        </Text>
        <GradientView start="#E7373B" end="#FFFFFF00" style={styles.line} />
      </View>
      <Text style={styles.number}>{num}张优惠券</Text>
      <Text style={styles.note}>可在“我的-优惠券”中查看</Text>
      <Pressable
        accessibilityRole="button"
        onPress={confirm}
        style={({ pressed }) => [styles.place, pressed && styles.pressed]}
      >
        <GradientView start="#FF6B70" end="#E7373B" style={styles.button}>
          <Text style={styles.buttonText}>确定</Text>
        </GradientView>
      </Pressable>
    </GradientView>
  );
}

/**
 * The panel centres its children, so `place` has to stretch itself; otherwise the button would
 * shrink to the width of its text. `maxWidth` lets the panel give way where there is less room
 * than 320.
 */
const styles = createStyle({
  panel: { width: 320, maxWidth: '100%', height: 380, borderRadius: 12, alignItems: 'center' },
  picture: { width: 230, height: 135, marginTop: 20 },
  heading: { marginTop: 16, flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  line: { width: 36, height: 1 },
  title: { fontSize: 18, color: '$darkGray' },
  number: { marginTop: 12, fontSize: 30, fontWeight: 'bold', color: '$primaryColor' },
  note: { marginTop: 8, fontSize: 13, color: '$lightGray' },
  place: { alignSelf: 'stretch', marginTop: 24, marginHorizontal: 24 },
  pressed: { opacity: 0.8 },
  button: { height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 17, color: '$white' },
});
