import { plain } from './pictures/ink';

/** The pay page of an outside wallet, on which its owner confirms the payment or not. */
export const payPage = (tradeNo: string, amount: number) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>支付</title>
<style>
body { margin: 0; font: 16px/1.5 system-ui, sans-serif; text-align: center; color: #1d2129; background: #f7f8fa }
main { padding: 72px 24px }
strong { display: block; margin: 8px 0 48px; font-size: 40px }
button { display: block; width: 100%; height: 48px; margin: 12px 0; border: 1px solid #c9cdd4; border-radius: 24px; font: inherit; background: #fff }
.main { border: 0; color: #fff; background: #1677ff }
</style>
<main>
<div id="text">付款给 小禾集</div>
<strong>¥${plain((amount / 100).toFixed(2))}</strong>
<div id="buttons"><button class="main" onclick="pay()">确认支付</button><button onclick="end('已取消支付')">取消</button></div>
</main>
<script>
function end(text) {
  document.getElementById('text').textContent = text
  const buttons = document.getElementById('buttons')
  buttons.replaceChildren()
  if (top !== window) return
  const back = buttons.appendChild(document.createElement('button'))
  back.textContent = '返回商家'
  back.onclick = () => history.back()
}
async function pay() {
  const answer = await fetch('/dev/pay/${encodeURIComponent(tradeNo)}', { method: 'POST' })
  const { success, message } = await answer.json()
  end(success ? '支付成功' : message)
}
</script>
</html>`;
