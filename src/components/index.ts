// icons and pictures

export { AutoHeightImage, AutoWidthImage } from './AutoSizeImage';
export { AvatarImage } from './AvatarImage';
export { CachedImage } from './CachedImage';
export { CropImage } from './CropImage';
export { Icon } from './Icon';
export { type IconProps, IconSvg } from './IconSvg';
export {
  buildImageUrl,
  getCdnUrl,
  getPixelRatio,
  pxtoNum,
  scale,
  thumbUrl,
  windowWidth,
} from './imageUrl';
export { KitIcon } from './KitIcon';
export { Picture, type PictureName } from './Picture';
export { ProductImage } from './ProductImage';
export { SafeImage } from './SafeImage';
export { SvgIcon } from './SvgIcon';
