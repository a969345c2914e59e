/** The names of fields that hold codes. */
const CODES = [
  // Except `businessMode` of suppliers, which is always a number.
  /(type|status|state|stage|(?<!business)mode|kind|switch|flag)$/i,
  /^(is|can|has|support|display)[A-Z]/,
  /^(visible|masterId|comboItem|ispromotion|buyOriginalPrice|itemUserBlack)$/,
  // The channel of a shop, which is written like its groups.
  /^channelId$/,
];
const GROUPS = 'userTagRedefineIds';

/** Turns codes into texts, as older parts of the platform write them. */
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
