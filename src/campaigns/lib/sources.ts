/** Where buyers come from: the names that are shown, and the codes that are sent. */
export const sources = [
  { name: 'H5', code: 'H5' },
  { name: '微信', code: 'WECHAT' },
  { name: 'IOS', code: 'IOS' },
  { name: '安卓', code: 'ANDROID' },
] as const;

export const allSources = sources.map(({ code }) => code).join(',');

/** The known sources among some joined codes, always in the same order. */
export const sourcesIn = (codes: string) =>
  sources.filter(({ code }) => codes.split(',').includes(code));

export const namesOf = (codes: string) =>
  sourcesIn(codes)
    .map(({ name }) => name)
    .join('/');
