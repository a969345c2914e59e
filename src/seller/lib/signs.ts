/*
 * Pairs each white drawing with the two colours of its ground under one name, so that a sign is
 * picked by a single key. Most drawings are Ant Design icons passed through `packaged`; the last
 * two come from the app's own `drawn` and `shapes`. The keys of the table also make up the type
 * SignName, so a new entry makes its name valid wherever that type is asked for.
 */
import AppstoreFilled from '@ant-design/icons-svg/lib/asn/AppstoreFilled';
import CrownFilled from '@ant-design/icons-svg/lib/asn/CrownFilled';
import CustomerServiceFilled from '@ant-design/icons-svg/lib/asn/CustomerServiceFilled';
import EditFilled from '@ant-design/icons-svg/lib/asn/EditFilled';
import FireFilled from '@ant-design/icons-svg/lib/asn/FireFilled';
import FundFilled from '@ant-design/icons-svg/lib/asn/FundFilled';
import GiftFilled from '@ant-design/icons-svg/lib/asn/GiftFilled';
import IdcardFilled from '@ant-design/icons-svg/lib/asn/IdcardFilled';
import LayoutFilled from '@ant-design/icons-svg/lib/asn/LayoutFilled';
import LikeFilled from '@ant-design/icons-svg/lib/asn/LikeFilled';
import MoneyCollectFilled from '@ant-design/icons-svg/lib/asn/MoneyCollectFilled';
import NotificationFilled from '@ant-design/icons-svg/lib/asn/NotificationFilled';
import QrcodeOutlined from '@ant-design/icons-svg/lib/asn/QrcodeOutlined';
import ReadFilled from '@ant-design/icons-svg/lib/asn/ReadFilled';
import RocketFilled from '@ant-design/icons-svg/lib/asn/RocketFilled';
import SafetyCertificateFilled from '@ant-design/icons-svg/lib/asn/SafetyCertificateFilled';
import ShareAltOutlined from '@ant-design/icons-svg/lib/asn/ShareAltOutlined';
import ShoppingFilled from '@ant-design/icons-svg/lib/asn/ShoppingFilled';
import StarFilled from '@ant-design/icons-svg/lib/asn/StarFilled';
import { packaged } from '@/components/icons/draw';
import { drawn } from '@/components/icons/drawn';
import { shapes } from '@/components/icons/shapes';

/**
 * In each pair the lighter colour comes first, and a new pair should keep that order. `as const`
 * makes it a tuple of exactly two literals instead of a string[], so the type itself holds the
 * length.
 */
const RED = ['#FF7A5C', '#F51E1D'] as const;
const ORANGE = ['#FFB347', '#FF842C'] as const;
const BLUE = ['#6FA3FF', '#3173E8'] as const;
const GREEN = ['#5FD38D', '#20A162'] as const;
const GOLD = ['#FFD666', '#F0A000'] as const;

/** The white icons, with their coloured backgrounds. */
export const signs = {
  entry: { drawing: packaged(AppstoreFilled), ground: RED },
  crown: { drawing: packaged(CrownFilled), ground: GOLD },
  service: { drawing: packaged(CustomerServiceFilled), ground: RED },
  rename: { drawing: packaged(EditFilled), ground: GREEN },
  fresh: { drawing: packaged(FireFilled), ground: ORANGE },
  play: { drawing: packaged(GiftFilled), ground: RED },
  card: { drawing: packaged(IdcardFilled), ground: BLUE },
  page: { drawing: packaged(LayoutFilled), ground: BLUE },
  recommended: { drawing: packaged(LikeFilled), ground: ORANGE },
  advertising: { drawing: packaged(NotificationFilled), ground: RED },
  code: { drawing: packaged(QrcodeOutlined), ground: ORANGE },
  notes: { drawing: packaged(ReadFilled), ground: ORANGE },
  release: { drawing: packaged(RocketFilled), ground: BLUE },
  integrity: { drawing: packaged(SafetyCertificateFilled), ground: GREEN },
  circle: { drawing: packaged(ShareAltOutlined), ground: GREEN },
  goods: { drawing: packaged(ShoppingFilled), ground: RED },
  money: { drawing: packaged(MoneyCollectFilled), ground: GOLD },
  figures: { drawing: packaged(FundFilled), ground: GREEN },
  comments: { drawing: packaged(StarFilled), ground: ORANGE },
  visitors: { drawing: drawn.footprints, ground: BLUE },
  consultant: { drawing: shapes.personFilled, ground: ORANGE },
} as const;
/**
 * The union of the keys above, such as 'entry' or 'consultant'. Renaming or removing a key narrows
 * the type with it, so code typed with SignName that still uses the old name stops compiling.
 */
export type SignName = keyof typeof signs;
