import { type ComponentType, memo, useLayoutEffect } from 'react';
import { takePageDown } from '@/components/form/takenDown';
import { usePosition } from '@/domain/area/position';
import { ScreenCover } from './ScreenCover';

/**
 * Shows a cover in place of a screen while the operator position loads. The screen is taken down
 * meanwhile and starts afresh, with the data of the new position; what has been typed stays.
 */
export function withPage<Props extends object>(Screen: ComponentType<Props>) {
  return memo(function Page(props: Props) {
    const { loading } = usePosition();
    // A layout effect: it runs before the screen's own effects end, so that its forms are kept.
    useLayoutEffect(() => (loading ? takePageDown() : undefined), [loading]);
    return loading ? <ScreenCover /> : <Screen {...props} />;
  });
}
