import {getObjectItem, rememberObject} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {pagesNeed} from '@library/core/navigation';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {onUserReset, rememberUser} from '@library/core/userReset';

type KeptOptions<Text> = {
  /** In the app's storage. */
  key: string;
  /** Another one's texts are none. */
  version: number;
  /** Nothing where it can't be used. */
  read: (stored: unknown) => Text | undefined;
};

/**
 * What the user has written and no back end has yet: it outlives the app. A session that has ended leaves it there; with
 * all else in the app's storage it goes when the user signs out, and when another one signs in.
 */
export function keptTexts<Text>({key, version, read}: KeptOptions<Text>) {
  const held = new StoreEmitter<ReadonlyMap<string, Text | undefined>>(new Map());
  let restored: Promise<void> | undefined;
  let isThere = false;
  onUserReset(() => {
    restored = undefined;
    isThere = false;
    held.emit(new Map());
  });

  async function restore() {
    const isSameUser = rememberUser();
    const stored = await getObjectItem<Record<string, unknown>>(key, {});
    if (!isSameUser()) return;
    isThere = true;
    if (stored['version'] !== version || !isRecord(stored['texts'])) return;
    const texts = Object.entries(stored['texts']).map(([name, text]) => [name, read(text)] as const);
    // What has been written or sent since then is newer.
    held.emit(new Map([...texts, ...held.value]));
    // What can't be used any more leaves the storage, too.
    if (texts.some(([, text]) => text === undefined)) void write();
  }
  const ready = () => (restored ??= restore());
  pagesNeed({isThere: () => isThere, bring: ready});

  async function write() {
    const isSameUser = rememberUser();
    await ready();
    if (isSameUser()) rememberObject(key, {version, texts: Object.fromEntries(held.value)});
  }

  return {
    /** Until then nothing is known of former runs: pages are drawn after it. */
    ready,
    get: (name: string) => held.value.get(name),
    use: (name: string) => useEmitterState(held).get(name),
    names: () => [...held.value.keys()],
    /** Without a text it is forgotten. */
    keep(name: string, text: Text | undefined) {
      held.emit(new Map([...held.value, [name, text]]));
      void write();
    },
  };
}
