import {createContext, type PropsWithChildren, useCallback, useContext, useState} from 'react';
import {StoreEmitter, useEmitterState} from '../store';
import {PageContext} from './pageContext';

/** How often each page was begun anew. */
const runs = new StoreEmitter<ReadonlyMap<string, number>>(new Map());

const RunStart = createContext(0);

/** The time at which the page was opened, or was last begun anew. */
export const useRunStart = () => useContext(RunStart);

function Run({children}: PropsWithChildren) {
  const [start] = useState(() => Date.now());
  return <RunStart value={start}>{children}</RunStart>;
}

/** The content of a page, which `useNewPageRun` draws anew. */
export function PageRun({id, children}: PropsWithChildren<{id: string}>) {
  return <Run key={useEmitterState(runs).get(id) ?? 0}>{children}</Run>;
}

/** Gives a function that draws the page from the beginning, as if it were opened now. */
export function useNewPageRun() {
  const id = useContext(PageContext)?.id;
  return useCallback(() => {
    if (id !== undefined) runs.emit(new Map([...runs.value, [id, (runs.value.get(id) ?? 0) + 1]]));
  }, [id]);
}
