import { DeviceEventEmitter } from 'react-native';

/**
 * The process-wide event bus. The device's own events ("androidNetworkStatusDidChange")
 * arrive here too.
 */
export const deviceEvents = {
  emit(name: string, ...payload: unknown[]): void {
    DeviceEventEmitter.emit(name, ...payload);
  },

  // biome-ignore lint/suspicious/noExplicitAny: each event has a payload of its own
  addListener(name: string, listener: (...payload: any[]) => void): { remove: () => void } {
    return DeviceEventEmitter.addListener(name, listener);
  },

  removeAllListeners(name: string): void {
    DeviceEventEmitter.removeAllListeners(name);
  },
};
