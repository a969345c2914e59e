import { useSyncExternalStore } from 'react';

type Entries<T> = Record<string, T>;

/**
 * Drawings by name. The ones that first screens need are there at once; a name that is not among
 * them fetches the rest, which is one more file on the web and at hand on the phone.
 */
export class DrawingTable<T> {
  private readonly watchers = new Set<() => void>();
  private rest: 'unasked' | 'asked' | 'here' = 'unasked';

  constructor(
    readonly entries: Entries<T>,
    private readonly loadRest: () => Entries<T> | Promise<Entries<T>>,
  ) {}

  /** True once a name that is missing can't turn up any more. */
  get isComplete() {
    return this.rest === 'here';
  }

  /** Lays further drawings over the table; one of the same name is replaced. */
  add(more: Entries<T>) {
    Object.assign(this.entries, more);
    for (const watcher of this.watchers) watcher();
  }

  find(name: string): T | undefined {
    if (name && !Object.hasOwn(this.entries, name) && this.rest === 'unasked') this.fetchRest();
    return Object.hasOwn(this.entries, name) ? this.entries[name] : undefined;
  }

  watch = (watcher: () => void) => {
    this.watchers.add(watcher);
    return () => {
      this.watchers.delete(watcher);
    };
  };

  private fetchRest() {
    const answer = this.loadRest();
    if (!(answer instanceof Promise)) {
      this.rest = 'here';
      Object.assign(this.entries, { ...answer, ...this.entries });
      return;
    }
    this.rest = 'asked';
    answer.then(
      (rest) => {
        this.rest = 'here';
        this.add({ ...rest, ...this.entries });
      },
      () => {
        this.rest = 'unasked';
      },
    );
  }
}

export const useDrawing = <T>(table: DrawingTable<T>, name: string): T | undefined =>
  useSyncExternalStore(
    table.watch,
    () => table.find(name),
    () => table.find(name),
  );
