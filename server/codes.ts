/** Names under which a record says what it is, how far it is and what holds for it. */
const CODES = [
  // What a supplier is, is always a number.
  /(type|status|state|stage|(?<!business)mode|kind|switch|flag)$/i,
  /^(is|can|has|support|display)[A-Z]/,
  /^(visible|masterId|comboItem|ispromotion|buyOriginalPrice|itemUserBlack)$/,
  // Of a shop, as its groups are.
  /^channelId$/,
];
const GROUPS = 'userTagRedefineIds';

/** The platform has old and new parts: some write codes as numbers, some as texts. These are the texts. */
export const withCodesAsTexts = (data: unknown): unknown =>
  data === undefined
    ? data
    : JSON.parse(JSON.stringify(data), (name, value) =>
        Number.isInteger(value) && Math.abs(value) < 1000 && CODES.some((names) => names.test(name))
          ? String(value)
          : name === GROUPS && value
            ? value.map(String)
            : value,
      );
