/*
 * Checks the icon tables and the three components that draw from them. The name lists written out
 * here go through `findDrawing`, so a name that loses its drawing or changes its spelling fails by
 * name. The lookups are synchronous, and for names beyond the first drawings they need a
 * `loadMore` that returns the module itself and not a promise. The first such name brings in the
 * rest for all three tables, and the later tests find them loaded, because that state lives in the
 * module. The other tests render icons and read the size and fill that reach `Svg` and `Path`.
 */
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import Svg, { Path } from 'react-native-svg';
import { Icon } from './Icon';
import { KitIcon } from './KitIcon';
import { SvgIcon } from './SvgIcon';
import { findDrawing, iconPathTable, kitGlyphMap, svgIconTable } from './tables';

/**
 * Splits at any run of blanks or line breaks, so the lists can be wrapped freely. Without `trim`
 * the line breaks at both ends would give empty names: "\n api bell\n" would become '', 'api',
 * 'bell', '' and the empty ones would be reported as lacking a drawing.
 */
const names = (text: string) => text.trim().split(/\s+/);

/** Names that screens draw. They are kept here and not read from the tables they check. */
const icons = names(`
  account-set-about account-set-address account-set-clear account-set-contact account-set-iphone
  account-set-logout account-set-password account-set-shop action-add-cart-icon
  action-collect-normal-icon action-collect-select-icon action-service-icon activity-end
  area-locate-icon arrowLeft arrow_down arrow_up arrowright auth-edit auth-locate back base_mode
  bottom-modal-close brand_data_show brand_data_show_select brand_location brand_overlay_desc
  calendar-icon cart_add cart_decrease circl-close close copy-icon create_product defeat
  dianpufenlei dot ended_icon exchange-goods express_delivery fanhui fapiaoxinxi fenlei
  fiflter-pull fiflter-up focus_mode gengduo goodsIcon-in-exchange gouwuche
  group-buy-default-avatar group-buy-member-icon ic-fail ic-shop ic-succ ic-succ-with-bg ic-time
  ic-zorva-QQ ic-zorva-QQ-jihuo ic-zorva-QQ-weibangding ic-zorva-arrowDown ic-zorva-arrowRight
  ic-zorva-arrowTop ic-zorva-bianji ic-zorva-buoumaotubiao45 ic-zorva-cang ic-zorva-checkbox
  ic-zorva-checkboxoutlineblank ic-zorva-checked ic-zorva-checked-circle ic-zorva-close
  ic-zorva-delete ic-zorva-dizhi ic-zorva-fanhui ic-zorva-fanhui1-copy ic-zorva-fanhuigouwuche
  ic-zorva-fenlei ic-zorva-fenlei1 ic-zorva-fenleixuanzhong ic-zorva-fenxiang ic-zorva-fenxiang1
  ic-zorva-filter ic-zorva-gengduo ic-zorva-gengduo1 ic-zorva-gouwuche ic-zorva-gouwuche1
  ic-zorva-guanbi ic-zorva-hot ic-zorva-hotxuanzhong ic-zorva-icon-test1 ic-zorva-jinhuodan
  ic-zorva-jinhuodanxuanzhong ic-zorva-kefu ic-zorva-liulanjilu ic-zorva-locate
  ic-zorva-notify-info ic-zorva-oneRow ic-zorva-online-payment ic-zorva-point ic-zorva-qiabao
  ic-zorva-right ic-zorva-right-arrow ic-zorva-rightx ic-zorva-saoyisao ic-zorva-search
  ic-zorva-shanchu ic-zorva-shanchusmall ic-zorva-shandian ic-zorva-shang1 ic-zorva-shezhi1
  ic-zorva-shop ic-zorva-shoucang ic-zorva-shoucang1 ic-zorva-shouye ic-zorva-shouye1
  ic-zorva-shouyexuanzhong ic-zorva-shuoming ic-zorva-star-empty ic-zorva-star-full
  ic-zorva-twoCol ic-zorva-weibo-jihuo ic-zorva-weibo-weibangding ic-zorva-weixin
  ic-zorva-weixin-jihuo ic-zorva-weixin-weibangding ic-zorva-weixuanze ic-zorva-wo ic-zorva-wode
  ic-zorva-wodexuanzhong ic-zorva-xia1 ic-zorva-xiala ic-zorva-xiaochengxu-gengduo
  ic-zorva-xiaotushanchu ic-zorva-xiaoxi ic-zorva-xiaoxi1 ic-zorva-xinlang ic-zorva-xuanze
  ic-zorva-youhuiquan ic-zorva-yuanshanchu ic-zorva-zhuxiaojinggao icon_explain item-delete
  item-down_arrow item-right-go-arrow item-right-go-with-circle item-right-select
  item-ringht-arrow live-close live-share login-account login-phone login-pwd login-pwd-hide
  login-pwd-preview login-smsCode lumo_back more_arrow none_focus_mode offline oneRow
  order-pay-fail order-pay-scan order-pay-succeed order-statu-finish order-statu-wait phone-icon
  pinglun pingtaikefu plus promotion-activity-time qudianpu reminder-icon safe_icon scan-icon
  scanner-icon service_mode shoucang shouhuodizhi shouye sound sousuo starEmpty starFull
  starHalf success supplier-areaSeals supplier-areaSeals-select supplier-goods
  supplier-goods-select supplier-user-info supplier-user-info-select triangleTop twoCol
  update-order-hint-icon user-center-msg user-center-setting user-edit wo wodegouwuche
  wodepingjia xiaotushanchu yishoucang youhuiquan
`);
/**
 * Names looked up in `svgIconTable`, whose entries are whole documents as text. `copy-icon` stands
 * in the list above as well; that is no clash, since each component has a table of its own and
 * both tables need the entry.
 */
const svgIcons = names(`
  ad-setting after-sale ali-pay-mode already-commit-info card-pay-mode commonuse-selected
  commonuse-unselected copy-icon customer-foot customer-qr default-ava-gray discount-coupon
  extension-add extension-equil extension-shop-logo filter-arrow full-reduction
  good-source-selected good-source-unselected goods-deliver group-booking home-selected
  home-unselected integrity-guard item-right-arrows mine-selected mine-unselected
  news_icon_transaction_1 news_icon_transaction_2 news_icon_transaction_3
  news_icon_transaction_4 news_icon_transaction_5 order-manage pay-mode pay-mode-select
  personnel-manage print-mode print-msg-setting pwdClose pwdOpen seckill-icon seller-all-goods
  seller-defaut-avatar seller-extention-selected seller-extention-unselected
  seller-home-selected seller-home-unselected seller-message seller-middle seller-notice
  seller-order-add seller-order-filter seller-order-rank seller-order-search
  seller-order-seledted seller-order-unselected seller-see-customer seller-shop-manag
  seller-shop-selected seller-shop-support seller-shop-unselected shop-address
  shop-address-choose shop-auth shop-search shopingcar-selected shopingcar-unselected
  time-limit-discount trade-msg wechat-pay-mode wenhao
`);
/**
 * The last two names can't go through `names`: it would cut the blank off the end of 'insurance '
 * and break 'money collect' in two. Both have to match their table keys blank for blank.
 */
const glyphs = [
  ...names(`
  api arrow-left arrow-right attachment audio barcode batch-folding bell calendar caret-down
  caret-left caret-right caret-up check checked-circle checked-square clear close close-circle
  code compass coupon customer-service defeat-circle delete dot edit evaluate exclaimination eye
  eye-close fanhui filter font-colors home indeterminate infomation layout like link location
  lock logout me message more no-checked-circle no-checked-disabled-square no-checked-square
  number pause phone pic-center pinglun plus property-safety question-circle refund report right
  safety-certificate scan search send setting shop shopping sound star-empty star-full star-half
  success-circle swap unlike unlock verified wait-receipt xiaotushanchu
`),
  'insurance ',
  'money collect',
];

// The first column only fills `%s` in the title. Each list is paired with the table its component
// draws from, so a name found in a different table doesn't count.
test.each([
  ['Icon', icons, iconPathTable],
  ['KitIcon', glyphs, kitGlyphMap],
  ['SvgIcon', svgIcons, svgIconTable],
] as const)('every name given to %s has a drawing', (_, wanted, table) => {
  // Paths and document texts both have a `length`, which is why one check serves all three tables.
  // A missing entry gives undefined and an empty drawing gives 0, and both are kept by the filter.
  // Comparing the leftover names with an empty list makes a failure print exactly the names at
  // fault.
  expect(wanted.filter((name) => !findDrawing<{ length: number }>(table, name)?.length)).toEqual(
    [],
  );
});

test('SVG documents begin at 0 0 and say their size', () => {
  // Collects the names whose `viewBox` differs from their width and height, so that one unit of
  // the drawing is one pixel at the document's own size.
  const odd = svgIcons.filter((name) => {
    // The pattern wants the attributes in the order that `svg` writes them, and whole numbers:
    // `width="22px" height="22px" viewBox="0 0 22 22"` passes, while a width of 22.5px doesn't
    // match. The empty slot skips the full match. A missing document or a failed match ends in the
    // empty array, which leaves all three values undefined.
    const [, width, height, viewBox] =
      /<svg width="(\d+)px" height="(\d+)px" viewBox="([^"]*)"/.exec(
        findDrawing(svgIconTable, name) ?? '',
      ) ?? [];
    // With nothing matched this compares undefined with the text "0 0 undefined undefined", so
    // such a name counts as odd and doesn't slip through.
    return viewBox !== `0 0 ${width} ${height}`;
  });
  expect(odd).toEqual([]);
});

/**
 * `UNSAFE_getByType` throws unless there is exactly one `Svg`, so this also proves that something
 * was drawn. `parseInt` makes numbers and texts such as "22" or "22px" comparable.
 */
const sizeOf = (element: ReactElement) => {
  const { width, height } = render(element).UNSAFE_getByType(Svg).props;
  return [Number.parseInt(width, 10), Number.parseInt(height, 10)];
};

// Each row holds a title, a function that makes the element, and the expected width and height.
// Together they fix the order of precedence: `size="sm"` gives 21 although the style says 40, a
// lone `width` of 30 also sets the height, and only the style yields a size that isn't square, 40
// by 20. An unknown name still takes up its 20 by 20, so a layout doesn't jump while a drawing is
// on its way.
test.each([
  ['nothing', () => <Icon type="close" />, [22, 22]],
  ['"big"', () => <Icon type="close" size="big" />, [28, 28]],
  ['"lg"', () => <Icon type="close" size="lg" />, [36, 36]],
  ['a numeric text', () => <Icon type="close" size="25" />, [25, 25]],
  ['a width', () => <Icon type="close" width={30} />, [30, 30]],
  [
    'a size name over the style',
    () => <Icon type="close" size="sm" style={{ width: 40 }} />,
    [21, 21],
  ],
  ['the style alone', () => <Icon type="close" style={{ width: 40, height: 20 }} />, [40, 20]],
  ['no drawing', () => <Icon type="no-such-icon" size={20} />, [20, 20]],
  ['a document', () => <SvgIcon icon="seller-message" />, [22, 22]],
  ['a document and a size', () => <SvgIcon icon="seller-message" size="14" />, [14, 14]],
  ['a glyph', () => <KitIcon type="close" name="check" size="xxs" />, [15, 15]],
] as const)('an icon takes its size from %s', (_, draw, size) => {
  expect(sizeOf(draw())).toEqual(size);
});

test('a colour given to an icon wins over the style and over the drawing', () => {
  // Gives one fill for each path, in drawing order. The one-element lists below therefore also
  // state that these drawings consist of a single path.
  const fillsOf = (element: ReactElement) =>
    render(element)
      .UNSAFE_getAllByType(Path)
      .map(({ props }) => props.fill);
  // The green is the drawing's own, set by `DONE` in `moreIcons.ts`; the next two lines add a
  // style colour and then a `color`, each beating the one before.
  expect(fillsOf(<Icon type="success" />)).toEqual(['#94B741']);
  expect(fillsOf(<Icon type="success" style={{ color: 'blue' }} />)).toEqual(['blue']);
  expect(fillsOf(<Icon type="success" style={{ color: 'blue' }} color="red" />)).toEqual(['red']);
  // With no colour from the caller or the drawing, the kit's default grey is what remains.
  expect(fillsOf(<KitIcon type="checked-circle" />)).toEqual(['#666']);
});

test('an unknown name is a mistake for SvgIcon', () => {
  jest.spyOn(console, 'error').mockImplementation();
  // `toThrow` with a text looks for it inside the message, so the wording and the quoted name must
  // stay in whatever `SvgIcon` throws. `Icon` differs: the size test above renders the same
  // unknown name without an error.
  expect(() => render(<SvgIcon icon="no-such-icon" />)).toThrow('没有"no-such-icon"这个icon');
});
