import { checkUrl, type ItemStaticData } from '@/domain/goods/shapeItem';

/** The kinds of films that can be played. */
const FILM = /\w\.(flv|rvmb|mp4|avi|wmv)$/i;

const isFilm = (url: string) => FILM.test(url.replace(/[?#].*$/, ''));

/** The pictures at the top of the page, and the film if it can be played. */
export function mediaOf({ itemInfo, images }: Pick<ItemStaticData, 'itemInfo' | 'images'>) {
  const { mainImage, videoUrl } = itemInfo;
  const pictures = [mainImage, ...images.map(({ url }) => url)].flatMap((url) =>
    url ? checkUrl(url) : [],
  );
  return { pictures, video: videoUrl && isFilm(videoUrl) ? checkUrl(videoUrl) : undefined };
}
