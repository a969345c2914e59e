import { Linking, Platform } from 'react-native';
import { ask } from './ask';
import { appInfoModule } from './deviceInfo';
import { loadFiles } from './files';
import { requestPermissions } from './permissions';
import { nativeModule, onPhone, standInsAllowed } from './phone';
import { answerOf } from './standIns';

export type PickerOptions = {
  title: string;
  cancelButtonTitle: string;
  /** Empty where no picture may be taken, only chosen. */
  takePhotoButtonTitle: string;
  /** Empty where a picture is to be taken: the camera opens at once. */
  chooseFromLibraryButtonTitle: string;
  multiple?: boolean;
  /** Most pictures that may be chosen; without it any number. */
  selectionLimit?: number;
  /** 0 to 1. */
  quality?: number;
  mediaType?: string;
  allowsEditing?: boolean;
  storageOptions?: { skipBackup?: boolean };
  /** The dialog after a refused permission: `reTryTitle` opens the settings. */
  permissionDenied: { title: string; text: string; reTryTitle: string; okTitle: string };
};

/** One picture, or why there is none. */
export type PickerResponse = {
  didCancel?: boolean;
  customButton?: string;
  error?: string;
  uri?: string;
  fileName?: string;
  fileSize?: number;
  compressPath?: string;
  type?: string;
  width?: number;
  height?: number;
  data?: string;
  base64?: string;
};

type PickerModule = {
  showImagePicker(
    options: PickerOptions,
    callback: (response: PickerResponse | PickerResponse[]) => void,
  ): void;
};

/** Offers the camera and the album, and calls back once: with a list where several may come. */
export const imagePicker: PickerModule = {
  showImagePicker(options, callback) {
    const picker = nativeModule<PickerModule>('ImagePickerManagerLumo');
    if (picker) picker.showImagePicker(options, callback);
    else
      pick(options).then(callback, (error) => callback({ error: String(error?.message ?? error) }));
  },
};

const CANCELLED: PickerResponse = { didCancel: true };

async function pick(options: PickerOptions): Promise<PickerResponse | PickerResponse[]> {
  const plan = standInsAllowed ? answerOf('picture') : 'ask';
  if (plan === 'cancel') return CANCELLED;
  if (plan === 'fail') throw new Error('The picture could not be read');
  if (plan !== 'ask' && plan !== 'camera') return planned(plan.split(' '), options);

  const source = plan === 'camera' ? 'camera' : await chooseSource(options);
  if (!source) return CANCELLED;
  if (!(await isAllowed(source))) {
    await offerSettings(options.permissionDenied);
    return CANCELLED;
  }
  if (source === 'camera' && standInsAllowed) {
    const { takeStandInPicture } = await import('./standInPicture');
    return planned([await takeStandInPicture()], options);
  }
  return open(source, options);
}

async function chooseSource(options: PickerOptions): Promise<'camera' | 'album' | undefined> {
  const camera = options.takePhotoButtonTitle;
  const album = options.chooseFromLibraryButtonTitle;
  if (!album) return 'camera';
  // A browser asks by itself where the picture shall come from.
  if (!onPhone && !standInsAllowed) return 'album';
  const choice = await ask({
    title: options.title,
    choices: [camera, album].filter(Boolean),
    cancel: options.cancelButtonTitle,
  });
  if (choice < 0) return undefined;
  return camera && choice === 0 ? 'camera' : 'album';
}

async function isAllowed(source: 'camera' | 'album'): Promise<boolean> {
  // The phone's own album needs no permission, and a browser asks by itself.
  if (onPhone ? source === 'album' : !standInsAllowed) return true;
  if (Platform.OS === 'ios') {
    const picker = await import('expo-image-picker');
    return (await picker.requestCameraPermissionsAsync()).granted;
  }
  const name =
    source === 'camera' ? 'android.permission.CAMERA' : 'android.permission.READ_EXTERNAL_STORAGE';
  return (await requestPermissions([name]))[name] === 'granted';
}

async function offerSettings(texts: PickerOptions['permissionDenied']) {
  const choice = await ask({
    title: texts.title,
    message: texts.text,
    choices: [texts.reTryTitle],
    cancel: texts.okTitle,
  });
  if (choice !== 0) return;
  if (onPhone) await Linking.openSettings();
  else appInfoModule?.openSettings();
}

async function open(source: 'camera' | 'album', options: PickerOptions) {
  const picker = await import('expo-image-picker');
  const start = source === 'camera' ? picker.launchCameraAsync : picker.launchImageLibraryAsync;
  const { assets } = await start({
    mediaTypes: options.mediaType === 'video' ? ['videos'] : ['images'],
    allowsMultipleSelection: options.multiple,
    selectionLimit: options.selectionLimit,
    quality: Math.min(options.quality ?? BEST, BEST),
  });
  const describe = await describer();
  const pictures = (assets ?? []).map((asset) => ({
    uri: asset.uri,
    width: asset.width,
    height: asset.height,
    ...describe(asset),
  }));
  return answer(pictures, options);
}

/**
 * Below 1 a phone's picker makes a JPEG of a photo. At 1 it hands the photo over as it was taken: too large
 * to be sent, or a HEIC, which browsers can't show.
 */
const BEST = 0.8;

type Asset = { uri: string; fileName?: string | null; fileSize?: number; mimeType?: string };

/** A phone's picker hands over a copy, and yet tells size, name and kind of the original. */
async function describer() {
  if (!onPhone)
    return ({ fileName, fileSize, mimeType }: Asset) => ({
      fileName: fileName ?? undefined,
      fileSize,
      type: mimeType,
    });
  const { File } = await loadFiles();
  return ({ uri, fileSize, mimeType }: Asset) => {
    const copy = new File(uri);
    return { fileName: copy.name, fileSize: copy.size ?? fileSize, type: copy.type || mimeType };
  };
}

const answer = (pictures: PickerResponse[], { multiple }: PickerOptions) =>
  pictures.length === 0 ? CANCELLED : multiple ? pictures : (pictures[0] ?? CANCELLED);

const planned = (addresses: string[], options: PickerOptions) =>
  answer(
    addresses.map((uri, index) => ({
      uri,
      fileName: `picture-${index + 1}.png`,
      fileSize: 40_000,
      type: 'image/png',
      width: 900,
      height: 1200,
    })),
    options,
  );
