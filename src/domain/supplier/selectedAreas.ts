import type { Region } from '@/domain/area/regions';
import type { Id } from '@/kernel/id';

/** A region by which a supplier's figures and lists are filtered. */
export type SelectedArea = {
  /** "allProvince" the whole country, "allCity" a province, "allArea-…" a city, else a district. */
  id: Id;
  /** The region above it; of a whole country, province or city that region itself. */
  pid: Id;
  /** The province of a city or a district. */
  gid?: Id;
  selectedAreaName: string;
  /** The names of its city and its province. */
  pName?: string;
  gName?: string;
};

/** The choice with which every filter begins. */
export const wholeCountry: SelectedArea = {
  id: 'allProvince',
  pid: '1',
  selectedAreaName: '全国区域',
};

export const wholeProvince = ({ id, name }: Region): SelectedArea => ({
  id: 'allCity',
  pid: id,
  selectedAreaName: name,
});

const below = (city: Region, province: Region) => ({
  pid: city.id,
  gid: province.id,
  pName: city.name,
  gName: province.name,
});
export const wholeCity = (city: Region, province: Region): SelectedArea => ({
  id: `allArea-${city.id}`,
  ...below(city, province),
  selectedAreaName: city.name,
});
export const wholeDistrict = (
  { id, name }: Region,
  city: Region,
  province: Region,
): SelectedArea => ({ id, ...below(city, province), selectedAreaName: name });

/** The ids of province, city and district, as far down as the area goes. */
export function pathOf({ id, pid, gid }: SelectedArea) {
  if (id === 'allProvince') return [];
  if (id === 'allCity') return [pid];
  return String(id).includes('allArea') ? [gid, pid] : [gid, pid, id];
}

/** Whether an area is the other one, or a part of it. */
export function isWithin(area: SelectedArea, other: SelectedArea): boolean {
  const path = pathOf(area);
  return pathOf(other).every((id, place) => String(id) === String(path[place]));
}

export const isChosen = (areas: readonly SelectedArea[], area: SelectedArea) =>
  areas.some((each) => isWithin(each, area) && isWithin(area, each));

/** Chooses an area instead of all that overlap with it. An area that is chosen already is removed. */
export function toggleArea(areas: readonly SelectedArea[], area: SelectedArea): SelectedArea[] {
  const others = areas.filter((each) => !isWithin(each, area) && !isWithin(area, each));
  return isChosen(areas, area) ? others : [...others, area];
}

/** The ids by which the platform filters. */
export const toAreaIdList = (areas: readonly SelectedArea[]): Id[] =>
  areas.map((area) => (pathOf(area).length < 3 ? area.pid : area.id));
