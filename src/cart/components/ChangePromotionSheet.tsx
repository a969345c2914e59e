/*
 * Offers a line's promotions as radio buttons and reports the choice when the user confirms.
 * Tapping a radio changes local state alone; `finish` compares it with the promotion in force and
 * calls `onChoose` if they differ. Closing the sheet in another way drops the choice. The sheet is
 * visible whenever it is mounted, so the parent shows and hides it by rendering it or not.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitRadio } from '@/components/form/KitRadio';
import { PopupModal } from '@/components/overlay/PopupModal';
import { Tag } from '@/components/text/Tag';
import { createStyle } from '@/components/theme';
import type { ShopPromotion } from '@/domain/buying/types';
import { formatDate } from '@/kernel/format';
import { promotionInForce } from '../lib/lineRules';

type Props = {
  /** The promotions that the line can join; one of them may apply already. */
  promotions: readonly ShopPromotion[];
  /**
   * Called before `onClose` and not awaited, so the sheet closes without waiting for the change to
   * succeed.
   */
  onChoose: (promotion: ShopPromotion) => unknown;
  onClose: () => void;
};

/** Lets the user choose which of the shop's promotions applies to a line. */
export function ChangePromotionSheet({ promotions, onChoose, onClose }: Props) {
  const inForce = promotionInForce(promotions);
  // The promotion in force is just the starting value: if `promotions` changes while the sheet is
  // open, the user's choice stays.
  const [chosen, setChosen] = useState(inForce);
  function finish() {
    // With none in force and none tapped, the button does nothing and the sheet stays open.
    if (!chosen) return;
    // Ids are compared, not objects, so an equal promotion from newer data isn't taken for a
    // change. If none was in force, whatever is chosen counts as one.
    if (chosen.activityId !== inForce?.activityId) onChoose(chosen);
    onClose();
  }
  return (
    <PopupModal
      visible
      title="修改促销"
      hasFooter
      footerProps={{ btnText: '完成', onPress: finish }}
      onClose={onClose}
      style={styles.sheet}
    >
      {promotions.map((promotion, at) => {
        // The period is shown when both dates are there; one alone is left out.
        const { activityId, activityLabel, activityDescribe, startAt, expiredAt } = promotion;
        return (
          <KitRadio
            key={activityId}
            name="promotion"
            accessibilityLabel={activityDescribe}
            checked={activityId === chosen?.activityId}
            onChange={() => setChosen(promotion)}
            style={at < promotions.length - 1 && styles.divided}
          >
            <View style={styles.text}>
              <View style={styles.row}>
                {activityLabel ? <Tag text={activityLabel} /> : null}
                <Text style={styles.describe}>{activityDescribe}</Text>
              </View>
              {startAt && expiredAt ? (
                <Text style={styles.dates}>
                  {`${formatDate(startAt, 'day')} - ${formatDate(expiredAt, 'day')}`}
                </Text>
              ) : null}
            </View>
          </KitRadio>
        );
      })}
    </PopupModal>
  );
}

const styles = createStyle({
  sheet: { height: '50%', backgroundColor: '$white' },
  divided: { borderBottomWidth: 0.5, borderBottomColor: '$colorBorder' },
  text: { rowGap: 4, paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  describe: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$ink' },
  dates: { fontSize: 12, lineHeight: 16, color: '$inkFaint' },
});
