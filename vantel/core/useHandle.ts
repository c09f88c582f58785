import {type Ref, useImperativeHandle, useLayoutEffect, useRef} from 'react';

/**
 * Fills `ref` with functions for the page. The object stays the same, so that a page can keep it in its state, and
 * always calls the latest functions.
 */
export function useHandle<Handle extends object>(ref: Ref<Handle> | undefined, latest: Handle) {
  const handle = useRef(latest);
  useLayoutEffect(() => void Object.assign(handle.current, latest));
  useImperativeHandle(ref, () => handle.current, []);
}
