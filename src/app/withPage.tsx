import { type ComponentType, memo } from 'react';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { usePosition } from '@/domain/area/position';

/**
 * Shows the loading cover in place of a screen while the operator position loads. The screen is
 * taken down meanwhile and starts afresh, with the data of the new position.
 */
export function withPage<Props extends object>(Screen: ComponentType<Props>) {
  return memo(function Page(props: Props) {
    const { loading } = usePosition();
    return loading ? <LoadingOverlay loading /> : <Screen {...props} />;
  });
}
