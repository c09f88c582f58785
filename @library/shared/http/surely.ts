import {BackendFailure, isCancelled, isUnanswered} from '@library/common/http';
import {usePageInFront} from '@library/core/navigation';
import {useKept, useUnsaved} from '@library/shared/unsaved';
import {useRef} from 'react';
import {Dialog, Toast} from 'vantel';
import {sameContent} from 'vantel/inner';

/** Back ends may round their times to minutes, and phones' clocks may be fast. */
const LEEWAY = 2 * 60_000;

/** Asks the user whether to send once more. */
const isWanted = (former: string) =>
  new Promise<boolean>(answer => {
    // The loading toast would cover the question.
    Toast.remove();
    Dialog.confirm({
      title: '提示',
      content: `${former}，是否继续提交？`,
      okText: '继续提交',
      cancelText: '不提交',
      onOk: () => answer(true),
      onDisappear: () => answer(false),
    });
  });

/** As it comes back after the app's end, without the fields that were undefined. */
const written = (value: unknown): unknown => JSON.parse(JSON.stringify([value]));

/** What `hasArrived` has found: what was stored, or only that it was. */
type Found<Answer> = Answer | boolean | undefined;
const answerOf = <Answer>(found: Found<Answer>) => (typeof found === 'boolean' ? undefined : found);

/**
 * For requests that may be repeated, such as switches: after a lost answer it asks `hasArrived`. If the request has
 * arrived, it has succeeded, with what `hasArrived` has found as its answer.
 */
export const surely =
  <Sent extends unknown[], Answer>(
    send: (...sent: Sent) => Promise<Answer>,
    hasArrived: (...sent: Sent) => Promise<Found<Answer>>,
  ) =>
  async (...sent: Sent): Promise<Answer | undefined> => {
    try {
      return await send(...sent);
    } catch (error) {
      const found = isUnanswered(error) && (await hasArrived(...sent).catch(() => false));
      if (!found) throw error;
      return answerOf<Answer>(found);
    }
  };

/**
 * For requests that must not be repeated: `const save = useSurely(recordApi.add, isStored)`. Like `surely`, but as long
 * as nobody knows whether a request has arrived, the next try asks that first. If the user has changed something since,
 * or `hasArrived` gives `undefined` because nothing can tell, he decides whether to send again. Checks that would call
 * what was stored a duplicate belong in `send`.
 *
 * `hasArrived` also gets the time from which on the request may have been stored. `said` selects what the user has filled
 * in, by default the first argument: the rest, such as his position, may differ at each try. A second one of a page needs
 * a `name`, by which it finds its own request when the app was ended before the answer.
 */
export function useSurely<Sent extends unknown[], Answer>(
  send: (...sent: Sent) => Promise<Answer>,
  hasArrived: (...asked: [...sent: Sent, since: number]) => Promise<Found<Answer>>,
  said: (...sent: Sent) => unknown = (...[first]) => first,
  name = '',
) {
  const part = `sent ${name}`;
  const {check: isInFront} = usePageInFront();
  const unanswered = useRef(useUnsaved<{sent: Sent; since: number}>(part));
  // The app may be ended while the answer is awaited.
  const awaited = useRef<{sent: Sent; since: number}>(undefined);
  useKept(part, () => awaited.current ?? unanswered.current);

  return async (...sent: Sent): Promise<Answer | undefined> => {
    let since = Date.now() - LEEWAY;
    const last = unanswered.current;
    if (last) {
      const arrived = await hasArrived(...last.sent, last.since).catch((failure: unknown) => {
        if (isUnanswered(failure) || isCancelled(failure)) throw failure;
        // Who may save but not look would never get on.
        return false;
      });
      const isDone = arrived && sameContent(written(said(...last.sent)), written(said(...sent)));
      if (arrived === false) since = last.since;
      else if (!isDone) {
        const former = arrived
          ? '上次提交的内容已保存，本次内容尚未提交'
          : '上次提交没有收到结果，可能已保存';
        // The question would stand over another page.
        if (!isInFront()) throw new BackendFailure('refused', former);
        if (!(await isWanted(former))) throw new BackendFailure('cancelled', '');
      }
      unanswered.current = undefined;
      if (isDone) return answerOf<Answer>(arrived);
    }
    awaited.current = {sent, since};
    try {
      return await surely(send, (...asked) => hasArrived(...asked, since))(...sent);
    } catch (error) {
      if (isUnanswered(error)) unanswered.current = {sent, since};
      throw error;
    } finally {
      awaited.current = undefined;
    }
  };
}
