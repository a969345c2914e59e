/*
 * Draws a row for one team: the shop, the number still missing, the time left and a button to
 * join. A tap goes through useSettledTap with the stepper from the group activity context and then
 * hands this team to startGroupDeal. The row starts as running or over by comparing the end time
 * with serverNow, and TeamTime can later switch it to over; nothing switches it back.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { useSettledTap } from '@/domain/buying/QuantityStepper';
import { privacNameformatStr } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';
import type { TeamworkRecord } from '../api';
import { useGroupActivityContext } from '../lib/groupActivity';
import { TeamTime } from './TeamTime';

type Props = { buyer: TeamworkRecord; avatar?: string };

/** A team that still needs shops, with a button to join it. */
export function GroupBuyer({ buyer, avatar }: Props) {
  const { stepper, startGroupDeal } = useGroupActivityContext();
  // Passing the buyer is what makes this a joining; GrouponModal calls the same function without
  // one to start a team. The stepper comes from the context because the quantity field isn't part
  // of this row.
  const { onTouch, onPress } = useSettledTap(stepper, () => startGroupDeal(buyer));
  // Never below 1, so a team that is already full doesn't read as 0 or less: 5 wanted and 3 in
  // gives 2, while 5 and 5 gives max(1, 0) = 1. A missing offeredNum counts as 0.
  const missing = Math.max(1, Math.trunc(buyer.teamworkNum - (buyer.offeredNum ?? 0)));
  // A team whose time is over keeps its row, so that a tap can't hit the one that would move up.
  const [isOver, setOver] = useState(() => buyer.endTime <= serverNow());
  // Being over takes precedence over the count. With exactly one shop missing, this tap completes
  // the team, hence the separate wording; the colours of the button follow the same tests and must
  // be changed along with it.
  const text = isOver ? '已结束' : missing > 1 ? '参与拼团' : '直接拼成';
  // Also used in the button's label, so what is read out matches the name on the screen.
  const shop = privacNameformatStr(buyer.buyShopName);
  // The countdown is mounted only while the team runs. Its onEnd sets isOver, which removes it,
  // changes the texts and disables the button in the same render.
  return (
    <View style={styles.row}>
      <CachedImage source={avatar} style={styles.avatar} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {shop}
          </Text>
          <Text style={styles.missing}>
            还差 <Text style={styles.number}>{missing}</Text> 人
          </Text>
        </View>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.soon}>
            {isOver ? '拼团已结束' : '拼团即将结束'}
          </Text>
          {isOver ? null : <TeamTime until={buyer.endTime} onEnd={() => setOver(true)} />}
        </View>
      </View>
      <View onStartShouldSetResponderCapture={onTouch}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${text} ${shop}`}
          aria-disabled={isOver}
          disabled={isOver}
          hitSlop={6}
          onPress={onPress}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <GradientView {...(isOver ? OVER : missing > 1 ? JOIN : COMPLETE)} style={styles.button}>
            <Text style={styles.buttonText}>{text}</Text>
          </GradientView>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * These constants stand below the component but are read only when it renders, by which time the
 * module has been evaluated.
 */
const JOIN = { start: '#FF7C03', end: '#FFB02E' };
/**
 * Equal ends turn the gradient into a flat grey.
 */
const OVER = { start: '#C9CDD4', end: '#C9CDD4' };
const COMPLETE = { start: '#FFA51F', end: '#F51E1D' };

/**
 * Shared with GrouponModal, which sizes its carousel by it: two rows make 112. A row that outgrew
 * this height would no longer fit there.
 */
export const TEAM_ROW = 56;

const styles = createStyle({
  row: { height: TEAM_ROW, flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  avatar: { width: 32, height: 32, borderRadius: 16, backgroundColor: '#FFE4DC' },
  texts: { flex: 1, rowGap: 2 },
  line: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 4 },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 18, color: '$ink' },
  soon: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: '$primaryColor' },
  missing: { fontSize: 12, lineHeight: 18, color: '$inkSoft' },
  number: { color: '$primaryColor', fontWeight: '600' },
  button: { height: 28, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 14 },
  buttonText: { fontSize: 12, color: '$white' },
  pressed: { opacity: 0.7 },
});
