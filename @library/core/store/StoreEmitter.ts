import {useCallback, useSyncExternalStore} from 'react';

/** A value whose changes can be watched. */
export class StoreEmitter<Value> {
  private subscribers: readonly ((value: Value) => void)[] = [];

  constructor(public value: Value) {}

  emit(value: Value) {
    this.value = value;
    for (const subscriber of this.subscribers) subscriber(value);
  }

  subscribe(subscriber: (value: Value) => void) {
    const own = (value: Value) => subscriber(value);
    this.subscribers = [...this.subscribers, own];
    return () => {
      this.subscribers = this.subscribers.filter(one => one !== own);
    };
  }
}

export const useEmitterState = <Value>(emitter: StoreEmitter<Value>): Value =>
  useSyncExternalStore(
    useCallback(changed => emitter.subscribe(changed), [emitter]),
    () => emitter.value,
  );
