import { CameraView } from 'expo-camera';
import { useEffect } from 'react';
import type { CodeCameraProps } from './codeCameraProps';
import { prepareDecoder } from './codeDecoder';
import { CODE_KINDS } from './codeKinds';

const nameOf = (kind: string) =>
  Object.entries(CODE_KINDS).find(([, known]) => known === kind)?.[0] ?? kind;

/** The phone's camera. It calls `onRead` again and again for as long as a code is in sight. */
export default function RealCamera({ style, torch, kinds, onRead }: CodeCameraProps) {
  useEffect(() => {
    prepareDecoder();
  }, []);
  const barcodeTypes = Object.entries(CODE_KINDS)
    .filter(([name]) => !kinds || kinds.includes(name))
    .map(([, kind]) => kind);
  return (
    <CameraView
      style={style}
      facing="back"
      enableTorch={torch}
      barcodeScannerSettings={{ barcodeTypes }}
      onBarcodeScanned={({ data, type }) => onRead?.({ data, type: nameOf(type) })}
    />
  );
}
