const promises = [
  ['正品保障', '商品来源可查，假一赔十'],
  ['按时发货', '付款后 48 小时内发出'],
  ['七天退换', '未拆封商品支持退换货'],
  ['先行赔付', '纠纷由平台垫付，买家更放心'],
];

const join = `<p>您已提交开店申请，可免费加入。</p>
<button onclick="(window.ReactNativeWebView || { postMessage: (text) => parent.postMessage(text, '*') }).postMessage('showAlert')">立即加入</button>`;
const applyFirst = '<p>提交开店申请后可免费加入：请先看“开店需知”。</p>';

/**
 * The page with the promises of shops to their buyers. Its button is only for users who have applied to sell
 * here: it sends "showAlert", and the app then shows their application.
 */
export const integrityPage = (hasApplied: boolean) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>诚信保障</title>
<style>
body { margin: 0; font: 15px/1.5 system-ui, sans-serif; color: #1d2129; background: #f7f8fa }
header { padding: 28px 20px 56px; color: #fff; background: linear-gradient(120deg, #f51e1d, #ff7a5c) }
h1 { margin: 0; font-size: 24px }
ul { margin: -36px 12px 12px; padding: 4px 16px; border-radius: 12px; background: #fff; list-style: none }
li { padding: 14px 0; border-bottom: 1px solid #eee }
li:last-child { border: 0 }
b { display: block; font-size: 16px }
span, p { color: #4e5969 }
p { margin: 0 20px }
button { display: block; width: calc(100% - 40px); height: 46px; margin: 24px 20px; border: 0; border-radius: 23px; font: inherit; color: #fff; background: #f51e1d }
</style>
<header><h1>诚信保障</h1>加入后店铺与商品显示“诚信”标识</header>
<ul>${promises.map(([name, text]) => `<li><b>${name}</b><span>${text}</span></li>`).join('')}</ul>
${hasApplied ? join : applyFirst}
</html>`;
