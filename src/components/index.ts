// icons and pictures

export { ActionButton, type ActionButtonProps } from './ActionButton';
export { AutoHeightImage, AutoWidthImage } from './AutoSizeImage';
export { AvatarImage } from './AvatarImage';
export { Badge, type BadgeProps } from './Badge';
export { CachedImage } from './CachedImage';
export { ConfirmDialog, type ConfirmDialogProps } from './ConfirmDialog';
export { ControlCarousel } from './ControlCarousel';
export {
  CountDown,
  type CountDownProps,
  getFormateTime,
  getRestTime,
  type TimeParts,
} from './CountDown';
export { CropImage } from './CropImage';
export { DateWheel, type DateWheelProps } from './DateWheel';
export { Drawer, type DrawerProps } from './Drawer';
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
export { Flex, type FlexProps } from './Flex';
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
  PackInputForm,
  showFieldError,
} from './form/PackInputForm';
export { formatMoney, type MoneyOptions } from './formatMoney';
export { GradientButton, type GradientButtonProps } from './GradientButton';
export { GradientView, type GradientViewProps } from './GradientView';
export { goHome, resetToHome } from './goHome';
export { Header, type HeaderProps, NavBar } from './Header';
export { Icon } from './Icon';
export { type IconProps, IconSvg } from './IconSvg';
export { getImageCaptcha, ImageCaptcha, type ImageCaptchaHandle } from './ImageCaptcha';
export { InputItem, type InputItemHandle, type InputItemProps } from './InputItem';
export {
  buildImageUrl,
  getCdnUrl,
  getImageUri,
  getPixelRatio,
  pxtoNum,
  scale,
  thumbUrl,
  windowWidth,
} from './imageUrl';
export { KitButton, type KitButtonProps } from './KitButton';
export { type CheckEvent, KitCheckbox, type KitCheckboxProps } from './KitCheckbox';
export { KitIcon, kitRowStyle } from './KitIcon';
export { KitModal, type KitModalButton, type KitModalProps } from './KitModal';
export { KitRadio, type KitRadioProps } from './KitRadio';
export { LoadingOverlay } from './LoadingOverlay';
export { type FooterTexts, ListFooter } from './list/ListFooter';
export { LoadFailure, PagedList } from './list/PagedList';
export type { Page, PageRequest } from './list/pager';
export { type Paging, usePagedList } from './list/usePagedList';
export { usePaginationData } from './list/usePaginationData';
export { MasonryList, type MasonryListHandle } from './MasonryList';
export { ModalHeader, type ModalHeaderProps } from './ModalHeader';
export { type ModalOperations, ModalProvider, sellerSettled, useModal } from './ModalProvider';
export { MomentumFlatList, type MomentumFlatListRef } from './MomentumFlatList';
export { type Destroy, type MountHandle, mountComponent, OverlayHost } from './OverlayHost';
export { PickerWheel, type WheelItem } from './PickerWheel';
export { Picture, type PictureName } from './Picture';
export { PopupModal, type PopupModalProps } from './PopupModal';
export { ProductImage } from './ProductImage';
export { RNPagPlayer } from './players/PagPlayer';
export { SvgaPlayer, SvgaPlayer as RNSvgaPlayer } from './players/SvgaPlayer';
export { AddressPicker } from './region/AddressPicker';
export { type AddressRecord, getAddressList, type Region } from './region/regions';
export { SafeImage } from './SafeImage';
export { SafePage, type SafePageProps } from './SafePage';
export { SearchBar, type SearchBarProps } from './SearchBar';
export { ServicePhoneDialog } from './ServicePhoneDialog';
export { Shadow, type ShadowProps } from './Shadow';
export { Step, type StepProps, Steps } from './Steps';
export { SvgIcon } from './SvgIcon';
export { BarcodeType, CodeScannerView, scan } from './scanner/CodeScannerView';
export {
  LoaderCartDetail,
  LoaderGoodsSourceLeft,
  LoaderGoodsSourceRight,
  LoaderItemDetail,
  LoaderMyCollection,
  LoaderSearchResult,
} from './skeleton/loaders';
export {
  StatedModal,
  type StatedModalHandle,
  type StatedModalOptions,
  showStatedModal,
  stateWrapper,
} from './statedModal';
export { Tag, type TagProps } from './Tag';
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
export { ImageUploadField } from './upload/ImageUploadField';
export { ImageUploadGrid } from './upload/ImageUploadGrid';
export { ImageViewerModal } from './upload/ImageViewerModal';
export { formatResult, upload } from './upload/miniProgramUpload';
export { ImagePickerTrigger, MediaPickerButton } from './upload/PickerButton';
export {
  checkFileSize,
  checkFileTypes,
  type PickedFile,
  type UploadPicture,
} from './upload/pickedFile';
export { identifyPhoto, uploadFiles, uploadImage } from './upload/uploadImage';
export { useCompLayout } from './useCompLayout';
export { useInterval } from './useInterval';
