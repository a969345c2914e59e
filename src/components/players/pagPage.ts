import { inScript, page } from './playerPage';

/** The player of PAG animations in the one version whose content we know. */
export const PAG_RUNTIME = {
  folder: 'libpag@4.5.85/lib',
  script: 'sha384-7vGqYykGCisdGPwhB0SNv15wwMhLp8zh0jkmpNaYITlRB3dwAOd3E68oxo31kljG',
  wasm: 'sha384-OozQNxVW454TEzu0hwDfXuFPMG6HW5R+XCcqRmcKqIo0qq/zYp+A61L/renU6Y7o',
} as const;

/** Plays a PAG animation endlessly; `runtime` is the folder of the player's two files. */
export const pagPage = (source: string, runtime: string) =>
  page(
    'PAG Player',
    `<script src="${encodeURI(runtime)}/libpag.min.js" integrity="${PAG_RUNTIME.script}" crossorigin="anonymous"></script>`,
    '<canvas id="pagCanvas"></canvas>',
    `
window.onload = async function () {
  var width = window.innerWidth;
  var height = window.innerHeight;
  var wasm = await fetch(${inScript(`${runtime}/libpag.wasm`)}, { integrity: '${PAG_RUNTIME.wasm}' });
  var wasmUrl = URL.createObjectURL(await wasm.blob());
  var PAG = await libpag.PAGInit({ locateFile: function () { return wasmUrl; } });
  var bytes = await (await fetch(${inScript(source)})).arrayBuffer();
  var pagFile = await PAG.PAGFile.load(bytes);
  var canvas = document.getElementById('pagCanvas');
  canvas.width = width;
  canvas.height = height;
  var pagView = await PAG.PAGView.init(pagFile, canvas);
  pagView.setRepeatCount(0);
  await pagView.play();
};`,
  );
