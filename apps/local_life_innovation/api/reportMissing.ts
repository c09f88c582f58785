import {BackendFailure, isCancelled, tellFailure} from '@library/shared/http';
import {collectOperation} from '@library/shared/localLife';

/** Reports data without which a page can go on. The user sees only a refusal, analytics gets `operation`. */
export function reportMissing(error: unknown, operation?: Parameters<typeof collectOperation>[0]) {
  // A cancelled request belongs to a user who has signed out.
  if (isCancelled(error)) return;
  if (error instanceof BackendFailure && error.kind === 'refused') tellFailure(error);
  if (operation) collectOperation(operation);
}
