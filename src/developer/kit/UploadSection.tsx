import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { onUploadError } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle } from '@/components/theme';
import { ImageUploadField } from '@/components/upload/ImageUploadField';
import { ImageUploadGrid } from '@/components/upload/ImageUploadGrid';
import type { UploadPicture } from '@/components/upload/pickedFile';
import { uploadImage } from '@/components/upload/uploadImage';
import { standIns } from '@/device/standIns';
import { samples } from './samples';

/** Picking, refusing, uploading and viewing pictures. */
export function UploadSection() {
  const [files, setFiles] = useState<UploadPicture[]>(
    samples.goods.slice(0, 3).map((url) => ({ url })),
  );
  const [loading, setLoading] = useState(false);

  async function send(picked: UploadPicture[]) {
    setLoading(true);
    const urls = await uploadImage(picked);
    setLoading(false);
    if (!urls) toast.fail('上传失败');
    return (urls ?? []).map((url) => ({ url }));
  }

  return (
    <View style={styles.section}>
      <Text>单张</Text>
      <View style={styles.row}>
        <ImageUploadField
          imgKey="licence"
          onFail={onUploadError}
          onChange={async (file, kind, _extra, _key, show) => {
            if (kind === 'remove') return;
            const [picture] = await send([file]);
            if (picture) show?.(picture);
          }}
        />
        <ImageUploadField imgUrl={samples.goods[3]} />
        <ImageUploadField imgUrl={samples.goods[4]} enable={false} />
      </View>
      <Text>多张</Text>
      <ImageUploadGrid
        multiple
        files={files}
        selectable={files.length < 6}
        total={6 - files.length}
        onFail={onUploadError}
        onChange={async (changed, kind) => {
          if (kind === 'remove') setFiles(changed);
          else setFiles([...files, ...(await send(changed))]);
        }}
      />
      <Text>拒绝</Text>
      <View style={styles.row}>
        <ImageUploadField limit={0.00001} />
        <ImageUploadField accept={['heic']} />
        <ImageUploadGrid files={[]} limit={0.00001} />
      </View>
      <KitButton size="small" onPress={() => standIns.next('picture', 'fail')}>
        下一次选择失败
      </KitButton>
      <LoadingOverlay loading={loading} />
    </View>
  );
}

const styles = createStyle({
  section: { padding: 16, gap: 16, minHeight: 500 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
});
