import {useEffect, useState} from 'react';
import {onUserReset} from './userReset';

let last: Promise<void> = Promise.resolve();

/**
 * Lets dialogs that open by themselves, such as questions after a sign-in, come one after the other. Waits for the
 * turn, and gives the function that ends it.
 */
export async function takeTurn(): Promise<() => void> {
  const before = last;
  let end = () => {};
  last = new Promise(resolve => {
    end = resolve;
  });
  await before;
  return end;
}

/** Whether it is this component's turn. The turn ends with `isWanted`. */
export function useTurn(isWanted: boolean): boolean {
  const [hasTurn, setTurn] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    let isWaiting = true;
    let end: (() => void) | undefined;
    const wait = async () => {
      const done = await takeTurn();
      if (!isWaiting) return done();
      end = done;
      setTurn(true);
    };
    void wait();
    return () => {
      isWaiting = false;
      end?.();
      setTurn(false);
    };
  }, [isWanted]);
  return isWanted && hasTurn;
}

// A dialog that the former user hasn't answered must not hold up the next user's.
onUserReset(() => {
  last = Promise.resolve();
});
