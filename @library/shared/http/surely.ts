import {isCancelled, isUnanswered} from '@library/common/http';
import {useState} from 'react';
import {Dialog, Toast} from 'vantel';

/** Stored times may be whole minutes, and phones' clocks a little ahead. */
const LEEWAY = 2 * 60_000;

/** What was sent and hasn't been answered, and since when it may have arrived. */
export type Sending<Sent extends readonly unknown[]> = {readonly sent: Sent; readonly since: number};

export type SendingMemory<Sent extends readonly unknown[]> = {
  get: () => Sending<Sent> | undefined;
  set: (sending: Sending<Sent> | undefined) => void;
};

export function rememberHere<Sent extends readonly unknown[]>(): SendingMemory<Sent> {
  let held: Sending<Sent> | undefined;
  return {
    get: () => held,
    set(sending) {
      held = sending;
    },
  };
}

export type SurelyOptions<Sent extends readonly unknown[]> = {
  /** A form's own, such as `forms.sending(name)`, outlives the app. */
  memory?: SendingMemory<Sent>;
  /** What of it the user has said: the rest, such as the place where he stands, may be another with each try. */
  said?: (...sent: Sent) => unknown;
  /** What it is about: one about something else is another matter. */
  about?: (...sent: Sent) => unknown;
  /** The newest takes the place of those before, as with a switch: another one is sent without a question. */
  replaces?: boolean;
  /** Another one beside the first makes sense, as with comments: the user may send what he has changed as well. */
  repeats?: boolean;
};

const FIRST_STORED = '第一次提交的内容已保存';

/** Whether what the user has changed since shall be sent, too. */
const asksForBoth = () =>
  new Promise<boolean>(answer => {
    // That it is being sent would stand over the question.
    Toast.remove();
    Dialog.confirm({
      title: '提示',
      content: `${FIRST_STORED}，是否再提交修改后的内容？`,
      okText: '再次提交',
      cancelText: '不提交',
      onOk: () => answer(true),
      onDisappear: () => answer(false),
    });
  });
const tellFirstStored = () =>
  Dialog.alert({title: '提示', content: `${FIRST_STORED}，之后的修改没有保存`, okText: '我知道了'});

/** Stored and read again, nothing is left of fields without a value. */
const isWrittenAlike = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Their answers may come yet: none of them is lost. */
const running = new WeakSet<object>();

/**
 * For what must not be done twice. After a lost answer it asks whether the request has arrived: then all is well, only
 * without an answer. If it hasn't, or that can't be told, the next try asks first. Where the user has changed something by
 * then, and the first version has arrived, he reads that it was stored.
 *
 * `hasArrived` learns what was sent, and since when it may have been stored. Components take `useSurely`: made anew for each
 * press, the function would know nothing of the press before.
 */
export function surely<Sent extends unknown[], Answer>(
  send: (...sent: Sent) => Promise<Answer>,
  hasArrived: (...asked: [...sent: Sent, since: number]) => Promise<boolean>,
  {
    memory = rememberHere(),
    said = (...sent) => sent,
    about = () => 0,
    replaces = false,
    repeats = false,
  }: SurelyOptions<Sent> = {},
): (...sent: Sent) => Promise<Answer | undefined> {
  /** What the back end refuses to show isn't there; `unless` the failure says that nobody can tell. */
  const ask = ({sent, since}: Sending<Sent>, unless: (failure: unknown) => boolean) =>
    hasArrived(...sent, since).catch((failure: unknown) => {
      if (unless(failure)) throw failure;
      return false;
    });
  const cannotTell = (failure: unknown) => isUnanswered(failure) || isCancelled(failure);

  return async (...sent) => {
    const last = memory.get();
    const isAboutSame = !!last && isWrittenAlike(about(...last.sent), about(...sent));
    const isSame = isAboutSame && isWrittenAlike(said(...last.sent), said(...sent));
    const before = isSame || (isAboutSame && !running.has(last)) ? last : undefined;
    if (before && (isSame || !replaces) && (await ask(before, cannotTell))) {
      memory.set(undefined);
      if (!isSame && !repeats) tellFirstStored();
      if (isSame || !repeats || !(await asksForBoth())) return undefined;
    }

    const sending = {sent, since: isSame ? last.since : Date.now() - LEEWAY};
    memory.set(sending);
    running.add(sending);
    try {
      const answer = await send(...sent);
      memory.set(undefined);
      return answer;
    } catch (error) {
      // Whoever was thrown out meanwhile comes back to the form.
      if (isCancelled(error)) throw error;
      if (!isUnanswered(error)) {
        memory.set(before);
        throw error;
      }
      if (!(await ask(sending, isCancelled))) {
        memory.set(sending);
        throw error;
      }
      memory.set(undefined);
      return undefined;
    } finally {
      running.delete(sending);
    }
  };
}

/**
 * The same for a component, which remembers what was sent for as long as it is there; a form's own memory outlives the app:
 *
 *     const save = useSurely(recordApi.add, isStored, {memory: records.sending(name)});
 */
export function useSurely<Sent extends unknown[], Answer>(
  send: (...sent: Sent) => Promise<Answer>,
  hasArrived: (...asked: [...sent: Sent, since: number]) => Promise<boolean>,
  options?: SurelyOptions<Sent>,
) {
  const [memory] = useState(rememberHere<Sent>);
  return surely(send, hasArrived, {memory, ...options});
}
