/*
 * Shows one of two states in a box of the same height: the shot with its live stamp and a delete
 * button, or a hint on how to start. The shot comes first and mounts CheckInOverlay, which fills
 * the stamp ref that useCheckInPhoto captures; the proof follows once the upload is done. Only
 * then can the photo be pressed to open the preview of the stamped picture.
 */
import { type RefObject, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { ImagePreview } from '@/components/upload/ImagePreview';
import { addressOf, type Proof } from '../lib/checkInPhoto';
import type { Shot } from '../lib/useCheckInPhoto';
import { photographPicture } from '../pictures';
import { CheckInOverlay } from './CheckInOverlay';

type Props = {
  /**
   * Without it the hint is drawn and the stamp isn't mounted, so there is no view to capture.
   */
  shot?: Shot;
  /**
   * Missing until an upload has succeeded; the photo is visible before that but can't be enlarged.
   */
  proof?: Proof;
  /** The stamp that lies over the photo. */
  stamp: RefObject<View | null>;
  /**
   * Called only after the user has confirmed the question of askDelete.
   */
  onDelete: () => unknown;
};

/** The photo of today's check-in under its stamp, or how to take one. */
export function PhotoCard({ shot, proof, stamp, onDelete }: Props) {
  const [isOpen, setOpen] = useState(false);
  const askDelete = () =>
    showConfirmDialog('温馨提示', '是否确认删除打卡的照片?', onDelete, { cancelText: '我再想想' });
  // The delete button is a sibling of the photo's Pressable and comes after it, so it lies on top
  // and its press doesn't open the preview. The preview takes proof.stamped, the file on the
  // phone, and not the uploaded copy.
  return (
    <View>
      {shot ? (
        <View style={styles.box}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="查看打卡照片"
            disabled={!proof}
            onPress={() => setOpen(true)}
            style={styles.fill}
          >
            <CachedImage
              source={addressOf(shot.photo.uri)}
              resizeMode="cover"
              style={styles.photo}
            />
            <View style={styles.stamp}>
              <CheckInOverlay ref={stamp} address={shot.address} at={shot.at} />
            </View>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="删除照片"
            hitSlop={8}
            onPress={askDelete}
            style={styles.delete}
          >
            <KitIcon type="close" size="xs" color={themes.$white} />
          </Pressable>
        </View>
      ) : (
        <View style={[styles.box, styles.empty]}>
          <CachedImage source={photographPicture} style={styles.camera} />
          <Text style={styles.hint}>点击下方的【去拍照】按钮</Text>
          <Text style={styles.hint}>开始今天的打卡</Text>
        </View>
      )}
      <Text style={styles.note}>提示：打卡拍照前，需开启相机和定位使用权限</Text>
      <ImagePreview
        visible={isOpen && proof !== undefined}
        imageItems={[{ url: proof?.stamped ?? '' }]}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

/**
 * The photo repeats the box's height of 245, so the two have to change together.
 */
const styles = createStyle({
  box: { height: 245, borderRadius: 8, overflow: 'hidden', backgroundColor: '$fill' },
  empty: { alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  photo: { width: '100%', height: 245 },
  stamp: { position: 'absolute', left: 8, bottom: 8 },
  delete: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  camera: { width: 120, height: 100, marginBottom: 12 },
  hint: { fontSize: 14, lineHeight: 22, color: '$inkFaint' },
  note: { marginTop: 8, fontSize: 12, lineHeight: 18, color: '$inkFaint' },
});
