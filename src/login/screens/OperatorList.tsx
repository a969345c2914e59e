/*
 * Shows the shops a login may continue with and reports the choice by an event instead of a
 * callback. The event is sent from one place, the listener for the page's removal, so a choice and
 * a plain closing both give the waiting login an answer. An empty list has nobody waiting for it:
 * it sends nothing and can be left freely.
 */
import { useEffect, useRef } from 'react';
import { FlatList, Text, TouchableOpacity, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { Empty } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { OperatorRelation } from '@/domain/session/api';
import { CertificationBadge } from '@/domain/session/CertificationBadge';
import { deviceEvents } from '@/kernel/events';
import type { ScreenProps } from '@/kernel/routes';
import { EVENT_OPERATOR_SELECT } from '../constants';

/** Lets a user with several shops choose one. */
export default function OperatorList({ navigation, route }: ScreenProps<'OperatorList'>) {
  // The list sits in a param that is itself called `params`; if it is missing, the page counts as
  // empty.
  const { params: relations = [] } = route.params;

  const goBack = () => (relations.length ? toast.info('请选择运营商') : leave(navigation));
  useHardwareBack(goBack);

  // A ref, because the listener reads it at removal; a state value would be the one from when the
  // listener was added.
  const chosen = useRef<OperatorRelation>(undefined);
  const isWaitedFor = relations.length > 0;
  // While a choice is awaited, the swipe back is off, matching goBack, which only shows a toast
  // then.
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isWaitedFor });
    // The browser's back button closes the list without a choice, which the login has to know, too.
    return navigation.addListener('beforeRemove', () => {
      if (isWaitedFor) deviceEvents.emit(EVENT_OPERATOR_SELECT, chosen.current);
    });
  }, [navigation, isWaitedFor]);

  // The choice must be stored before goBack, which sets off the listener that sends it. After a
  // quick double tap the page has lost focus, so the second tap neither changes the choice nor
  // closes another page.
  function choose(relation: OperatorRelation) {
    if (!navigation.isFocused()) return;
    chosen.current = relation;
    navigation.goBack();
  }

  return (
    <SafePage>
      <Header title="选择运营商" onLeftClick={goBack} />
      <FlatList
        data={relations}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <Row relation={item} onPress={() => choose(item)} />}
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <Empty
            emptyLabel="暂无任何信息~"
            imgOpt={{ imgEle: <Picture name="store_empty" style={styles.empty} /> }}
          />
        }
      />
    </SafePage>
  );
}

function Row({ relation, onPress }: { relation: OperatorRelation; onPress: () => void }) {
  const { shopname, sellerName, authenticationStatus } = relation;
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.row}>
      <View style={styles.top}>
        <Text numberOfLines={1} style={styles.shop}>
          {shopname}
        </Text>
        <CertificationBadge status={authenticationStatus} />
      </View>
      <Text style={styles.operator}>运营商：{sellerName}</Text>
    </TouchableOpacity>
  );
}

/**
 * `shop` takes the width the badge leaves, so a long name is cut to one line instead of pushing
 * the badge out.
 */
const styles = createStyle({
  list: { padding: 12, flexGrow: 1 },
  row: { padding: 16, marginBottom: 12, borderRadius: 8, backgroundColor: '$white' },
  top: { flexDirection: 'row', alignItems: 'center' },
  shop: { flex: 1, marginRight: 12, fontSize: 16, fontWeight: 'bold', color: '$textColor' },
  operator: { marginTop: 10, fontSize: 14, color: '$gray' },
  empty: { width: 88, height: 88 },
});
