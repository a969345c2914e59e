/**
 * The platform writes the codes, flags and states of its records as numbers in one answer and as
 * texts in the next. Here each has one form, by its name; what is missing stays missing.
 */
const named = (...lines: string[]) => new Set(lines.flatMap((line) => line.split(' ')));

const AS_NUMBERS = named(
  // What a record is
  'activityType bindType businessType cardType comPriceType exchangePurchaseType invoiceKind',
  'invoiceReceiverType invoiceType itemBusinessType itemType limitType marketingActivityType',
  'masterId orderType paymentMethod priceType sdPriceType sourceType statisticType type userType',
  // How far it is
  'areaItemStatus authPartnerStatus collectStatus flowingStatus memberShipStatus newAuthStatus',
  'orderStatus originalStatus stage status taskStatus teamworkStatus usedStatus',
  // What holds for it
  'buyMode buyOriginalPrice canPayLast comboItem cooperationMode displaySkuRemark displayVendorName',
  'integralSwitch isEffective isFactoryvalet isForcePayment isFreeOrder isGift isInGroup isMemberPrice',
  'isNeedInvoice isNotQuota isPromotion ispromotion itemUserBlack logisticsMode orderMode',
  'reverseFlag supportOverlay supportReturn visible',
  // Who has ordered for a shop: 0 is nobody
  'valetId',
);
const AS_TEXTS = named(
  'accountType accounttype authenticationStatus chargeuptype checkFlag imageType isOnePieceShipping operation',
  'shopType sts supplyChainRole',
);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * Gives all codes of an answer their form, where they stand. What a record doesn't know is missing then,
 * never null, against which no default value helps. The places of a list stay as they are.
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
