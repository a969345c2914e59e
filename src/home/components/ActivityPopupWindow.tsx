import { Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { LayerPortal } from '@/components/overlay/layers';
import { CachedImage } from '@/components/picture/CachedImage';
import { getCdnUrl } from '@/components/picture/imageUrl';
import { createStyle } from '@/components/theme';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { NavigationService } from '@/kernel/navigation';
import type { ActivityPopup } from '../api';

type Props = { activityData: ActivityPopup; onClose: () => void };

const PLATFORM = 1;

async function open({ skipType, skipValue = '' }: ActivityPopup) {
  switch (Number(skipType)) {
    case 1: {
      const { sellerId } = await readOperatorInfo();
      return NavigationService.push('ItemDetail', {
        itemId: skipValue,
        operatorId: sellerId || PLATFORM,
      });
    }
    case 2:
      return NavigationService.navigate('Activity', { path: String(skipValue) });
    case 3:
      return NavigationService.push('Search', { frontCategoryId: skipValue });
    case 4:
      return NavigationService.navigate('ActivityWeb', { url: String(skipValue) });
  }
}

/** The operator's picture of the day, over the whole screen. */
export function ActivityPopupWindow({ activityData, onClose }: Props) {
  async function press() {
    await open(activityData);
    onClose();
  }
  return (
    <LayerPortal kind="modal" onDismiss={onClose}>
      <View role="dialog" aria-modal accessibilityViewIsModal style={styles.layer}>
        <Pressable accessibilityRole="link" accessibilityLabel="活动" onPress={press}>
          <CachedImage
            source={getCdnUrl(activityData.imageUrl ?? '', 310, 410, 1)}
            resizeMode="stretch"
            style={styles.picture}
          />
        </Pressable>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={10}
          onPress={onClose}
        >
          <Icon type="circl-close" size={32} color="#fff" />
        </Pressable>
      </View>
    </LayerPortal>
  );
}

const styles = createStyle({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 30,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  picture: { width: 310, height: 410, borderRadius: 12 },
});
