import type {RunOptions} from '@library/core/navigation';
import {createContext, type ReactNode, useContext} from 'react';

const Line = createContext<string | null>(null);

/**
 * The line of business for which the app was opened: all that it asks for is that line's. Opened twice, each of its
 * roots keeps its own.
 */
export function BusinessLine({params, children}: RunOptions & {children: ReactNode}) {
  const line = params?.['businessType'];
  return <Line value={typeof line === 'string' ? line : null}>{children}</Line>;
}

export const useBusinessLine = () => useContext(Line);
