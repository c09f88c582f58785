import type {ErrorInfo, ReactNode} from 'react';
import {createRoot, type Root} from 'react-dom/client';

let root: Root | undefined;

/** Puts the app onto the phone's screen. `failed` hears of what no page could catch. */
export function showOnScreen(app: ReactNode, failed: (error: unknown, info: ErrorInfo) => void) {
  const element = document.getElementById('app');
  if (!element) throw new Error('The page has no place for the app');
  root ??= createRoot(element, {onUncaughtError: failed});
  root.render(app);
}

/** Hears of script failures that nobody caught, and of work that failed without anybody waiting for it. */
export function watchUncaughtErrors(failed: (error: unknown) => void, abandoned: (reason: unknown) => void) {
  addEventListener('error', event => failed(event.error ?? event.message));
  addEventListener('unhandledrejection', event => abandoned(event.reason));
}
