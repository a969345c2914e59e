/*
 * Draws the pictures of the payment pages as SVG markup and picks one by the path of the requested
 * file. Fixed drawings are built once at load, some through the helpers round and slip; these and
 * the colours are constants, so they must stay above the table that uses them. Bank icons are
 * drawn on request from the bank data instead. A path first loses its folders and extension, then
 * is tried as a bank code, and last as a name in the table.
 */
import { banks } from '../data/banks';
import { plain, words } from './ink';

/**
 * The content is written in units of width by height, starting at 0, and lacks the surrounding svg
 * element.
 */
type Drawing = { width: number; height: number; content: string };

/**
 * The bright green marks the tick on the slip and the corners around the QR code; DEEP ends the
 * group gradient and colours the step numbers.
 */
const GREEN = '#07A35A';
const DEEP = '#05834A';

/**
 * The mark is given in the 120 by 120 units of the picture and inherits a white stroke without a
 * fill, so it has to be made of lines. For running, the path goes from (60, 36) down to (60, 62)
 * and on to (76, 72), like the hands of a clock.
 */
const round = (colour: string, mark: string): Drawing => ({
  width: 120,
  height: 120,
  content: `<circle cx="60" cy="60" r="60" fill="${colour}" opacity=".16"/><circle cx="60" cy="60" r="46" fill="${colour}"/><g fill="none" stroke="#fff" stroke-width="8" stroke-linecap="round" stroke-linejoin="round">${mark}</g>`,
});

/** The printed slip of a bank transfer. */
const slip = (width: number, height: number): Drawing => {
  const rows = [
    ['付款人', '北京惠民便利店'],
    ['付款账号', '6222 **** **** 1234'],
    ['收款人', '小禾集供应链'],
    ['收款账号', '6228 **** **** 8901'],
    ['金额', '¥6,000.00'],
    ['状态', '转账成功'],
  ];
  // The rows are inferred as plain string arrays, not as pairs, so the defaults keep both parts
  // strings for the type checker.
  const lines = rows.map(([label = '', value = ''], at) => {
    // The six rows stand at 176, 216 and so on to 376. A seventh would land at 416, beneath the
    // stamp centred at 414.
    const y = 176 + at * 40;
    return `<text x="24" y="${y}" font-size="15" fill="#86909C">${plain(label)}</text><text x="236" y="${y}" font-size="15" fill="#1D2129" text-anchor="end">${plain(value)}</text><path d="M24 ${y + 14}h212" stroke="#F2F3F5"/>`;
  });
  // Everything is laid out on a sheet of 260 by 470 and then scaled, so 520 by 940 gives a factor
  // of 2 both ways; other proportions would stretch the text and the circles. The stamp turns
  // about its own centre, which tilts the words but leaves the rings in place. Its words have a
  // group of their own, because inside the first they would inherit the red stroke.
  return {
    width,
    height,
    content: `<g transform="scale(${width / 260} ${height / 470})"><rect width="260" height="470" rx="8" fill="#F7F8FA"/><rect x="8" y="8" width="244" height="454" rx="6" fill="#fff"/><circle cx="130" cy="62" r="24" fill="${GREEN}"/><path d="M119 62l8 8 15-16" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>${words('电子回单', 130, 112, 200, 20, 'fill="#1D2129" font-weight="700"')}${lines.join('')}<g transform="rotate(-16 196 414)" fill="none" stroke="#F51E1D" stroke-width="2.5" opacity=".8"><circle cx="196" cy="414" r="34"/><circle cx="196" cy="414" r="28" stroke-width="1"/></g><g transform="rotate(-16 196 414)" opacity=".8">${words('业务专用章', 196, 414, 50, 11, 'fill="#F51E1D" font-weight="700"')}</g></g>`,
  };
};

/** The pictures of the pages about payments, by file name. */
const drawings: Record<string, Drawing> = {
  wx_group_bg: {
    width: 310,
    height: 512,
    content: `<defs><linearGradient id="g" x2="0" y2="1"><stop stop-color="#17C27B"/><stop offset="1" stop-color="${DEEP}"/></linearGradient></defs><rect width="310" height="512" fill="url(#g)"/><g fill="#fff" opacity=".07"><circle cx="284" cy="52" r="92"/><circle cx="8" cy="232" r="70"/><circle cx="268" cy="470" r="110"/></g>`,
  },
  wx_group_text: {
    width: 259,
    height: 80,
    content: `${words('加入店主交流群', 129.5, 26, 250, 34, 'fill="#fff" font-weight="800"')}${words('新品 · 特价 · 开店经验，第一时间知道', 129.5, 64, 250, 14, 'fill="#fff" opacity=".92"')}`,
  },
  wx_group_qr_code: {
    width: 310,
    height: 293,
    content: `<rect x="39" y="24" width="232" height="250" rx="16" fill="#fff"/><path d="M69 76V62a8 8 0 0 1 8-8h14M219 54h14a8 8 0 0 1 8 8v14M241 204v14a8 8 0 0 1-8 8h-14M91 226H77a8 8 0 0 1-8-8v-14" fill="none" stroke="${GREEN}" stroke-width="3" stroke-linecap="round"/>${words('微信扫一扫，马上进群', 155, 248, 200, 14, 'fill="#4E5969"')}`,
  },
  wx_group_bottom: {
    width: 251,
    height: 99,
    content: [
      ['1', '保存图片到相册'],
      ['2', '打开微信扫一扫，选择相册图片'],
      ['3', '加入群聊'],
    ]
      .map(
        ([step = '', text = ''], at) =>
          `<circle cx="16" cy="${16 + at * 30}" r="9" fill="#fff"/>${words(step, 16, 16.5 + at * 30, 16, 12, `fill="${DEEP}" font-weight="700"`)}<text x="34" y="${21 + at * 30}" font-size="14" fill="#fff">${text}</text>`,
      )
      .join(''),
  },
  'friend-pay-header': {
    width: 750,
    height: 280,
    content:
      '<defs><linearGradient id="f" x2="1" y2="1"><stop stop-color="#FF5B45"/><stop offset="1" stop-color="#F51E1D"/></linearGradient></defs><rect width="750" height="280" fill="url(#f)"/><g fill="#fff" opacity=".09"><circle cx="676" cy="46" r="132"/><circle cx="560" cy="250" r="84"/><circle cx="34" cy="262" r="120"/></g>',
  },
  'pay-code-bg': {
    width: 640,
    height: 960,
    content: `<defs><linearGradient id="c" x2="1" y2="1"><stop stop-color="#FF6B4A"/><stop offset="1" stop-color="#F51E1D"/></linearGradient></defs><rect width="640" height="960" rx="32" fill="url(#c)"/><g fill="#fff" opacity=".08"><circle cx="590" cy="70" r="170"/><circle cx="30" cy="880" r="210"/></g>${words('扫码付款', 320, 150, 500, 52, 'fill="#fff" font-weight="800"')}<rect x="136" y="350" width="368" height="368" rx="24" fill="#fff"/>${words('请用微信或支付宝扫一扫', 320, 790, 520, 30, 'fill="#fff"')}${words('核对金额后付款', 320, 840, 520, 26, 'fill="#fff" opacity=".85"')}`,
  },
  'offline-voucher': slip(520, 940),
  'offline-voucher-large': {
    width: 40,
    height: 40,
    content:
      '<rect width="40" height="40" rx="20" fill="#000" opacity=".45"/><g fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"><circle cx="18" cy="18" r="8"/><path d="M24 24l6 6M18 14.5v7M14.5 18h7"/></g>',
  },
  upload: {
    width: 140,
    height: 140,
    content:
      '<rect x="1" y="1" width="138" height="138" rx="10" fill="#F7F8FA" stroke="#C9CDD4" stroke-width="2" stroke-dasharray="8 6"/><path d="M70 44v38M51 63h38" stroke="#86909C" stroke-width="6" stroke-linecap="round"/><text x="70" y="114" font-size="20" fill="#86909C" text-anchor="middle">上传凭证</text>',
  },
  'question-mark': {
    width: 40,
    height: 40,
    content:
      '<circle cx="20" cy="20" r="16" fill="none" stroke="#86909C" stroke-width="3"/><path d="M15 16.5c0-6 10-6 10 0 0 4-5 4-5 8" fill="none" stroke="#86909C" stroke-width="3" stroke-linecap="round"/><circle cx="20" cy="29.5" r="2" fill="#86909C"/>',
  },
  running: round('#FF9800', '<path d="M60 36v26l16 10"/>'),
  done: round('#56BE5D', '<path d="M40 61l14 14 27-29"/>'),
  failed: round('#F51E1D', '<path d="M46 46l28 28M74 46L46 74"/>'),
};

export function payPicture(file: string): Drawing | undefined {
  // Removes everything up to the last slash and the last extension, whatever it is:
  // "a/bank-icon/ABC.png" becomes "ABC". The case is kept, so it has to match the bank code
  // exactly.
  const name = file.replace(/^.*\/|\.\w+$/g, '');
  // Gives false outside the bank-icon folder and undefined for an unknown code; in both cases the
  // search goes on in the table.
  const bank = /bank-icon\//.test(file) && banks.find(({ bankCode }) => bankCode === name);
  if (bank)
    return {
      width: 100,
      height: 100,
      content: `<circle cx="50" cy="50" r="48" fill="${bank.colour}"/>${words(bank.bankName[0] ?? '', 50, 52, 70, 52, 'fill="#fff" font-weight="800"')}`,
    };
  // Checks own keys only, since a name such as "constructor" would otherwise find a member
  // inherited from Object.
  return Object.hasOwn(drawings, name) ? drawings[name] : undefined;
}
