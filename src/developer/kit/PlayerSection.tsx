/*
 * Plays two animations and shows the last barcode read, which can come from two sources. A picture
 * from the album goes through `scan`, and the live camera view reports codes by itself. Both write
 * to the same `code` state, so the newer result replaces the older.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { onUploadError } from '@/components/overlay/dialogs';
import { RNPagPlayer } from '@/components/players/PagPlayer';
import { RNSvgaPlayer } from '@/components/players/SvgaPlayer';
import { CodeScannerView, scan } from '@/components/scanner/CodeScannerView';
import { createStyle } from '@/components/theme';
import { MediaPickerButton } from '@/components/upload/PickerButton';
import { samples } from './samples';

/** Animations, and reading a code from a picture. */
export function PlayerSection() {
  const [code, setCode] = useState('');
  // A failed scan is turned into a message in the place of the code, so the promise does not
  // reject and the callers need no catch.
  const read = (picture: string) =>
    scan(picture).then(setCode, (error) => setCode(`没有识别到条码：${error.message}`));
  // Only the first picked file is read. An empty selection leaves `file` undefined, and the check
  // then skips the scan. Errors of the picker itself go to onUploadError and leave the shown code
  // alone.
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <RNSvgaPlayer source={samples.animation} style={styles.player} />
        <RNPagPlayer style={styles.player} />
      </View>
      <Text>{`条码：${code}`}</Text>
      <MediaPickerButton
        mediaType="photo"
        onUpload={([file]) => file && read(file.uri)}
        onError={onUploadError}
      >
        <Text style={styles.link}>从相册识别</Text>
      </MediaPickerButton>
      <View style={styles.scanner}>
        <CodeScannerView
          maskVisible
          iconSwitch
          maskSize={{ width: 260, height: 250, edgeWidth: 40, edgeHeight: 40 }}
          onBarCodeRead={({ data }) => setCode(data)}
        />
      </View>
    </View>
  );
}

/**
 * The scanner gets a fixed height with room for the 250 high mask: 420 leaves 170 around it.
 */
const styles = createStyle({
  section: { padding: 16, gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  player: { width: 145, height: 117 },
  link: { color: '$primaryColor', fontSize: 16 },
  scanner: { height: 420 },
});
