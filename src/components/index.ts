// icons and pictures
export { AutoHeightImage, AutoWidthImage } from './AutoSizeImage';
export { AvatarImage } from './AvatarImage';
export { CachedImage } from './CachedImage';
export { CropImage } from './CropImage';
export { DateWheel, type DateWheelProps } from './DateWheel';
// theme, page frame, dialogs, buttons
export {
  errorModal,
  goDownloadAppDialog,
  onUploadError,
  showConfirmDialog,
  showOkConfirmDialog,
} from './dialogs';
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
export { GradientView, type GradientViewProps } from './GradientView';
export { goHome, resetToHome } from './goHome';
export { Header, type HeaderProps, NavBar } from './Header';
export { Icon } from './Icon';
export { type IconProps, IconSvg } from './IconSvg';
export { getImageCaptcha, ImageCaptcha, type ImageCaptchaHandle } from './ImageCaptcha';
export {
  buildImageUrl,
  getCdnUrl,
  getPixelRatio,
  pxtoNum,
  scale,
  thumbUrl,
  windowWidth,
} from './imageUrl';
export { KitButton, type KitButtonProps } from './KitButton';
export { type CheckEvent, KitCheckbox, type KitCheckboxProps } from './KitCheckbox';
export { KitIcon } from './KitIcon';
export { KitModal, type KitModalButton, type KitModalProps } from './KitModal';
export { LoadingOverlay } from './LoadingOverlay';
export { type ModalOperations, ModalProvider, sellerSettled, useModal } from './ModalProvider';
export { MomentumFlatList, type MomentumFlatListRef } from './MomentumFlatList';
export { type Destroy, type MountHandle, mountComponent, OverlayHost } from './OverlayHost';
export { PickerWheel, type WheelItem } from './PickerWheel';
export { Picture, type PictureName } from './Picture';
export { ProductImage } from './ProductImage';
export { AddressPicker } from './region/AddressPicker';
export { type AddressRecord, getAddressList, type Region } from './region/regions';
export { SafeImage } from './SafeImage';
export { SafePage, type SafePageProps } from './SafePage';
export { SvgIcon } from './SvgIcon';
export { TextInputField, type TextInputHandle } from './TextInputField';
export {
  commonStyle,
  conversion,
  createEStyle,
  createStyle,
  getThemeValue,
  isMp,
  rnThemeCover,
  type SheetStyle,
  scaleSize,
  styleVariables,
  themes,
  themesCover,
} from './theme';
export { toast } from './toast';
export { type TabRecord, UnderlineTabs } from './UnderlineTabs';
