import {
  bannerBrand1,
  bannerBrand2,
  bannerBrand3,
  bannerBrand4,
} from '@/domain/introductions/guestPictures';
import { type Introduction, introductions } from '@/domain/introductions/introductions';

/** The pictures of the carousel on the guests' home, with the pages that they open. */
export const slides: { picture: string; introduction: Introduction }[] = [
  { picture: bannerBrand1, introduction: introductions.operatorPlatform },
  { picture: bannerBrand2, introduction: introductions.product },
  { picture: bannerBrand3, introduction: introductions.brandCooperation },
  { picture: bannerBrand4, introduction: introductions.franchise },
];
