const banners: Record<string, [title: string, note: string, action: string]> = {
  menber_user_bg: ['开通小禾会员', '会员价进货 · 每月领券 · 免运费', '立即开通'],
  menber_user_effective: ['小禾会员', '会员价进货中，权益按月到账', '查看权益'],
  menber_user_expire: ['会员已到期', '续费后继续享受会员价与免运费', '立即续费'],
};

/** What the user centre shows of the paid membership. */
export function memberPicture(file: string) {
  const name = /([^/]+)\.png$/.exec(file)?.[1] ?? '';
  if (name === 'menber_user_icon')
    return {
      width: 123,
      height: 36,
      content: `<rect width="123" height="36" rx="18" fill="#3A2A16"/>
        <path d="M16 12l6 6 6-9 6 9 6-6-3 14H19z" fill="#F6CF87"/>
        <text x="46" y="25" font-size="19" font-weight="600" fill="#F6CF87">小禾会员</text>`,
    };
  const banner = Object.hasOwn(banners, name) ? banners[name] : undefined;
  if (!banner) return undefined;
  const [title, note, action] = banner;
  return {
    width: 702,
    height: 132,
    content: `<defs><linearGradient id="gold" x2="1" y2="1">
        <stop stop-color="#3B2B18"/><stop offset="1" stop-color="#5E4526"/></linearGradient></defs>
      <rect width="702" height="132" rx="24" fill="url(#gold)"/>
      <circle cx="640" cy="10" r="120" fill="#F6CF87" opacity=".09"/>
      <path d="M36 48l17 16 17-25 17 25 17-16-8 40H44z" fill="#F6CF87"/>
      <text x="130" y="60" font-size="32" font-weight="700" fill="#F9DDA6">${title}</text>
      <text x="130" y="98" font-size="22" fill="#D9BC8A">${note}</text>
      <rect x="540" y="42" width="134" height="48" rx="24" fill="#F6CF87"/>
      <text x="607" y="75" font-size="24" font-weight="600" text-anchor="middle" fill="#3B2B18">${action}</text>`,
  };
}
