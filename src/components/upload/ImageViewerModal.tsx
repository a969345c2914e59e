/*
 * Shows a list of pictures in a modal layer that covers the screen and slides up from below. The
 * page in sight is state of this component: the gallery reports each turn through `setPage`, and
 * the new number then feeds the gallery, the counter and `action`. Closing isn't done here, since
 * the close button and the layer's dismissal both just call `onCancel`, and the viewer stays until
 * its owner stops rendering it.
 */
import { type ReactNode, useState } from 'react';
import { Animated, Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KitIcon } from '@/components/icons/KitIcon';
import { LayerPortal } from '@/components/overlay/layers';
import { useEntrance } from '@/components/overlay/motion';
import { createStyle } from '../theme';
import { ZoomGallery } from './ZoomGallery';

type Props = {
  imageUrls: readonly { url: string }[];
  /** The picture shown first. */
  index?: number;
  /** Called by the close button and the back key. The owner then removes the viewer. */
  onCancel?: () => void;
  /** Shown over the lower edge. */
  context?: string;
  /**
   * Hides the counter, which reads "2/5" for the second of five pictures.
   */
  disablePageNum?: boolean;
  /** A button for the picture in sight, drawn at the lower edge. */
  action?: (page: number) => ReactNode;
};

/** Pictures over the whole screen, to be swiped through and zoomed. */
export function ImageViewerModal(props: Props) {
  const { imageUrls, index = 0, onCancel, context, disablePageNum = false, action } = props;
  // Counts from 0 and takes `index` at mounting alone, so a later change of `index` turns no page;
  // an owner has to mount the viewer anew for that. React keeps `setPage` the same function in
  // every render, which the gallery's `onTurn` requires.
  const [page, setPage] = useState(index);
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const entrance = useEntrance(200);

  // At 0 the viewer lies a full window height below its place, at 1 it fills the screen. In a
  // window 800 high, an entrance of 0.25 leaves it 600 down.
  const translateY = entrance.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <LayerPortal kind="modal" onDismiss={onCancel}>
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-modal
        aria-label="查看图片"
        style={[styles.screen, { transform: [{ translateY }] }]}
      >
        <ZoomGallery urls={imageUrls.map(({ url }) => url)} page={page} onTurn={setPage} />
        {disablePageNum ? null : (
          <Text style={[styles.page, { top: top + 12 }]}>{`${page + 1}/${imageUrls.length}`}</Text>
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={8}
          style={[styles.close, { top: top + 8 }]}
          onPress={onCancel}
        >
          <KitIcon type="close" size={24} color="#FFFFFF" />
        </Pressable>
        {action ? (
          <View style={[styles.action, { bottom: bottom + 32 }]}>{action(page)}</View>
        ) : null}
        {context ? (
          <View style={styles.context}>
            <ScrollView>
              <Text style={styles.contextText}>{context}</Text>
            </ScrollView>
          </View>
        ) : null}
      </Animated.View>
    </LayerPortal>
  );
}

/** Keeps white marks readable on a light picture. */
const SHADE = 'rgba(0,0,0,0.45)';

/**
 * The counter ignores touches, so a swipe that begins on it still reaches the gallery.
 */
const styles = createStyle({
  screen: { flex: 1, backgroundColor: '#000000' },
  page: {
    position: 'absolute',
    alignSelf: 'center',
    paddingHorizontal: 12,
    lineHeight: 28,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 16,
    color: '$white',
    backgroundColor: SHADE,
    pointerEvents: 'none',
  },
  close: {
    position: 'absolute',
    right: 12,
    width: 35,
    height: 35,
    borderRadius: 18,
    backgroundColor: SHADE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  action: { position: 'absolute', alignSelf: 'center' },
  context: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 100,
    padding: 12,
    backgroundColor: SHADE,
  },
  contextText: { fontSize: 14, lineHeight: 20, color: '$white' },
});
