import { workerData } from 'node:worker_threads';

/** The data that stay on the phone when the app ends. */
export type Disk = {
  storage: Map<string, string>;
  /** By host, and then by the name of the cookie. */
  cookies: Map<string, Map<string, string>>;
  files: Map<string, { content: Uint8Array; changed: number }>;
  /** The owner's answers, by the name of the permission. */
  permissions: Map<string, PermissionAnswer>;
};
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

export type Start = {
  /** The file of the bundle. */
  bundle: string;
  /** The packed configuration, and the permissions and link schemes of the manifest. */
  build: { config: string; permissions: string[]; schemes: string[] };
  /** Replaces the addresses of the build, as the platform runs on this machine. */
  settings: { buyerUrl?: string; supplierUrl?: string };
  disk: Disk;
  /** The path of the shared link that opens the app. */
  link?: string;
  /** Android ends the app while the camera is open. */
  hasLittleMemory: boolean;
  /** The phone has the smallest screen that people still use. */
  isNarrow: boolean;
};

export const start: Start = workerData;
export const { disk, build } = start;

/** Shared links lead to the buyers' host. */
export const urlOf = (path: string) => `${start.settings.buyerUrl}${path}`;
