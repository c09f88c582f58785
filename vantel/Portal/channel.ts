import type {ReactNode} from 'react';
import type {View} from 'react-native';

export type PortalOptions = {zIndex?: number; pointerEvents?: 'auto' | 'none'};
export type PortalHandle = {key: number; portalName: string};
export type PortalItem = PortalOptions & {key: number; element: ReactNode};

const NOTHING: readonly PortalItem[] = [];

/** Where those who add an overlay and the mounted layers find each other. The layer without a name is ''. */
export class PortalChannel {
  private lastKey = 0;
  private readonly items = new Map<string, readonly PortalItem[]>();
  private readonly listeners = new Set<() => void>();
  readonly rootViews = new Map<string, View>();

  add(element: ReactNode, options: PortalOptions = {}, portalName = ''): PortalHandle {
    this.lastKey += 1;
    this.put(portalName, [...this.itemsOf(portalName), {...options, key: this.lastKey, element}]);
    return {key: this.lastKey, portalName};
  }

  update(handle: PortalHandle, element: ReactNode, options: PortalOptions) {
    const changed = (item: PortalItem) =>
      item.key === handle.key ? {...options, key: item.key, element} : item;
    this.put(handle.portalName, this.itemsOf(handle.portalName).map(changed));
  }

  remove(key: number, portalName = '') {
    const items = this.itemsOf(portalName);
    if (items.some(item => item.key === key))
      this.put(
        portalName,
        items.filter(item => item.key !== key),
      );
  }

  clear(portalName: string) {
    if (this.itemsOf(portalName).length > 0) this.put(portalName, NOTHING);
  }

  itemsOf = (portalName: string) => this.items.get(portalName) ?? NOTHING;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  private put(portalName: string, items: readonly PortalItem[]) {
    this.items.set(portalName, items);
    this.listeners.forEach(listener => listener());
  }
}

/** An app with overlay code of its own may put its channel here: later overlays go through that one. */
export const PortalEvent = {instance: new PortalChannel()};
