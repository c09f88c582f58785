import {type Ref, useImperativeHandle, useLayoutEffect, useRef} from 'react';

/** What a page calls a component by: one object for good, which a page may keep in its state, with the latest functions. */
export function useHandle<Handle extends object>(ref: Ref<Handle> | undefined, latest: Handle) {
  const handle = useRef(latest);
  useLayoutEffect(() => void Object.assign(handle.current, latest));
  useImperativeHandle(ref, () => handle.current, []);
}
