/**
 * Keeps listeners by event name and calls them in the order they were added, before emit returns;
 * the other classes build on this.
 */
type Listener = (...values: unknown[]) => void;

/** The base classes of Expo's native objects. EventEmitter.cpp, SharedObject.cpp, SharedRef.kt. */
export class EventEmitter {
  private listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const all = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, all.add(listener));
    // The Set holds a listener once, so one removal undoes repeated additions.
    return { remove: () => void all.delete(listener) };
  }
  emit(event: string, ...values: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...values);
  }
}
export class NativeModule extends EventEmitter {}
export class SharedObject extends EventEmitter {
  release() {}
}
export class SharedRef extends SharedObject {}
