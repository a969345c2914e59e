import { type ReactNode, useState } from 'react';
import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { CachedImage, type CachedImageProps } from '@/components/picture/CachedImage';
import { CodeCamera } from '@/device/CodeCamera';
import type { ScannedCode } from '@/device/codeCameraProps';
import { codeReader } from '@/device/codeReader';
import { pictures } from '@/images';
import { createStyle } from '../theme';
import { ScanMask, type ScanMaskProps } from './ScanMask';

/** Names of the kinds of codes. */
export const BarcodeType = {
  AZTEC: 'AZTEC',
  CODABAR: 'CODABAR',
  CODE_39: 'CODE_39',
  CODE_93: 'CODE_93',
  CODE_128: 'CODE_128',
  DATA_MATRIX: 'DATA_MATRIX',
  EAN_8: 'EAN_8',
  EAN_13: 'EAN_13',
  ITF: 'ITF',
  PDF_417: 'PDF_417',
  QR_CODE: 'QR_CODE',
  RSS_14: 'RSS_14',
  RSS_EXPANDED: 'RSS_EXPANDED',
  UPC_A: 'UPC_A',
  UPC_E: 'UPC_E',
  UPC_EAN_EXTENSION: 'UPC_EAN_EXTENSION',
} as const;

type Props = {
  maskVisible?: boolean;
  maskSize?: ScanMaskProps;
  maskPosition?: StyleProp<ViewStyle>;
  /** Draws the flash picture inside its button. */
  iconSwitch?: boolean;
  flashOnIcon?: CachedImageProps['source'];
  flashOffIcon?: CachedImageProps['source'];
  flashIconStyle?: StyleProp<ImageStyle>;
  lightButtonPosition?: StyleProp<ViewStyle>;
  cameraStyle?: StyleProp<ViewStyle>;
  /** Without effect: the microphone stays off. */
  captureAudio?: boolean;
  /** Kinds of codes to read; by default all that the camera knows. */
  barCodeTypes?: readonly string[];
  /** Called again and again for as long as the camera sees the code. */
  onBarCodeRead?: (code: ScannedCode) => void;
  children?: ReactNode;
  /** Without effect: the scanner fills its parent. */
  style?: StyleProp<ViewStyle>;
};

/** The camera with a frame and a flash button; it reads bar and QR codes. */
export function CodeScannerView({
  maskVisible = false,
  maskSize,
  maskPosition,
  iconSwitch = false,
  flashOnIcon = pictures.light_on,
  flashOffIcon = pictures.light_off,
  flashIconStyle,
  lightButtonPosition,
  cameraStyle,
  barCodeTypes,
  onBarCodeRead,
  children,
}: Props) {
  const [torch, setTorch] = useState(false);
  return (
    <View style={styles.scanner}>
      <CodeCamera
        style={[styles.camera, cameraStyle]}
        torch={torch}
        kinds={barCodeTypes}
        onRead={onBarCodeRead}
      />
      {maskVisible ? (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, maskPosition]}>
          <ScanMask {...maskSize} />
        </View>
      ) : null}
      {children}
      <View style={[styles.light, lightButtonPosition]}>
        <Pressable
          accessibilityRole="switch"
          accessibilityLabel="手电筒"
          aria-checked={torch}
          hitSlop={12}
          onPress={() => setTorch(!torch)}
        >
          {iconSwitch ? (
            <CachedImage
              source={torch ? flashOffIcon : flashOnIcon}
              style={[styles.lightIcon, flashIconStyle]}
            />
          ) : null}
        </Pressable>
      </View>
    </View>
  );
}

/** The code that a picture holds. */
export const scan = (image: string): Promise<string> => codeReader.scanImage(image);

const styles = createStyle({
  scanner: { width: '100%', height: '100%' },
  camera: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  light: { position: 'absolute', bottom: 40, alignSelf: 'center' },
  lightIcon: { width: 30, height: 30 },
});
