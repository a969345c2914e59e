import type { PlayerFrameProps } from './playerPage';

/** Without an origin of its own the page reaches neither cookies nor the page around it. */
export const PlayerFrame = ({ html }: PlayerFrameProps) => (
  <iframe
    title="动画"
    srcDoc={html}
    sandbox="allow-scripts"
    style={{
      width: '100%',
      height: '100%',
      border: 0,
      background: 'transparent',
      pointerEvents: 'none',
    }}
  />
);
