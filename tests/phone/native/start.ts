import { workerData } from 'node:worker_threads';

/** What outlives the app when it ends. */
export type Disk = {
  storage: Map<string, string>;
  /** By the host that has set them, then by their names. */
  cookies: Map<string, Map<string, string>>;
  files: Map<string, { content: Uint8Array; changed: number }>;
  /** Answers of the phone's owner, by the permission's name. */
  permissions: Map<string, PermissionAnswer>;
};
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

export type Start = {
  /** The file of the bundle. */
  bundle: string;
  /** What the build says of the app: the packed configuration, and from the manifest the rest. */
  build: { config: string; permissions: string[]; schemes: string[] };
  /** Take the place of those that the build has: the platform is on this machine. */
  settings: { buyerUrl?: string; supplierUrl?: string };
  disk: Disk;
  /** The path of the shared link that opens the app. */
  link?: string;
  /** Android ends the app while its camera is in front. */
  isSmall: boolean;
  /** The smallest screen that people still use. */
  isNarrow: boolean;
};

export const start: Start = workerData;
export const { disk, build } = start;

/** Shared links lead to the buyers' host. */
export const urlOf = (path: string) => `${start.settings.buyerUrl}${path}`;
