import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { appStorage } from '@/kernel/storage';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';

/** The overlay's `zIndex`; a header's is higher. */
export const LOADING_LAYER = 1001;

/** Most answers come sooner: a sign for them would only flash. */
const SIGN_DELAY = 200;

/**
 * Lies over its parent while `loading`, takes the touches, and shows that something is coming. The
 * page's header stays free.
 */
export const LoadingOverlay = ({ loading }: { loading: boolean }) =>
  loading ? (
    <View accessibilityRole="progressbar" accessibilityLabel="加载中" style={styles.layer}>
      <Sign />
    </View>
  ) : null;

function Sign() {
  const [blue, setBlue] = useState(false);
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), SIGN_DELAY);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    appStorage.get(isLoginToSupplierKey).then(
      (value) => value === LoginToSupplierType.login && setBlue(true),
      (error) => console.log('判断供应商失败---》', error),
    );
  }, []);
  return isDue ? <Picture name={blue ? 'blue_loading' : 'loading'} style={styles.picture} /> : null;
}

const styles = createStyle({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: '100%',
    zIndex: LOADING_LAYER,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The white ground keeps it in sight over a button of its colour.
  picture: { width: 40, height: 40, borderRadius: 20, backgroundColor: '$white' },
});
