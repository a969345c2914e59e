import { Text, View } from 'react-native';
import { CountDown } from '@/components/text/CountDown';
import { TimeCells } from '@/components/text/TimeCells';
import { createStyle } from '@/components/theme';
import { SINGLE_PROMOTIONS } from '../constants';
import { useItemDetail } from '../lib/itemContext';

type Props = {
  /** Called when the promotion begins or ends, to load the SKU again. */
  onEnd: () => unknown;
  /** The colours of the boxes around the figures, and of the figures. */
  ground: string;
  color: string;
  /** The text after the number of days. */
  daysMark?: string;
};

/** A countdown to the begin of a promotion, or to its end. */
export function PromotionCountDown({ onEnd, ...look }: Props) {
  const { singlePromotion, itemDynamicData } = useItemDetail().dynamicData;
  const { promotionType, isStart, activity } = singlePromotion;
  if (!promotionType) return null;
  const until = isStart ? activity?.expiredAt : activity?.startAt;
  return (
    <View style={styles.column}>
      <Text style={styles.label}>
        {`距${SINGLE_PROMOTIONS[promotionType].name}${isStart ? '结束' : '开始'}`}
      </Text>
      <CountDown
        // A new key starts the countdown again for the next promotion or phase.
        key={`${promotionType} ${isStart} ${itemDynamicData.currentTime}`}
        until={until}
        onEnd={onEnd}
      >
        {(parts) => <TimeCells parts={parts} {...look} />}
      </CountDown>
    </View>
  );
}

const styles = createStyle({
  column: { alignItems: 'flex-end', rowGap: 6 },
  label: { fontSize: 13, lineHeight: 18, color: '$white' },
});
