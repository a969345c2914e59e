/**
 * One long picture as HTML, as wide as its page. The address may come from a link, and must not become
 * anything but a picture. With `time` the picture is loaded anew.
 */
export function loadWebImg(address: string, time?: number): string {
  if (!/^https?:\/\//i.test(address)) return '';
  const [path = '', ...anchor] = address.split(/(?=#)/);
  const fresh = time ? `${path}${path.includes('?') ? '&' : '?'}temp=${time}` : path;
  return `<img alt="" src="${inMarkup(fresh + anchor.join(''))}" style="display:block;width:100%;height:auto">`;
}

const inMarkup = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
