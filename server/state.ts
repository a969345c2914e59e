import type { Session } from './call';

export type SeedName = 'demo';

export type PlatformState = {
  sessions: Map<string, Session>;
};

export function createState(_seed: SeedName): PlatformState {
  return { sessions: new Map() };
}
