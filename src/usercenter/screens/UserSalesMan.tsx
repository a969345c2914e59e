/*
 * Shows the people a shop can turn to, or a way to the chat when there is no salesman. The record
 * loads the people and hands them to the render function, which picks one of two views; both open
 * the chat through the same function.
 */
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Icon } from '@/components/icons/Icon';
import { RecordPage } from '@/components/page/RecordPage';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { createStyle, themes } from '@/components/theme';
import { call } from '@/domain/service/call';
import { customerServiceChatUrl, useServiceData } from '@/domain/service/customerService';
import { getUserAllSalesman, type Salesman } from '@/domain/service/salesmen';
import { NavigationService } from '@/kernel/navigation';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';

/** The people who look after the shop: its salesman, those of the brands, and the chat. */
export default function UserSalesMan() {
  const service = useServiceData();
  const mobile = useCommonData(({ user }) => user?.mobile);
  // A missing answer is thrown as an error, so that it counts as a failed load and not as a shop
  // without a salesman. An answer that lacks only `salesman` passes, and leads to the view that
  // offers the chat.
  const people = useRecord(async () => {
    const found = await getUserAllSalesman();
    if (!found) throw new Error('业务员信息加载失败');
    return found;
  }, []);
  // The address is put together at the tap, from the number and service data of the latest render.
  // `mobile` may be undefined here, as there may be no user in the store.
  const chat = () =>
    NavigationService.navigate('CustomerService', { url: customerServiceChatUrl(mobile, service) });

  // `salesman` alone decides between the two views. An absent or empty `factorySalesman` gives
  // neither heading nor cards. The key joins number and nickname, so two people may share one of
  // these but not both.
  return (
    <RecordPage title="我的业务员" record={people} contentStyle={styles.page}>
      {({ salesman, factorySalesman }) =>
        salesman ? (
          <>
            <Text style={styles.heading}>默认业务员</Text>
            <Person {...salesman} />
            {factorySalesman?.length ? <Text style={styles.heading}>厂家业务员</Text> : null}
            {factorySalesman?.map((person) => (
              <Person key={`${person.mobile} ${person.nickname}`} {...person} />
            ))}
            <Pressable
              accessibilityRole="button"
              hitSlop={8}
              style={({ pressed }) => [styles.chat, pressed && styles.pressed]}
              onPress={chat}
            >
              <Icon type="action-service-icon" size={18} color={themes.$primaryColor} />
              <Text style={styles.chatText}>在线客服</Text>
            </Pressable>
          </>
        ) : (
          <>
            <Text style={styles.nobody}>没有找到与您相关的业务员，有问题请联系客服</Text>
            <GradientButton text="联系客服" onPress={chat} />
          </>
        )
      }
    </RecordPage>
  );
}

/**
 * Without a number the card has no phone button. Without a nickname the button's label reads
 * 拨打的电话, rather than having "undefined" in it.
 */
const Person = ({ nickname, mobile, avatar }: Salesman) => (
  <View style={styles.card}>
    <AvatarImage src={avatar} width={48} height={48} />
    <View style={styles.texts}>
      <Text style={styles.name} numberOfLines={1}>
        {nickname}
      </Text>
      <Text style={styles.mobile}>{mobile}</Text>
    </View>
    {mobile ? (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`拨打${nickname ?? ''}的电话`}
        hitSlop={8}
        onPress={() => call(mobile)}
      >
        <Icon type="phone-icon" size={24} color={themes.$primaryColor} />
      </Pressable>
    ) : null}
  </View>
);

/**
 * `texts` takes the width left between the picture and the phone button, so a long name is cut to
 * its one line and does not push the button out.
 */
const styles = createStyle({
  page: { padding: 12, rowGap: 8 },
  heading: { paddingTop: 8, fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 4 },
  name: { fontSize: 15, lineHeight: 21, color: '$ink' },
  mobile: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  chat: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 6,
    marginTop: 24,
  },
  pressed: { opacity: 0.6 },
  chatText: { fontSize: 15, color: '$primaryColor' },
  nobody: { paddingTop: 80, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$inkFaint' },
});
