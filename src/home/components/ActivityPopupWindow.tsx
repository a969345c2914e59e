/*
 * Shows one picture in a pop-up, and a press on it opens the page its kind and value name, then
 * closes the pop-up.
 */
import { Pressable } from 'react-native';
import { Popup } from '@/components/overlay/Popup';
import { CachedImage } from '@/components/picture/CachedImage';
import { getCdnUrl } from '@/components/picture/imageUrl';
import { createStyle } from '@/components/theme';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { NavigationService } from '@/kernel/navigation';
import type { ActivityPopup } from '../api';

type Props = { activityData: ActivityPopup; onClose: () => void };

/**
 * The `operatorId` for goods when the stored operator info has no `sellerId`, or one of 0.
 */
const PLATFORM = 1;

async function open({ skipType, skipValue = '' }: ActivityPopup) {
  // `Number` lets "3" and 3 choose the same case. An unknown or absent kind matches none: nothing
  // opens, and the pop-up still closes.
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
    // Waits because goods need the operator read from storage before their page opens; closing
    // first would show the screen below for that time.
    await open(activityData);
    onClose();
  }
  return (
    <Popup accessibilityLabel="活动" onClose={onClose}>
      <Pressable accessibilityRole="link" accessibilityLabel="活动" onPress={press}>
        <CachedImage
          source={getCdnUrl(activityData.imageUrl ?? '', 310, 410, 1)}
          resizeMode="stretch"
          style={styles.picture}
        />
      </Pressable>
    </Popup>
  );
}

/**
 * The same 310 by 410 is asked of the picture server above, so change both together.
 */
const styles = createStyle({
  picture: { width: 310, height: 410, borderRadius: 12 },
});
