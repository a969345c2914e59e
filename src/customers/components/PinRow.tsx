import { useState } from 'react';
import { Switch, Text, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { createStyle, themes } from '@/components/theme';
import { queryByAuthid } from '@/domain/session/api';
import { doOnce } from '@/kernel/sending';
import { useSubmit } from '@/kernel/useSubmit';
import { topAuthedSuccessBuyer } from '../papersApi';

type Props = { authId: number | string; isPinned: boolean };

/** A switch that keeps a shop on top of its salesman's lists. */
export function PinRow({ authId, isPinned }: Props) {
  const [isOn, setOn] = useState(isPinned);
  const pin = useSubmit(
    async (top: boolean) => {
      setOn(top);
      const isDone = async () => Boolean((await queryByAuthid(authId)).topAt) === top;
      await doOnce(topAuthedSuccessBuyer({ authId, top }), isDone);
      toast.info(top ? '置顶成功' : '取消置顶', 1);
    },
    // The platform has refused it: the switch turns back.
    () => setOn((wanted) => !wanted),
  );
  return (
    <View style={styles.row}>
      <Text style={styles.title}>置顶客户</Text>
      <Switch
        accessibilityLabel="置顶客户"
        value={isOn}
        onValueChange={pin}
        trackColor={{ true: themes.$primaryColor, false: themes.$inkOff }}
        thumbColor={themes.$white}
        {...inBrowsers}
      />
    </View>
  );
}

/** On the web, the thumb of a switch that is on takes its colour from this property. */
const inBrowsers = { activeThumbColor: themes.$white };

const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    marginTop: 12,
    paddingHorizontal: 15,
    backgroundColor: '$white',
  },
  title: { fontSize: 16, color: '$textColor' },
});
