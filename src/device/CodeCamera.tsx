import { lazy, Suspense } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { standInsAllowed } from './phone';
import { StandInCamera } from './StandInCamera';

export type ScannedCode = { data: string; type: string };

export type CodeCameraProps = {
  style?: StyleProp<ViewStyle>;
  torch: boolean;
  /** Names of the kinds of codes to read; without them, all kinds. */
  kinds?: readonly string[];
  onRead?: (code: ScannedCode) => void;
};

const RealCamera = lazy(() => import('./RealCamera'));

/** The camera's picture. It reads bar and QR codes. */
export const CodeCamera = (props: CodeCameraProps) =>
  standInsAllowed ? (
    <StandInCamera {...props} />
  ) : (
    <Suspense>
      <RealCamera {...props} />
    </Suspense>
  );
