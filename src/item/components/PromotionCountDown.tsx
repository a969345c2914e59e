import { Text, View } from 'react-native';
import { CountDown } from '@/components/text/CountDown';
import { createStyle } from '@/components/theme';
import { SINGLE_PROMOTIONS } from '../constants';
import { useItemDetail } from '../lib/itemContext';

type Props = {
  /** Loads the SKU again: the promotion has begun or ended. */
  onEnd: () => unknown;
  /** Of the boxes with the figures, and of the figures. */
  ground: string;
  color: string;
};

/** How long a promotion lasts, or until it begins. */
export function PromotionCountDown({ onEnd, ground, color }: Props) {
  const { singlePromotion, itemDynamicData } = useItemDetail().dynamicData;
  const { promotionType, isStart, activity } = singlePromotion;
  if (!promotionType) return null;
  const until = isStart ? activity?.expiredAt : activity?.startAt;
  const box = (text: string) => (
    <Text style={[styles.box, { color, backgroundColor: ground }]}>{text}</Text>
  );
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
        {({ d, h, m, s }) => (
          <View style={styles.row}>
            {Number(d) > 0 && (
              <>
                {box(String(Number(d)))}
                <Text style={styles.mark}>天</Text>
              </>
            )}
            {box(h)}
            <Text style={styles.mark}>:</Text>
            {box(m)}
            <Text style={styles.mark}>:</Text>
            {box(s)}
          </View>
        )}
      </CountDown>
    </View>
  );
}

const styles = createStyle({
  column: { alignItems: 'flex-end', rowGap: 6 },
  label: { fontSize: 13, lineHeight: 18, color: '$white' },
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 3,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '600',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
  mark: { paddingHorizontal: 3, fontSize: 12, color: '$white' },
});
