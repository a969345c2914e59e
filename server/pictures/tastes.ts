/*
 * Finds the colour and the drawing that suit some goods by trying their name against one table of
 * patterns, from the top down.
 */
import type { Motif } from './motifs';

/** The colour and drawing for a taste, a scent or a colour, found by the words in the name of the goods. */
const tastes: [words: RegExp, colour: string, motif?: Motif][] = [
  [/桃/, '#F2A0B5', 'peach'],
  [/青柠/, '#7CC46B', 'lime'],
  [/柠檬/, '#E8C02E', 'lemon'],
  [/西柚/, '#F0816B', 'grapefruit'],
  [/橙/, '#F28C1E', 'orange'],
  [/青提/, '#9DBB4A', 'plum'],
  [/葡萄/, '#8A5BB5', 'grape'],
  [/草莓/, '#EF6F88', 'strawberry'],
  [/蓝莓/, '#5B6FC0', 'blueberry'],
  [/菠萝/, '#EDB52B', 'pineapple'],
  [/芒果/, '#F5A623', 'mango'],
  [/荔枝/, '#E78FB0', 'blossom'],
  [/巧克力/, '#6B4128', 'chocolate'],
  [/香草/, '#E0BC62', 'vanilla'],
  [/牛奶/, '#6FA3DD', 'milk'],
  [/番茄/, '#E5532D', 'tomato'],
  [/牛油|麻辣/, '#8E1F1B', 'flame'],
  [/菌/, '#A9783F', 'mushroom'],
  [/烤肉/, '#B5482E', 'meat'],
  [/茉莉/, '#7FB56B', 'jasmine'],
  [/薰衣草/, '#8E6CC0', 'lavender'],
  [/樱/, '#EFA3B8', 'blossom'],
  [/原味/, '#E9B41F'],
  [/天蓝/, '#6FB1E5'],
  [/米白/, '#DCCDAE'],
  [/藏青|墨蓝/, '#2C4470'],
  [/酒红/, '#8E2A3A'],
  [/墨绿/, '#2F5B46'],
];

export function tasteOf(text: string): { colour: string; motif?: Motif } | undefined {
  // The first match wins, so 草莓牛奶 is strawberry and not milk; moving a row can change the result.
  const found = tastes.find(([words]) => words.test(text));
  // Without a match this is undefined. A plain colour such as 天蓝 gives an object whose motif is
  // undefined.
  return found && { colour: found[1], motif: found[2] };
}
