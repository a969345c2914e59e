import { randomUUID } from 'node:crypto';
import { ABSENT } from '../absent';
import { report } from '../app';
import { device } from '../device';
import { askOutside } from '../modules/activity';
import { isGranted, requestPermission } from '../modules/permissions';
import { isKept, sizeOf, takePicture } from '../pictures';
import { build, disk } from '../start';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './objects';

const CAMERA = 'android.permission.CAMERA';
const POSITION = 'android.permission.ACCESS_FINE_LOCATION';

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

/** ImagePickerModule.kt. Whoever may choose several pictures chooses two. */
async function pick({ allowsMultipleSelection }: { allowsMultipleSelection?: boolean }) {
  const uris = await askOutside(() => {
    const first = takePicture();
    return allowsMultipleSelection ? [first, takePicture()] : [first];
  });
  const assets = uris.map((uri) => ({
    type: 'image',
    uri,
    fileName: uri.split('/').pop(),
    fileSize: disk.files.get(uri)?.length,
    mimeType: 'image/png',
    width: 1,
    height: 1,
  }));
  return { canceled: false, assets };
}

const CACHE = 'file:///data/user/0/app/cache/';
const filesIn = (uri: string) => [...disk.files].filter(([name]) => name.startsWith(uri));

/** FileSystemDirectory.kt, FileSystemFile.kt. */
class Directory extends SharedObject {
  constructor(readonly uri: string) {
    super();
  }
  validatePath() {}
  get size() {
    return filesIn(this.uri).reduce((sum, [, { length }]) => sum + length, 0);
  }
  listAsRecords() {
    return filesIn(this.uri).map(([uri]) => ({ uri, isDirectory: false }));
  }
}
class File extends Directory {
  delete() {
    disk.files.delete(this.uri);
  }
}

/** What the packages of Expo ask for. Each name stands in the Kotlin file of its module. */
const modules: Record<string, object> = {
  ExponentConstants: {
    manifest: build.config,
    executionEnvironment: 'bare',
    statusBarHeight: device.insets.top,
  },
  FileSystem: { FileSystemDirectory: Directory, FileSystemFile: File, cacheDirectory: CACHE },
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
    async launchCameraAsync(options: object) {
      if (!isGranted(CAMERA)) throw new Error('Missing camera or camera roll permission');
      return pick(options);
    },
    launchImageLibraryAsync: pick,
  },
  ExpoCamera: {
    Picture: SharedRef,
    isModernBarcodeScannerAvailable: true,
    getCameraPermissionsAsync: async () => statusOf(CAMERA),
    requestCameraPermissionsAsync: asking(CAMERA),
  },
  ExpoLocation: {
    requestForegroundPermissionsAsync: asking(POSITION),
    getCurrentPositionAsync: async () => ({ coords: { latitude: 30.2741, longitude: 120.1551 } }),
  },
  ExpoLinearGradient: {},
};

/** The props and events of Expo's views, beside those that all views have. */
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
  modules: new Proxy(installed, {
    get(_, name: string) {
      if (!(name in installed) && !ABSENT.has(name))
        report(`Nothing in tests/phone/native/expo answers for ${name}`);
      return installed[name];
    },
  }),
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
