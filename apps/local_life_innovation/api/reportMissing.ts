import {BackendFailure, isCancelled, tellFailure} from '@library/shared/http';
import {collectOperation} from '@library/shared/localLife';

/** For what a page can go on without: its user reads why it was refused, and analytics learns what is missing. */
export function reportMissing(error: unknown, operation?: Parameters<typeof collectOperation>[0]) {
  // Whoever asked may have signed out: the next user misses nothing.
  if (isCancelled(error)) return;
  if (error instanceof BackendFailure && error.kind === 'refused') tellFailure(error);
  if (operation) collectOperation(operation);
}
