/*
 * Shows the stored picture full screen under a countdown, then gives way to the home. One effect
 * reads the record; the other counts down from the first render, whether or not the record has
 * arrived. The skip button and a missing picture set the countdown to zero, and the countdown
 * effect turns zero into the home. A tap on the picture takes its own way out and stops the
 * countdown first.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { jumpTo } from '@/domain/links/links';
import { useEnv } from '@/kernel/environment';
import { replaceToBusinessHome } from '@/kernel/homes';
import { type AdvertisementRecord, readAdvertisement } from '../lib/advertisement';

const SECONDS = 3;

/**
 * Shows the splash advertisement for three seconds; a tap opens its link instead. Where there is
 * none, the home comes at once.
 */
export default function Advertisement() {
  const { host } = useEnv();
  const { top } = useSafeAreaInsets();
  const [record, setRecord] = useState<Partial<AdvertisementRecord>>({});
  const [seconds, setSeconds] = useState(SECONDS);
  const [isLeft, setLeft] = useState(false);

  useEffect(() => {
    const leadOn = () => setSeconds(0);
    // A failed read counts as no advertisement: both set the seconds to 0.
    readAdvertisement().then((found) => (found.imageUrl ? setRecord(found) : leadOn()), leadOn);
  }, []);

  useEffect(() => {
    // A tap sets isLeft; the cleanup then clears the pending timer and the effect ends here, so
    // the countdown cannot put the home over the linked page.
    if (isLeft) return;
    if (seconds === 0) {
      replaceToBusinessHome();
      return;
    }
    // Each tick changes seconds and so runs the effect again: 3, 2, 1, 0 takes three timers of one
    // second.
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds, isLeft]);

  function open() {
    if (!record.linkUrl) return;
    setLeft(true);
    // The linked page opens above the home, so that the back key leads there.
    replaceToBusinessHome();
    jumpTo({ path: record.linkUrl, host });
  }

  return (
    <View style={styles.page}>
      <Pressable
        accessibilityRole="link"
        accessibilityLabel="查看广告"
        style={styles.page}
        onPress={open}
      >
        {record.imageUrl ? (
          <CachedImage source={{ uri: record.imageUrl }} style={StyleSheet.absoluteFill} />
        ) : null}
      </Pressable>
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        style={[styles.skip, { top: top + 10 }]}
        onPress={() => setSeconds(0)}
      >
        <Text style={styles.label}>跳过({seconds})</Text>
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  page: { flex: 1, backgroundColor: '$white' },
  skip: {
    position: 'absolute',
    right: 20,
    width: 70,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, .3)',
  },
  label: { fontSize: 13, color: '$white' },
});
