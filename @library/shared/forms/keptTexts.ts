import {getObjectItem, rememberObject} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {pagesNeed} from '@library/core/navigation';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {onUserReset, rememberUser} from '@library/core/userReset';

type KeptOptions<Text> = {
  /** The key in the app's storage. */
  key: string;
  /** Texts that were stored under another version are dropped. */
  version: number;
  /** Checks a stored text; `undefined` drops it. */
  read: (stored: unknown) => Text | undefined;
};

/**
 * Texts that the user has written and no back end has yet. They outlive the app and an ended session; they go at
 * sign-out and when another user signs in.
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
    // A text that was written or sent since then is newer than the stored one.
    held.emit(new Map([...texts, ...held.value]));
    // Takes the dropped texts out of the storage, too.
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
    /** Reads the texts of former runs. Pages are drawn after that. */
    ready,
    get: (name: string) => held.value.get(name),
    use: (name: string) => useEmitterState(held).get(name),
    names: () => [...held.value.keys()],
    /** `undefined` forgets the text. */
    keep(name: string, text: Text | undefined) {
      held.emit(new Map([...held.value, [name, text]]));
      void write();
    },
  };
}
