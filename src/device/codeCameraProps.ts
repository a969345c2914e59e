import type { StyleProp, ViewStyle } from 'react-native';

export type CodeCameraProps = {
  style?: StyleProp<ViewStyle>;
  torch: boolean;
  /** Names of the kinds of codes to read; without them, all kinds. */
  kinds?: readonly string[];
  onRead?: (code: ScannedCode) => void;
};
export type ScannedCode = { data: string; type: string };
