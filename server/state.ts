import type { Session } from './call';

export type SeedName = 'guest' | 'certified shop' | 'new shop' | 'salesman' | 'supplier';

export type PlatformState = {
  sessions: Map<string, Session>;
};

export function createState(_seed: SeedName): PlatformState {
  return { sessions: new Map() };
}
