import { Text, View } from 'react-native';
import { CountDown } from '@/components/text/CountDown';
import { TimeCells } from '@/components/text/TimeCells';
import { createStyle } from '@/components/theme';
import { SINGLE_PROMOTIONS } from '../constants';
import { useItemDetail } from '../lib/itemContext';

type Props = {
  /** Loads the SKU again: the promotion has begun or ended. */
  onEnd: () => unknown;
  /** Of the boxes with the figures, and of the figures. */
  ground: string;
  color: string;
  /** Behind the days. */
  daysMark?: string;
};

/** How long a promotion lasts, or until it begins. */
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
        // One that has ended counts again only as a new one.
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
