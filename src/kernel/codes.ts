/**
 * The platform writes the codes, flags and states of its records as numbers in one answer and as
 * texts in the next. Here each has one form, by its name; what is missing stays missing.
 */
const named = (...lines: string[]) => new Set(lines.flatMap((line) => line.split(' ')));

const AS_NUMBERS = named(
  // Kinds
  'activityType bindType businessType cardType comPriceType exchangePurchaseType invoiceKind',
  'invoiceReceiverType invoiceType itemBusinessType itemType limitType marketingActivityType',
  'masterId orderType paymentMethod priceType sdPriceType sourceType statisticType type userType',
  // States
  'areaItemStatus authPartnerStatus collectStatus flowingStatus memberShipStatus newAuthStatus',
  'orderStatus originalStatus stage status taskStatus teamworkStatus usedStatus',
  // Flags and modes
  'buyMode buyOriginalPrice canPayLast comboItem cooperationMode displaySkuRemark displayVendorName',
  'integralSwitch isEffective isFactoryvalet isForcePayment isFreeOrder isGift isInGroup isMemberPrice',
  'isNeedInvoice isNotQuota isPromotion ispromotion itemUserBlack logisticsMode orderMode',
  'reverseFlag supportOverlay supportReturn visible',
  // The salesman who ordered for a shop; 0 where none did
  'valetId',
);
const AS_TEXTS = named(
  'accountType accounttype authenticationStatus chargeuptype checkFlag imageType isOnePieceShipping operation',
  'shopType sts supplyChainRole',
);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * Converts all codes of an answer in place. Fields that are null are removed, as default values don't
 * replace null; nulls in a list stay, so that its items keep their places.
 */
export function readCodes<Answer>(answer: Answer, keepsNulls = false): Answer {
  if (!isRecord(answer)) return answer;
  const isUnknown = (value: unknown) => value === null && !keepsNulls && !Array.isArray(answer);
  for (const [name, value] of Object.entries(answer)) {
    if (isRecord(value)) readCodes(value, keepsNulls);
    else if (isUnknown(value)) delete (answer as Record<string, unknown>)[name];
    else if (typeof value === 'string' && AS_NUMBERS.has(name) && /^-?\d{1,9}$/.test(value))
      (answer as Record<string, unknown>)[name] = Number(value);
    else if (typeof value === 'number' && AS_TEXTS.has(name))
      (answer as Record<string, unknown>)[name] = String(value);
  }
  return answer;
}
