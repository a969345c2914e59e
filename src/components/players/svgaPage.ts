import { inScript, page } from './playerPage';

declare function textOfPackageFile(path: string): string;

/** Plays an SVGA animation; the player's script is part of the page. */
export const svgaPage = (source: string) =>
  page(
    'SVGA Player',
    `<script>${textOfPackageFile('svgaplayerweb/build/svga.min.js')}</script>`,
    '<div id="demoCanvas"></div>',
    `
var player = new SVGA.Player('#demoCanvas');
var parser = new SVGA.Parser();
parser.load(${inScript(source)}, function (videoItem) {
  player.setVideoItem(videoItem);
  player.startAnimation();
});`,
  );
