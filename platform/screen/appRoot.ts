import type {ErrorInfo, ReactNode} from 'react';
import {createRoot, type Root} from 'react-dom/client';

let root: Root | undefined;

/** Draws the app on the screen. `failed` gets errors that no page has caught. */
export function showOnScreen(app: ReactNode, failed: (error: unknown, info: ErrorInfo) => void) {
  const element = document.getElementById('app');
  if (!element) throw new Error('The page has no place for the app');
  root ??= createRoot(element, {onUncaughtError: failed});
  root.render(app);
}

/** Reports uncaught errors and unhandled rejections. */
export function watchUncaughtErrors(failed: (error: unknown) => void, abandoned: (reason: unknown) => void) {
  addEventListener('error', event => failed(event.error ?? event.message));
  addEventListener('unhandledrejection', event => abandoned(event.reason));
}
