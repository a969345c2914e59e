import { lazy, Suspense } from 'react';
import type { CodeCameraProps } from './codeCameraProps';
import { standInsAllowed } from './phone';
import { StandInCamera } from './StandInCamera';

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
