/*
 * Supplies `Icon` with the drawings that first screens can do without. On the first lookup of a
 * name that isn't in `iconPathTable`, `fetchRest` loads this table and `receive` lays it beneath
 * the entries already there, so for a name that `firstIcons` also has, the entry here is never
 * shown. Several names may point at one drawing. An entry lies on a canvas of "0 0 1024 1024"
 * unless `iconViewBoxes` says otherwise, as it does for `ic-zorva-shoucang1` and
 * `ic-zorva-zhuxiaojinggao`; giving those two another drawing means checking their canvas as well.
 */
import AimOutlined from '@ant-design/icons-svg/lib/asn/AimOutlined';
import BarcodeOutlined from '@ant-design/icons-svg/lib/asn/BarcodeOutlined';
import CalendarOutlined from '@ant-design/icons-svg/lib/asn/CalendarOutlined';
import CameraOutlined from '@ant-design/icons-svg/lib/asn/CameraOutlined';
import CarOutlined from '@ant-design/icons-svg/lib/asn/CarOutlined';
import CheckCircleFilled from '@ant-design/icons-svg/lib/asn/CheckCircleFilled';
import CheckCircleOutlined from '@ant-design/icons-svg/lib/asn/CheckCircleOutlined';
import ClearOutlined from '@ant-design/icons-svg/lib/asn/ClearOutlined';
import ClockCircleFilled from '@ant-design/icons-svg/lib/asn/ClockCircleFilled';
import ClockCircleOutlined from '@ant-design/icons-svg/lib/asn/ClockCircleOutlined';
import CloseCircleOutlined from '@ant-design/icons-svg/lib/asn/CloseCircleOutlined';
import CommentOutlined from '@ant-design/icons-svg/lib/asn/CommentOutlined';
import CopyOutlined from '@ant-design/icons-svg/lib/asn/CopyOutlined';
import CustomerServiceOutlined from '@ant-design/icons-svg/lib/asn/CustomerServiceOutlined';
import DeleteOutlined from '@ant-design/icons-svg/lib/asn/DeleteOutlined';
import EditOutlined from '@ant-design/icons-svg/lib/asn/EditOutlined';
import EnvironmentFilled from '@ant-design/icons-svg/lib/asn/EnvironmentFilled';
import EnvironmentOutlined from '@ant-design/icons-svg/lib/asn/EnvironmentOutlined';
import ExclamationCircleOutlined from '@ant-design/icons-svg/lib/asn/ExclamationCircleOutlined';
import FileAddOutlined from '@ant-design/icons-svg/lib/asn/FileAddOutlined';
import FileTextOutlined from '@ant-design/icons-svg/lib/asn/FileTextOutlined';
import FilterOutlined from '@ant-design/icons-svg/lib/asn/FilterOutlined';
import FireFilled from '@ant-design/icons-svg/lib/asn/FireFilled';
import FireOutlined from '@ant-design/icons-svg/lib/asn/FireOutlined';
import FundFilled from '@ant-design/icons-svg/lib/asn/FundFilled';
import FundOutlined from '@ant-design/icons-svg/lib/asn/FundOutlined';
import GiftOutlined from '@ant-design/icons-svg/lib/asn/GiftOutlined';
import HistoryOutlined from '@ant-design/icons-svg/lib/asn/HistoryOutlined';
import HomeFilled from '@ant-design/icons-svg/lib/asn/HomeFilled';
import HomeOutlined from '@ant-design/icons-svg/lib/asn/HomeOutlined';
import IdcardFilled from '@ant-design/icons-svg/lib/asn/IdcardFilled';
import IdcardOutlined from '@ant-design/icons-svg/lib/asn/IdcardOutlined';
import InfoCircleOutlined from '@ant-design/icons-svg/lib/asn/InfoCircleOutlined';
import LockOutlined from '@ant-design/icons-svg/lib/asn/LockOutlined';
import LogoutOutlined from '@ant-design/icons-svg/lib/asn/LogoutOutlined';
import MessageOutlined from '@ant-design/icons-svg/lib/asn/MessageOutlined';
import MobileOutlined from '@ant-design/icons-svg/lib/asn/MobileOutlined';
import MoneyCollectOutlined from '@ant-design/icons-svg/lib/asn/MoneyCollectOutlined';
import PercentageOutlined from '@ant-design/icons-svg/lib/asn/PercentageOutlined';
import PhoneOutlined from '@ant-design/icons-svg/lib/asn/PhoneOutlined';
import QqOutlined from '@ant-design/icons-svg/lib/asn/QqOutlined';
import QrcodeOutlined from '@ant-design/icons-svg/lib/asn/QrcodeOutlined';
import QuestionCircleOutlined from '@ant-design/icons-svg/lib/asn/QuestionCircleOutlined';
import RightCircleOutlined from '@ant-design/icons-svg/lib/asn/RightCircleOutlined';
import SafetyCertificateFilled from '@ant-design/icons-svg/lib/asn/SafetyCertificateFilled';
import ScheduleFilled from '@ant-design/icons-svg/lib/asn/ScheduleFilled';
import SettingOutlined from '@ant-design/icons-svg/lib/asn/SettingOutlined';
import ShareAltOutlined from '@ant-design/icons-svg/lib/asn/ShareAltOutlined';
import ShopOutlined from '@ant-design/icons-svg/lib/asn/ShopOutlined';
import ShoppingFilled from '@ant-design/icons-svg/lib/asn/ShoppingFilled';
import ShoppingOutlined from '@ant-design/icons-svg/lib/asn/ShoppingOutlined';
import SoundOutlined from '@ant-design/icons-svg/lib/asn/SoundOutlined';
import StopOutlined from '@ant-design/icons-svg/lib/asn/StopOutlined';
import SwapOutlined from '@ant-design/icons-svg/lib/asn/SwapOutlined';
import TagsFilled from '@ant-design/icons-svg/lib/asn/TagsFilled';
import TagsOutlined from '@ant-design/icons-svg/lib/asn/TagsOutlined';
import TeamOutlined from '@ant-design/icons-svg/lib/asn/TeamOutlined';
import ThunderboltFilled from '@ant-design/icons-svg/lib/asn/ThunderboltFilled';
import TruckOutlined from '@ant-design/icons-svg/lib/asn/TruckOutlined';
import WalletOutlined from '@ant-design/icons-svg/lib/asn/WalletOutlined';
import WechatOutlined from '@ant-design/icons-svg/lib/asn/WechatOutlined';
import WeiboOutlined from '@ant-design/icons-svg/lib/asn/WeiboOutlined';
import { type IconDrawing, inColor, packaged } from './draw';
import { drawn } from './drawn';
import { shapes } from './shapes';

/**
 * Used for `defeat` alone, the crossed circle. The colours from here to `WEIBO_RED` are only
 * defaults that a drawing brings along: a style colour beats them, and the `color` of the icon
 * beats both. Entries for a selected state, such as `ic-zorva-hotxuanzhong` or
 * `supplier-goods-select`, don't use this red; they differ from their plain partners by a filled
 * drawing and leave the colour to the caller.
 */
const CHOSEN = '#C62F2E';
/**
 * Shared by `success` and `ic-succ-with-bg`, which are the same checked circle. The test for
 * colours expects exactly this text as the fill of `success`, so a new green has to be entered
 * there too. `ic-succ`, `order-pay-succeed` and `order-statu-finish` get no colour here and don't
 * follow a change of this one.
 */
const DONE = '#94B741';
/**
 * Colours the filled star of `action-collect-select-icon`, `starFull` and `yishoucang`, and the
 * half star of `starHalf`; a row of rating stars stays even only while the full and the half one
 * share it. `ic-zorva-star-full` uses the same `shapes.starFilled` without a colour, and so does
 * the kit's `star-full`. That is why the yellow is applied entry by entry in this table and isn't
 * part of the shape.
 */
const STAR = '#FFCD30';
/**
 * The grey of the three `-weibangding` logos and also of `starEmpty`, so a new shade for the logos
 * changes the empty rating star as well. The other empty stars, `shoucang` and
 * `ic-zorva-star-empty` among them, are drawn without a colour of their own. `ic-zorva-delete` has
 * a separate grey written into its entry, which this value doesn't touch.
 */
const UNBOUND = '#BBBBBB';
/**
 * One QQ outline serves three names: `ic-zorva-QQ` without a colour, `ic-zorva-QQ-jihuo` in this
 * blue and `ic-zorva-QQ-weibangding` in the grey of `UNBOUND`. Colour is all that tells the last
 * two apart. Since a colour from the caller wins, a screen that passes one to both makes them look
 * the same; a caller that wants to choose the colour should take the plain name.
 */
const QQ_BLUE = '#12B7F5';
/**
 * Only `ic-zorva-weixin-jihuo` has it. The WeChat outline follows the pattern of the QQ one, with
 * `ic-zorva-weixin` as the plain form and `ic-zorva-weixin-weibangding` as the grey one, so a
 * different outline has to be set in all three entries to keep them alike.
 */
const WECHAT_GREEN = '#07C160';
/**
 * Belongs to `ic-zorva-weibo-jihuo`. The plain form of this logo breaks the naming pattern of the
 * other two: it stands under `ic-zorva-xinlang`, and the table has no `ic-zorva-weibo`. This red
 * is close to `CHOSEN` but separate from it, so either can change without moving the other.
 */
const WEIBO_RED = '#E6162D';

/** By their names: icons of the package, shapes that several share, and drawings of our own. */
export const moreIcons: Record<string, IconDrawing> = {
  'account-set-about': packaged(InfoCircleOutlined),
  'account-set-address': packaged(EnvironmentOutlined),
  'account-set-clear': packaged(ClearOutlined),
  'account-set-contact': packaged(PhoneOutlined),
  'account-set-iphone': packaged(MobileOutlined),
  'account-set-logout': packaged(LogoutOutlined),
  'account-set-password': packaged(LockOutlined),
  'account-set-shop': packaged(ShopOutlined),
  'action-add-cart-icon': drawn.cartPlus,
  'action-collect-normal-icon': shapes.star,
  'action-collect-select-icon': inColor(STAR, shapes.starFilled),
  'action-service-icon': packaged(CustomerServiceOutlined),
  'activity-end': packaged(StopOutlined),
  'area-locate-icon': packaged(EnvironmentFilled),
  'auth-edit': packaged(EditOutlined),
  'auth-locate': packaged(AimOutlined),
  base_mode: packaged(MoneyCollectOutlined),
  brand_data_show: packaged(FundOutlined),
  brand_data_show_select: packaged(FundFilled),
  brand_location: packaged(EnvironmentOutlined),
  brand_overlay_desc: packaged(QuestionCircleOutlined),
  'calendar-icon': packaged(CalendarOutlined),
  camera: packaged(CameraOutlined),
  'circl-close': packaged(CloseCircleOutlined),
  'copy-icon': packaged(CopyOutlined),
  create_product: packaged(FileAddOutlined),
  defeat: inColor(CHOSEN, shapes.crossedCircle),
  dianpufenlei: shapes.tiles,
  ended_icon: packaged(StopOutlined),
  'exchange-goods': packaged(SwapOutlined),
  express_delivery: packaged(TruckOutlined),
  fapiaoxinxi: packaged(FileTextOutlined),
  fenlei: shapes.tiles,
  focus_mode: packaged(TeamOutlined),
  'goodsIcon-in-exchange': packaged(ShoppingOutlined),
  'group-buy-default-avatar': drawn.groupBuyer,
  'group-buy-member-icon': packaged(TeamOutlined),
  'ic-fail': packaged(CloseCircleOutlined),
  'ic-shop': packaged(ShopOutlined),
  'ic-succ': packaged(CheckCircleOutlined),
  'ic-succ-with-bg': inColor(DONE, shapes.checkedCircle),
  'ic-time': packaged(ClockCircleOutlined),
  'ic-zorva-QQ': packaged(QqOutlined),
  'ic-zorva-QQ-jihuo': inColor(QQ_BLUE, packaged(QqOutlined)),
  'ic-zorva-QQ-weibangding': inColor(UNBOUND, packaged(QqOutlined)),
  'ic-zorva-bianji': packaged(EditOutlined),
  'ic-zorva-buoumaotubiao45': packaged(GiftOutlined),
  'ic-zorva-cang': drawn.warehouse,
  'ic-zorva-delete': inColor('#999999', packaged(DeleteOutlined)),
  'ic-zorva-dizhi': packaged(EnvironmentOutlined),
  'ic-zorva-fanhuigouwuche': drawn.backToCart,
  'ic-zorva-fenlei': shapes.tiles,
  'ic-zorva-fenlei1': shapes.tiles,
  'ic-zorva-fenleixuanzhong': shapes.tilesFilled,
  'ic-zorva-fenxiang': packaged(ShareAltOutlined),
  'ic-zorva-fenxiang1': drawn.shareOut,
  'ic-zorva-filter': packaged(FilterOutlined),
  'ic-zorva-hot': packaged(FireOutlined),
  'ic-zorva-hotxuanzhong': packaged(FireFilled),
  'ic-zorva-icon-test1': packaged(ScheduleFilled),
  'ic-zorva-jinhuodan': shapes.cart,
  'ic-zorva-jinhuodanxuanzhong': drawn.cartFilled,
  'ic-zorva-kefu': packaged(CustomerServiceOutlined),
  'ic-zorva-liulanjilu': packaged(HistoryOutlined),
  'ic-zorva-locate': packaged(AimOutlined),
  'ic-zorva-notify-info': packaged(SoundOutlined),
  'ic-zorva-online-payment': drawn.onlinePayment,
  'ic-zorva-qiabao': packaged(WalletOutlined),
  'ic-zorva-shanchu': packaged(DeleteOutlined),
  'ic-zorva-shanchusmall': packaged(DeleteOutlined),
  'ic-zorva-shandian': packaged(ThunderboltFilled),
  'ic-zorva-shezhi1': packaged(SettingOutlined),
  'ic-zorva-shop': packaged(ShopOutlined),
  'ic-zorva-shoucang': shapes.star,
  'ic-zorva-shoucang1': shapes.starAside,
  'ic-zorva-shouye': packaged(HomeOutlined),
  'ic-zorva-shouye1': packaged(HomeOutlined),
  'ic-zorva-shouyexuanzhong': packaged(HomeFilled),
  'ic-zorva-shuoming': packaged(QuestionCircleOutlined),
  'ic-zorva-star-empty': shapes.star,
  'ic-zorva-star-full': shapes.starFilled,
  'ic-zorva-weibo-jihuo': inColor(WEIBO_RED, packaged(WeiboOutlined)),
  'ic-zorva-weibo-weibangding': inColor(UNBOUND, packaged(WeiboOutlined)),
  'ic-zorva-weixin': packaged(WechatOutlined),
  'ic-zorva-weixin-jihuo': inColor(WECHAT_GREEN, packaged(WechatOutlined)),
  'ic-zorva-weixin-weibangding': inColor(UNBOUND, packaged(WechatOutlined)),
  'ic-zorva-xinlang': packaged(WeiboOutlined),
  'ic-zorva-youhuiquan': drawn.coupon,
  'ic-zorva-zhuxiaojinggao': drawn.warning,
  icon_explain: packaged(QuestionCircleOutlined),
  'item-right-go-with-circle': packaged(RightCircleOutlined),
  'live-close': shapes.close,
  'live-share': packaged(ShareAltOutlined),
  none_focus_mode: packaged(CarOutlined),
  offline: packaged(ShopOutlined),
  'order-pay-fail': packaged(CloseCircleOutlined),
  'order-pay-scan': packaged(QrcodeOutlined),
  'order-pay-succeed': packaged(CheckCircleOutlined),
  'order-statu-finish': packaged(CheckCircleFilled),
  'order-statu-wait': packaged(ClockCircleFilled),
  'phone-icon': packaged(PhoneOutlined),
  pinglun: packaged(MessageOutlined),
  pingtaikefu: packaged(CustomerServiceOutlined),
  'promotion-activity-time': packaged(ClockCircleOutlined),
  qudianpu: packaged(ShopOutlined),
  'reminder-icon': packaged(QuestionCircleOutlined),
  safe_icon: packaged(SafetyCertificateFilled),
  'scanner-icon': packaged(BarcodeOutlined),
  service_mode: packaged(PercentageOutlined),
  shoucang: shapes.star,
  shouhuodizhi: packaged(EnvironmentOutlined),
  shouye: packaged(HomeOutlined),
  sound: packaged(SoundOutlined),
  starEmpty: inColor(UNBOUND, shapes.star),
  starFull: inColor(STAR, shapes.starFilled),
  starHalf: inColor(STAR, shapes.starHalf),
  success: inColor(DONE, shapes.checkedCircle),
  'supplier-areaSeals': packaged(TagsOutlined),
  'supplier-areaSeals-select': packaged(TagsFilled),
  'supplier-goods': packaged(ShoppingOutlined),
  'supplier-goods-select': packaged(ShoppingFilled),
  'supplier-user-info': packaged(IdcardOutlined),
  'supplier-user-info-select': packaged(IdcardFilled),
  'update-order-hint-icon': packaged(ExclamationCircleOutlined),
  'user-center-setting': packaged(SettingOutlined),
  'user-edit': packaged(EditOutlined),
  wodepingjia: packaged(CommentOutlined),
  yishoucang: inColor(STAR, shapes.starFilled),
  youhuiquan: drawn.coupon,
};
