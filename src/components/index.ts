// icons and pictures
export { AutoHeightImage, AutoWidthImage } from './AutoSizeImage';
export { AvatarImage } from './AvatarImage';
export { CachedImage } from './CachedImage';
export { CropImage } from './CropImage';
// lists, tabs, empty states, inputs, forms and wheels
export { Empty, type EmptyProps, NoDataView } from './Empty';
export { AppForm, useForm } from './form/AppForm';
export type { FieldControl } from './form/Field';
export {
  type FieldRule,
  type FormInstance,
  type FormValues,
  firstFieldError,
} from './form/formStore';
export { InputField } from './form/InputField';
export {
  type FormFieldDescriptor,
  formContainerStyle,
  formInputStyle,
  InputRow,
  PackInputForm,
  showFieldError,
} from './form/PackInputForm';
export { GradientButton, type GradientButtonProps } from './GradientButton';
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
export { MomentumFlatList, type MomentumFlatListRef } from './MomentumFlatList';
export { PickerWheel, type WheelItem } from './PickerWheel';
export { Picture, type PictureName } from './Picture';
export { ProductImage } from './ProductImage';
export { SafeImage } from './SafeImage';
export { SvgIcon } from './SvgIcon';
export { TextInputField, type TextInputHandle } from './TextInputField';
export { type TabRecord, UnderlineTabs } from './UnderlineTabs';
