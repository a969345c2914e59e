import { randomUUID } from 'node:crypto';
import { answersOf } from '../answers';
import { device } from '../device';
import { CACHE, read } from '../files';
import { askOutside } from '../modules/activity';
import { isGranted, requestPermission } from '../modules/permissions';
import { album, copyPhoto, isKept, sizeOf, takePhoto } from '../pictures';
import { build, disk, start } from '../start';
import { FileSystem } from './files';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './objects';

const CAMERA = 'android.permission.CAMERA';

/** Permissions.kt of expo-modules-core: toBundle. */
const statusOf = (name: string) => ({
  status: isGranted(name) ? 'granted' : 'denied',
  granted: isGranted(name),
  canAskAgain: disk.permissions.get(name) !== 'never_ask_again',
  expires: 'never',
});
const asking = (name: string) => async () => {
  await requestPermission(name);
  return statusOf(name);
};

type Picking = { allowsMultipleSelection?: boolean; selectionLimit?: number; quality?: number };

/** Chooses photos: one, or as many as the limit allows. ImageLibraryContract.kt. */
async function choosePhotos({
  allowsMultipleSelection = false,
  selectionLimit = 0,
  quality = 1,
}: Picking) {
  const most = allowsMultipleSelection ? selectionLimit || album.length : 1;
  const chosen = await askOutside(() => album.slice(0, most));
  return { canceled: false, assets: chosen.map((photo) => copyPhoto(photo, quality)) };
}

/** Takes a photo. The original is deleted once it was copied. ImagePickerModule.kt: launchCameraAsync. */
async function openCamera({ quality = 1 }: Picking) {
  if (!isGranted(CAMERA)) throw new Error('Missing camera or camera roll permission');
  const { uri, fileName } = takePhoto();
  if (start.hasLittleMemory) return new Promise(() => {});
  const copy = await askOutside(() => copyPhoto({ fileName, mimeType: 'image/jpeg' }, quality));
  disk.files.delete(uri);
  return { canceled: false, assets: [copy] };
}

/** The text that the app has copied last. */
let clipboard = '';
export const copied = () => clipboard;

/**
 * The native modules of Expo's packages. The Kotlin file of each module contains its name. ExpoFetchModule is
 * left out: if the bundle asks for it, React Native's own fetch has been replaced, and photos can't be sent.
 */
const modules: Record<string, object> = {
  ExponentConstants: {
    manifest: build.config,
    executionEnvironment: 'bare',
    statusBarHeight: device.insets.top,
  },
  FileSystem,
  ExpoImage: {
    Image: SharedRef,
    prefetch: (uris: string[]) =>
      Promise.all(uris.map(sizeOf)).then(
        () => true,
        () => false,
      ),
    getCachePathAsync: async (uri: string) => (isKept(uri) ? `${CACHE}${uri}` : null),
    clearMemoryCache: async () => true,
    clearDiskCache: async () => true,
  },
  ExponentImagePicker: {
    launchCameraAsync: openCamera,
    launchImageLibraryAsync: choosePhotos,
  },
  /** ClipboardModule.kt. */
  ExpoClipboard: {
    async setStringAsync(text: string) {
      clipboard = text;
      return true;
    },
  },
  ExpoCamera: {
    Picture: SharedRef,
    isModernBarcodeScannerAvailable: true,
    getCameraPermissionsAsync: async () => statusOf(CAMERA),
    requestCameraPermissionsAsync: asking(CAMERA),
  },
  /** Android 10 and later need no permission to save a picture. MediaLibraryNextModule.kt. */
  ExpoMediaLibraryNext: {
    requestPermissionsAsync: async () => ({ status: 'granted', granted: true }),
    Query: SharedObject,
    Album: SharedObject,
    Asset: class extends SharedObject {
      static create = async (uri: string) => read(uri);
    },
  },
  ExpoLinearGradient: {},
};

/** The props and events of Expo's views, without those that all views have. */
const views: Record<string, { props: string[]; events: string[] }> = {
  ExpoImage: { props: ['source'], events: ['onLoadStart', 'onLoad', 'onDisplay', 'onError'] },
  ExpoCamera: { props: [], events: ['onBarcodeScanned'] },
  ExpoLinearGradient: { props: [], events: [] },
};

const installed: Record<string, NativeModule> = {};
for (const [name, methods] of Object.entries(modules))
  installed[name] = Object.assign(new NativeModule(), methods, { ViewPrototypes: {} });

/** JSIContext.cpp of expo-modules-core. */
export const expo = {
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  uuidv4: randomUUID,
  modules: answersOf('expo', installed),
  getViewConfig(name: string) {
    const { props = [], events = [] } = views[name] ?? {};
    return {
      validAttributes: Object.fromEntries(props.map((prop) => [prop, true])),
      directEventTypes: Object.fromEntries(
        events.map((event) => [event.replace(/^on/, 'top'), { registrationName: event }]),
      ),
    };
  },
};
