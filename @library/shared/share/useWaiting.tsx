import {useOpenSheet, usePageInFront} from '@library/core/navigation';
import {useSettled} from '@library/shared/data';
import {ModalLoading} from '@library/shared/ui';
import {useCallback, useState} from 'react';

/** Milliseconds that are over before a sign could be read. */
const MOMENT = 100;

/**
 * For shares that take their time to prepare:
 *
 *     const {wait, sign} = useWaiting();
 *     const link = await wait(makeLink());
 *     if (link) Share.share(link);
 *
 * The page has to draw `sign`, which covers it meanwhile. The user gives a share up there or by going to another page:
 * the result is `undefined` then, and he can begin another share at once.
 */
export function useWaiting(text?: string) {
  const [running, setRunning] = useState<{giveUp: () => void}>();
  const wait = useCallback(async <Value,>(work: Promise<Value>): Promise<Value | undefined> => {
    const givenUp = new Promise<undefined>(resolve => setRunning({giveUp: () => resolve(undefined)}));
    try {
      return await Promise.race([work, givenUp]);
    } finally {
      setRunning(undefined);
    }
  }, []);
  const giveUp = () => running?.giveUp();
  return {wait, giveUp, sign: <Sign isRunning={!!running} text={text} giveUp={giveUp} />};
}

type SignProps = {isRunning: boolean; text: string | undefined; giveUp: () => void};

function Sign({isRunning, text, giveUp}: SignProps) {
  useOpenSheet(isRunning, giveUp);
  const isLong = useSettled(isRunning, MOMENT);
  // The session may have ended meanwhile. The share goes on after the sign-in.
  const {isInFront} = usePageInFront();
  return <ModalLoading visible={isRunning && !!isLong && isInFront} text={text} onCancel={giveUp} />;
}
