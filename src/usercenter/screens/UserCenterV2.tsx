/*
 * Draws the user centre from one `useUserCenter` result, which is spread into the header, the
 * services and the panels. The role picks the frame: a salesman gets a plain scroll view that ends
 * in his tools, everyone else a list of recommended goods with the same head on top. Both frames
 * report their scrolling to one handler, which decides whether the title bar lies over the page.
 */
import { useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  Text,
  View,
} from 'react-native';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { RecommendList } from '@/domain/cards/RecommendList';
import { SafeTopInset } from '@/kernel/constants';
import { PartnerDataPanel, SalesmanToolsPanel } from '../components/SalesmanToolsPanel';
import { ServicesGrid } from '../components/ServicesGrid';
import { UserCenterHeader } from '../components/UserCenterHeader';
import { UserCenterLinks } from '../components/UserCenterLinks';
import { useLoginFirst } from '../lib/useLoginFirst';
import { useUserCenter } from '../lib/useUserCenter';

/**
 * Both the height of the title bar and the scroll offset it waits for. With an inset of 20 the bar
 * is 64 high and shows above an offset of 64, not at 64 itself.
 */
const BAR = SafeTopInset + 44;

/** The tab "我的", for every role that buys or sells to shops. */
export default function UserCenterV2() {
  const centre = useUserCenter();
  useLoginFirst();
  const [hasBar, setBar] = useState(false);
  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setBar(nativeEvent.contentOffset.y > BAR);

  const head = (
    <>
      <UserCenterHeader {...centre} />
      <ServicesGrid {...centre} />
    </>
  );
  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      {centre.role === 'salesman' ? (
        <ScrollView
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          onScroll={scrolled}
          contentContainerStyle={styles.content}
        >
          {head}
          <SalesmanToolsPanel {...centre} />
        </ScrollView>
      ) : (
        <RecommendList
          pageType="profile"
          handleScrolling={scrolled}
          listHeader={() => (
            <View style={styles.content}>
              {head}
              <PartnerDataPanel {...centre} />
            </View>
          )}
        />
      )}
      {hasBar && (
        <View style={styles.bar}>
          <Text accessibilityRole="header" style={styles.title}>
            我的
          </Text>
          <View style={styles.links}>
            <UserCenterLinks
              color="#1D2129"
              unread={centre.counts?.unreadNum}
              hasUpdate={centre.hasUpdate}
            />
          </View>
        </View>
      )}
    </SafePage>
  );
}

/**
 * `bar` is absolute, so it covers the page instead of pushing it down. Its height includes the
 * `paddingTop`, which leaves 44 for the title.
 */
const styles = createStyle({
  content: { paddingBottom: 12 },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BAR,
    paddingTop: SafeTopInset,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  title: { fontSize: 17, fontWeight: '600', color: '$ink' },
  links: { position: 'absolute', right: 8, bottom: 11 },
});
