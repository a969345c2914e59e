/*
 * Builds the coloured icons for the entries of the user centre, in a table keyed by entry name.
 * Each drawing comes from its own module of the Ant Design set, so the rest of the set needn't be
 * bundled. `twoTone` combines it with one of five colour pairs when this module first loads, and
 * later lookups share the finished drawings.
 */
import CalendarTwoTone from '@ant-design/icons-svg/lib/asn/CalendarTwoTone';
import CarryOutTwoTone from '@ant-design/icons-svg/lib/asn/CarryOutTwoTone';
import CarTwoTone from '@ant-design/icons-svg/lib/asn/CarTwoTone';
import ContactsTwoTone from '@ant-design/icons-svg/lib/asn/ContactsTwoTone';
import ContainerTwoTone from '@ant-design/icons-svg/lib/asn/ContainerTwoTone';
import CrownTwoTone from '@ant-design/icons-svg/lib/asn/CrownTwoTone';
import CustomerServiceTwoTone from '@ant-design/icons-svg/lib/asn/CustomerServiceTwoTone';
import DatabaseTwoTone from '@ant-design/icons-svg/lib/asn/DatabaseTwoTone';
import EditTwoTone from '@ant-design/icons-svg/lib/asn/EditTwoTone';
import EnvironmentTwoTone from '@ant-design/icons-svg/lib/asn/EnvironmentTwoTone';
import ExperimentTwoTone from '@ant-design/icons-svg/lib/asn/ExperimentTwoTone';
import FlagTwoTone from '@ant-design/icons-svg/lib/asn/FlagTwoTone';
import FundTwoTone from '@ant-design/icons-svg/lib/asn/FundTwoTone';
import GiftTwoTone from '@ant-design/icons-svg/lib/asn/GiftTwoTone';
import GoldTwoTone from '@ant-design/icons-svg/lib/asn/GoldTwoTone';
import IdcardTwoTone from '@ant-design/icons-svg/lib/asn/IdcardTwoTone';
import InteractionTwoTone from '@ant-design/icons-svg/lib/asn/InteractionTwoTone';
import MessageTwoTone from '@ant-design/icons-svg/lib/asn/MessageTwoTone';
import NotificationTwoTone from '@ant-design/icons-svg/lib/asn/NotificationTwoTone';
import PieChartTwoTone from '@ant-design/icons-svg/lib/asn/PieChartTwoTone';
import ProfileTwoTone from '@ant-design/icons-svg/lib/asn/ProfileTwoTone';
import ReconciliationTwoTone from '@ant-design/icons-svg/lib/asn/ReconciliationTwoTone';
import RedEnvelopeTwoTone from '@ant-design/icons-svg/lib/asn/RedEnvelopeTwoTone';
import RocketTwoTone from '@ant-design/icons-svg/lib/asn/RocketTwoTone';
import SafetyCertificateTwoTone from '@ant-design/icons-svg/lib/asn/SafetyCertificateTwoTone';
import ScheduleTwoTone from '@ant-design/icons-svg/lib/asn/ScheduleTwoTone';
import ShoppingTwoTone from '@ant-design/icons-svg/lib/asn/ShoppingTwoTone';
import ShopTwoTone from '@ant-design/icons-svg/lib/asn/ShopTwoTone';
import TrophyTwoTone from '@ant-design/icons-svg/lib/asn/TrophyTwoTone';
import WalletTwoTone from '@ant-design/icons-svg/lib/asn/WalletTwoTone';
import { type IconDrawing, twoTone } from '@/components/icons/draw';

/**
 * Each pair is spread into the last two arguments of `twoTone`, so the order counts: the strong
 * colour first, the pale one second. `twoTone(ShopTwoTone, ...RED)` is the same as
 * `twoTone(ShopTwoTone, '#F51E1D', '#FFE1DE')`. `as const` makes the pair a tuple of known length,
 * without which TypeScript wouldn't spread it into fixed parameters. The five entries from
 * `paying` to `afterSales` all use this pair and differ in their drawing alone.
 */
const RED = ['#F51E1D', '#FFE1DE'] as const;
/**
 * Colour can tell apart entries that share a drawing: `invite` is the shop in red, `set_up_shop`
 * the same shop in orange.
 */
const ORANGE = ['#FF7D00', '#FFEBD1'] as const;
const GOLD = ['#D99A14', '#FFF1C9'] as const;
const GREEN = ['#17A35B', '#D6F5E3'] as const;
const BLUE = ['#3173E8', '#DCE9FF'] as const;

/** The icons of the entries in the user centre. */
export const entryIcons = {
  invite: twoTone(ShopTwoTone, ...RED),
  invite_member: twoTone(CrownTwoTone, ...GOLD),
  my_salesman: twoTone(ContactsTwoTone, ...BLUE),
  my_certification: twoTone(SafetyCertificateTwoTone, ...GREEN),
  my_redemption: twoTone(GoldTwoTone, ...GOLD),
  invitied_goods: twoTone(RedEnvelopeTwoTone, ...RED),
  joinCommunity: twoTone(MessageTwoTone, ...GREEN),
  complain: twoTone(CustomerServiceTwoTone, ...BLUE),
  task_icon: twoTone(CarryOutTwoTone, ...ORANGE),
  claim_a_prize: twoTone(TrophyTwoTone, ...GOLD),
  give_gifts_icon: twoTone(GiftTwoTone, ...RED),
  transboundary_flux_icon: twoTone(RocketTwoTone, ...BLUE),
  set_up_shop: twoTone(ShopTwoTone, ...ORANGE),
  bespoke_wine: twoTone(ExperimentTwoTone, ...RED),
  my_dynamic: twoTone(NotificationTwoTone, ...ORANGE),
  my_trace: twoTone(EnvironmentTwoTone, ...BLUE),
  my_team: twoTone(IdcardTwoTone, ...GREEN),
  my_customer: twoTone(SafetyCertificateTwoTone, ...GREEN),
  my_list: twoTone(ProfileTwoTone, ...BLUE),
  my_place_an_order: twoTone(ShoppingTwoTone, ...RED),
  historical_orders: twoTone(ReconciliationTwoTone, ...ORANGE),
  my_task: twoTone(FlagTwoTone, ...RED),
  my_lunar_mission: twoTone(CalendarTwoTone, ...ORANGE),
  my_task_list: twoTone(ScheduleTwoTone, ...BLUE),
  my_sales_data: twoTone(FundTwoTone, ...RED),
  my_customer_data: twoTone(PieChartTwoTone, ...BLUE),
  my_goods_data: twoTone(DatabaseTwoTone, ...GREEN),
  paying: twoTone(WalletTwoTone, ...RED),
  sending: twoTone(ContainerTwoTone, ...RED),
  receiving: twoTone(CarTwoTone, ...RED),
  evaluation: twoTone(EditTwoTone, ...RED),
  afterSales: twoTone(InteractionTwoTone, ...RED),
} satisfies Record<string, IconDrawing>;

/**
 * `satisfies` checks each value against `IconDrawing` but doesn't widen the keys to `string`, so
 * this is the union of the literal entry names. A new row in the table extends it without further
 * work, and a renamed or removed key becomes a type error wherever the old name is used. The check
 * ends at compile time: a name that arrives at run time has to be looked up with care.
 */
export type EntryIcon = keyof typeof entryIcons;
