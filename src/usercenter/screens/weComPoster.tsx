/*
 * Shows the QR code of a group on a poster, with a button below to save it. The same `poster`
 * handle goes to the drawing and to the button, which ties the two together.
 */
import { RecordPage } from '@/components/page/RecordPage';
import { usePoster } from '@/components/picture/poster';
import { createStyle } from '@/components/theme';
import { GroupPoster, SavePosterButton } from '@/domain/service/GroupPoster';
import { getWXGroup, WX_GROUP_ENTRY } from '@/domain/service/wxGroup';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';

/** The QR code of the platform's WeChat group, to be saved and scanned in WeChat. */
export default function WeComPoster({ route }: ScreenProps<'weComPoster'>) {
  const { wxGroup } = route.params;
  const poster = usePoster();
  // A code that came with the route spares the request. Only null or undefined leads to one, since
  // `??` lets any other value through, even an empty string.
  const qrCode = useRecord(
    async () => wxGroup ?? (await getWXGroup(WX_GROUP_ENTRY.poster))?.result,
    [wxGroup],
  );
  return (
    <RecordPage
      title="加入社群"
      record={qrCode}
      absent="暂无社群"
      contentStyle={styles.page}
      footer={<SavePosterButton poster={poster} style={styles.save} />}
    >
      {(code) => <GroupPoster poster={poster} qrCode={code} />}
    </RecordPage>
  );
}

const styles = createStyle({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 16 },
  save: { marginHorizontal: 16, marginVertical: 8 },
});
