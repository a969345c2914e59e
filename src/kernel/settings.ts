/**
 * What a deployment decides. A build sets values with the environment variable
 * EXPO_PUBLIC_SETTINGS, a web host by defining `__SETTINGS__` before the script of the
 * page runs; both hold a partial record of the same shape, the page's wins.
 */
export type Settings = {
  /** The platform whose behaviour the client shows; by default the one it runs on. */
  behaviour: 'android' | 'ios' | 'web' | undefined;
  environment: 'development' | 'test' | 'staging' | 'production';
  /** Base URLs of the two servers, without a trailing "/". */
  buyerUrl: string;
  supplierUrl: string;
  /** The app's own URL scheme, without "://". */
  scheme: string;
  /** Lets stand-ins answer for the phone's abilities and outside SDKs that the build lacks. */
  standIns: boolean;
  /** The platform's key for login fields: 16 characters, AES key and initialisation vector. */
  fieldKey: string;
};

const defaults: Settings = {
  behaviour: undefined,
  environment: 'production',
  buyerUrl: 'https://m.xiaohe.example',
  supplierUrl: 'https://vendor.xiaohe.example',
  scheme: 'xiaohe',
  standIns: false,
  fieldKey: 'xiaohe-login-key',
};

const ofBuild: Partial<Settings> = JSON.parse(process.env.EXPO_PUBLIC_SETTINGS || '{}');
const ofPage = (globalThis as { __SETTINGS__?: Partial<Settings> }).__SETTINGS__;

export const settings: Readonly<Settings> = { ...defaults, ...ofBuild, ...ofPage };
