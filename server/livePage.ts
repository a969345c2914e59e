/*
 * Builds the page of a broadcast as one HTML string: a looping video, a header with the operator's
 * name and a fixed list of chat messages. The name is the only input and goes through `plain` in
 * both places where it appears. The video is muted because browsers usually block autoplay with
 * sound.
 */
import { plain } from './pictures/ink';

/**
 * Pairs of speaker and text. They go into the HTML as they are, so a "<" or "&" here would be read
 * as markup.
 */
const talk = [
  ['福满多便利店', '这个礼盒过节好卖吗？'],
  ['鑫旺超市', '上次拿的三天就卖完了'],
  ['主播小禾', '今天下单，明天送到'],
  ['好又来', '已加购，等优惠'],
  ['四季鲜', '老板大气！'],
];

/** The page of an operator's live broadcast. */
export const livePage = (name: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${plain(name)}直播间</title>
<style>
html, body { height: 100%; margin: 0 }
body { font: 14px/1.5 system-ui, sans-serif; color: #fff; background: linear-gradient(#7b1f3a, #2b1020 60%, #120810) }
video { position: fixed; top: 18%; left: 0; width: 100% }
header { position: fixed; top: 20px; left: 12px; max-width: calc(100% - 150px); overflow: hidden; white-space: nowrap; text-overflow: ellipsis; padding: 4px 14px 4px 6px; border-radius: 18px; background: rgba(0,0,0,.4) }
header b { margin-right: 6px; padding: 2px 8px; border-radius: 12px; font-size: 12px; background: #f51e1d }
ul { position: fixed; left: 12px; right: 72px; bottom: 24px; margin: 0; padding: 0; list-style: none }
li { width: fit-content; margin-top: 6px; padding: 3px 10px; border-radius: 14px; background: rgba(0,0,0,.35) }
i { margin-right: 6px; font-style: normal; color: #ffd27a }
</style>
<video src="/pictures/video/nuts.mp4" autoplay muted loop playsinline></video>
<header><b>直播中</b>${plain(name)}</header>
<ul>${talk.map(([who, text]) => `<li><i>${who}</i>${text}</li>`).join('')}</ul>
</html>`;
