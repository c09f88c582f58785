import {Fragment, type PropsWithChildren, useCallback, useContext} from 'react';
import {StoreEmitter, useEmitterState} from '../store';
import {PageContext} from './pageContext';

/** How often each page was begun anew. */
const runs = new StoreEmitter<ReadonlyMap<string, number>>(new Map());

/** The content of a page, which `useNewPageRun` draws anew. */
export function PageRun({id, children}: PropsWithChildren<{id: string}>) {
  return <Fragment key={useEmitterState(runs).get(id) ?? 0}>{children}</Fragment>;
}

/** Gives a function that draws the page from the beginning, as if it were opened now. */
export function useNewPageRun() {
  const id = useContext(PageContext)?.id;
  return useCallback(() => {
    if (id !== undefined) runs.emit(new Map([...runs.value, [id, (runs.value.get(id) ?? 0) + 1]]));
  }, [id]);
}
