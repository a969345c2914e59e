/**
 * Puts together SVG backgrounds from small helpers for gradients, rings and stars, and finds one
 * by its address. Gradients run from top to bottom unless `more` replaces the direction, as the
 * band of `megabit_terminal` does to run from left to right. The table is filled when the module
 * loads, so the helpers have to stand above it. The lookup needs the whole path from
 * `appVendor/brandEngine/` on, but takes any extension made of word characters.
 */
const gradient = (id: string, from: string, to: string, more = 'x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${more}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/**
 * The circles share one middle and have no fill, so the order of the radii doesn't matter. Around
 * x 375 in a picture 750 wide, those with a radius above 375 show as arcs.
 */
const rings = (x: number, y: number, ...radii: number[]) =>
  radii
    .map(
      (radius) =>
        `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="#7FB2FF" stroke-opacity=".18" stroke-width="2"/>`,
    )
    .join('');

/**
 * Positions follow from the index, not from chance, so the sky is the same after each start.
 */
const stars = (width: number, height: number, count: number) =>
  Array.from({ length: count }, (_, at) => {
    // The remainder keeps a star inside the picture: at index 4 in 750 by 1624, x is 788 % 750 =
    // 38 and y is 1324.
    const [x, y] = [(at * 197) % width, (at * 331) % height];
    // Radii go through 1.5, 2.5 and 3.5, opacities from 0.15 to 0.51.
    return `<circle cx="${x}" cy="${y}" r="${1.5 + (at % 3)}" fill="#fff" opacity="${0.15 + (at % 4) * 0.12}"/>`;
  }).join('');

type Drawing = { width: number; height: number; content: string };

/** The backgrounds of a supplier's first page. */
const drawings: Record<string, Drawing> = {
  bg: {
    width: 750,
    height: 1624,
    content: `<defs>${gradient('night', '#12307E', '#0A1A4A')}</defs><rect width="750" height="1624" fill="url(#night)"/>${rings(375, 700, 180, 290, 420, 580, 760)}${stars(750, 1624, 60)}`,
  },
  upper: {
    width: 750,
    height: 218,
    content: `<defs>${gradient('glow', '#3E7BFF', '#12307E')}</defs><path d="M0 0H750V120C600 200 150 200 0 120Z" fill="url(#glow)"/><path d="M0 120C150 200 600 200 750 120" fill="none" stroke="#9CC4FF" stroke-width="3" opacity=".7"/>`,
  },
  megabit_terminal: {
    width: 690,
    height: 144,
    content: `<defs>${gradient('band', '#2E6BE6', '#17388F', 'x2="1" y2="0"')}</defs><rect width="690" height="144" rx="20" fill="url(#band)"/><g transform="translate(-28 0)" fill="none" stroke="#9CC4FF" stroke-width="5" opacity=".6"><path d="M560 100V56l34-20 34 20v44Z"/><path d="M520 100V74l20-12M668 100V74l-20-12M500 100h184M584 100V76h20v24"/></g>`,
  },
  bottom_data_bg_new_app: {
    width: 750,
    height: 350,
    content: `<defs>${gradient('sheet', '#2E5FD0', '#16327F')}</defs><path d="M0 60C0 30 24 20 48 20H290C320 20 320 0 375 0S430 20 460 20H702C726 20 750 30 750 60V350H0Z" fill="url(#sheet)"/><circle cx="375" cy="186" r="118" fill="#0F2566" opacity=".55"/><circle cx="375" cy="186" r="118" fill="none" stroke="#7FB2FF" stroke-width="4" opacity=".8"/>`,
  },
};

/** The picture for an address such as "appVendor/brandEngine/bg.jpg". */
export const brandEnginePicture = (path: string): Drawing | undefined =>
  drawings[/^appVendor\/brandEngine\/(\w+)\.\w+$/.exec(path)?.[1] ?? ''];
