import { checkUrl, type ItemStaticData } from '@/domain/goods/shapeItem';

/** Other kinds can't be played. */
const FILM = /\w\.(flv|rvmb|mp4|avi|wmv)$/i;

const isFilm = (url: string) => FILM.test(url.replace(/[?#].*$/, ''));

/** What stands on top of the page: the pictures, and the film if there is one to play. */
export function mediaOf({ itemInfo, images }: Pick<ItemStaticData, 'itemInfo' | 'images'>) {
  const { mainImage, videoUrl } = itemInfo;
  const pictures = [mainImage, ...images.map(({ url }) => url)].flatMap((url) =>
    url ? checkUrl(url) : [],
  );
  return { pictures, video: videoUrl && isFilm(videoUrl) ? checkUrl(videoUrl) : undefined };
}
