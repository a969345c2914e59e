import { type ComponentType, memo } from 'react';
import { usePosition } from '@/domain/area/position';
import { ScreenCover } from './ScreenCover';

/**
 * Shows a cover in place of a screen while the operator position loads. The screen is taken down
 * meanwhile and starts afresh, with the data of the new position.
 */
export function withPage<Props extends object>(Screen: ComponentType<Props>) {
  return memo(function Page(props: Props) {
    const { loading } = usePosition();
    return loading ? <ScreenCover /> : <Screen {...props} />;
  });
}
