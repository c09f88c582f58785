import type {RunOptions} from '@library/core/navigation';
import type {ReactNode} from 'react';
import {usePageTracker} from './analytics/pageTracker';

/** Stands around the pages. */
export function LearningLibraryApp({children, ...opened}: RunOptions & {children: ReactNode}) {
  usePageTracker(opened);
  return children;
}
