/*
 * Gives the kit's glyph names their drawings, for those names that may arrive after the first
 * screens. Entries come from three sources: icons of the Ant Design package passed through
 * `packaged`, the common `shapes`, and `drawn`. The table leaves through `more.ts`; `receive` in
 * `tables.ts` then lays it under `kitGlyphMap`, so a glyph that is already there keeps its drawing
 * and an entry of the same name here has no effect. Each package icon is imported by its own path,
 * so that the bundle takes in the listed icons without going through the package's index.
 */
import AlertOutlined from '@ant-design/icons-svg/lib/asn/AlertOutlined';
import ApiOutlined from '@ant-design/icons-svg/lib/asn/ApiOutlined';
import AudioOutlined from '@ant-design/icons-svg/lib/asn/AudioOutlined';
import BarcodeOutlined from '@ant-design/icons-svg/lib/asn/BarcodeOutlined';
import BellOutlined from '@ant-design/icons-svg/lib/asn/BellOutlined';
import CalendarOutlined from '@ant-design/icons-svg/lib/asn/CalendarOutlined';
import ClearOutlined from '@ant-design/icons-svg/lib/asn/ClearOutlined';
import CodeOutlined from '@ant-design/icons-svg/lib/asn/CodeOutlined';
import CommentOutlined from '@ant-design/icons-svg/lib/asn/CommentOutlined';
import CompassOutlined from '@ant-design/icons-svg/lib/asn/CompassOutlined';
import CustomerServiceOutlined from '@ant-design/icons-svg/lib/asn/CustomerServiceOutlined';
import DeleteOutlined from '@ant-design/icons-svg/lib/asn/DeleteOutlined';
import DislikeOutlined from '@ant-design/icons-svg/lib/asn/DislikeOutlined';
import DownloadOutlined from '@ant-design/icons-svg/lib/asn/DownloadOutlined';
import EditOutlined from '@ant-design/icons-svg/lib/asn/EditOutlined';
import EnvironmentOutlined from '@ant-design/icons-svg/lib/asn/EnvironmentOutlined';
import ExclamationOutlined from '@ant-design/icons-svg/lib/asn/ExclamationOutlined';
import EyeInvisibleOutlined from '@ant-design/icons-svg/lib/asn/EyeInvisibleOutlined';
import EyeOutlined from '@ant-design/icons-svg/lib/asn/EyeOutlined';
import FilterOutlined from '@ant-design/icons-svg/lib/asn/FilterOutlined';
import FontColorsOutlined from '@ant-design/icons-svg/lib/asn/FontColorsOutlined';
import FormOutlined from '@ant-design/icons-svg/lib/asn/FormOutlined';
import HomeOutlined from '@ant-design/icons-svg/lib/asn/HomeOutlined';
import InfoOutlined from '@ant-design/icons-svg/lib/asn/InfoOutlined';
import InsuranceOutlined from '@ant-design/icons-svg/lib/asn/InsuranceOutlined';
import LayoutOutlined from '@ant-design/icons-svg/lib/asn/LayoutOutlined';
import LikeOutlined from '@ant-design/icons-svg/lib/asn/LikeOutlined';
import LinkOutlined from '@ant-design/icons-svg/lib/asn/LinkOutlined';
import LockOutlined from '@ant-design/icons-svg/lib/asn/LockOutlined';
import LogoutOutlined from '@ant-design/icons-svg/lib/asn/LogoutOutlined';
import MessageOutlined from '@ant-design/icons-svg/lib/asn/MessageOutlined';
import MoneyCollectOutlined from '@ant-design/icons-svg/lib/asn/MoneyCollectOutlined';
import NumberOutlined from '@ant-design/icons-svg/lib/asn/NumberOutlined';
import PaperClipOutlined from '@ant-design/icons-svg/lib/asn/PaperClipOutlined';
import PauseOutlined from '@ant-design/icons-svg/lib/asn/PauseOutlined';
import PhoneOutlined from '@ant-design/icons-svg/lib/asn/PhoneOutlined';
import PicCenterOutlined from '@ant-design/icons-svg/lib/asn/PicCenterOutlined';
import PropertySafetyOutlined from '@ant-design/icons-svg/lib/asn/PropertySafetyOutlined';
import QuestionCircleOutlined from '@ant-design/icons-svg/lib/asn/QuestionCircleOutlined';
import RollbackOutlined from '@ant-design/icons-svg/lib/asn/RollbackOutlined';
import SafetyCertificateOutlined from '@ant-design/icons-svg/lib/asn/SafetyCertificateOutlined';
import SendOutlined from '@ant-design/icons-svg/lib/asn/SendOutlined';
import SettingOutlined from '@ant-design/icons-svg/lib/asn/SettingOutlined';
import ShopOutlined from '@ant-design/icons-svg/lib/asn/ShopOutlined';
import ShoppingOutlined from '@ant-design/icons-svg/lib/asn/ShoppingOutlined';
import SoundOutlined from '@ant-design/icons-svg/lib/asn/SoundOutlined';
import SwapOutlined from '@ant-design/icons-svg/lib/asn/SwapOutlined';
import SwitcherOutlined from '@ant-design/icons-svg/lib/asn/SwitcherOutlined';
import TruckOutlined from '@ant-design/icons-svg/lib/asn/TruckOutlined';
import UnlockOutlined from '@ant-design/icons-svg/lib/asn/UnlockOutlined';
import VerifiedOutlined from '@ant-design/icons-svg/lib/asn/VerifiedOutlined';
import { type IconDrawing, packaged } from './draw';
import { drawn } from './drawn';
import { shapes } from './shapes';

/**
 * Keys are matched letter for letter, with no trimming: 'insurance ' ends in a blank, 'money
 * collect' holds one, and `exclaimination` and `infomation` are found only in this spelling.
 * Tidying a key cuts off the screens that ask for it. Names needn't resemble the package's:
 * `refund` is the rollback arrow, `wait-receipt` a truck. The shapes are the same objects that
 * `moreIcons` uses, `shapes.star` being `star-empty` here and `shoucang` there, so changing one in
 * place changes it under its other names too. A new name is tested once it is added to the list in
 * `icons.test.tsx`.
 */
export const moreGlyphs: Record<string, IconDrawing> = {
  api: packaged(ApiOutlined),
  attachment: packaged(PaperClipOutlined),
  audio: packaged(AudioOutlined),
  barcode: packaged(BarcodeOutlined),
  'batch-folding': packaged(SwitcherOutlined),
  bell: packaged(BellOutlined),
  calendar: packaged(CalendarOutlined),
  'caret-left': shapes.triangleLeft,
  'caret-right': shapes.triangleRight,
  clear: packaged(ClearOutlined),
  code: packaged(CodeOutlined),
  compass: packaged(CompassOutlined),
  coupon: drawn.coupon,
  'customer-service': packaged(CustomerServiceOutlined),
  delete: packaged(DeleteOutlined),
  download: packaged(DownloadOutlined),
  edit: packaged(EditOutlined),
  evaluate: packaged(FormOutlined),
  exclaimination: packaged(ExclamationOutlined),
  eye: packaged(EyeOutlined),
  'eye-close': packaged(EyeInvisibleOutlined),
  filter: packaged(FilterOutlined),
  'font-colors': packaged(FontColorsOutlined),
  home: packaged(HomeOutlined),
  indeterminate: drawn.indeterminate,
  infomation: packaged(InfoOutlined),
  'insurance ': packaged(InsuranceOutlined),
  layout: packaged(LayoutOutlined),
  like: packaged(LikeOutlined),
  link: packaged(LinkOutlined),
  location: packaged(EnvironmentOutlined),
  lock: packaged(LockOutlined),
  logout: packaged(LogoutOutlined),
  message: packaged(MessageOutlined),
  'money collect': packaged(MoneyCollectOutlined),
  'no-checked-disabled-square': shapes.square,
  number: packaged(NumberOutlined),
  pause: packaged(PauseOutlined),
  phone: packaged(PhoneOutlined),
  'pic-center': packaged(PicCenterOutlined),
  pinglun: packaged(CommentOutlined),
  'property-safety': packaged(PropertySafetyOutlined),
  'question-circle': packaged(QuestionCircleOutlined),
  refund: packaged(RollbackOutlined),
  report: packaged(AlertOutlined),
  'safety-certificate': packaged(SafetyCertificateOutlined),
  scan: shapes.scan,
  send: packaged(SendOutlined),
  setting: packaged(SettingOutlined),
  shop: packaged(ShopOutlined),
  shopping: packaged(ShoppingOutlined),
  sound: packaged(SoundOutlined),
  'star-empty': shapes.star,
  'star-full': shapes.starFilled,
  'star-half': shapes.starHalf,
  swap: packaged(SwapOutlined),
  unlike: packaged(DislikeOutlined),
  unlock: packaged(UnlockOutlined),
  verified: packaged(VerifiedOutlined),
  'wait-receipt': packaged(TruckOutlined),
};
