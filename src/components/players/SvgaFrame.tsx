import { PlayerFrame } from './PlayerFrame';
import { svgaPage } from './svgaPage';

/** Apart from the player, so that its large script loads with the first animation. */
export default function SvgaFrame({ source }: { source: string }) {
  return <PlayerFrame html={svgaPage(source)} />;
}
