import {useCallback, useEffect, useState} from 'react';

export const SECONDS = 60;

/** The seconds until the user can request another code; 0 if he can do so now. */
export function useCountdown() {
  const [endsAt, setEndsAt] = useState(0);
  const [left, setLeft] = useState(0);

  useEffect(() => {
    if (!endsAt) return;
    const timer = setInterval(() => {
      const seconds = Math.ceil((endsAt - Date.now()) / 1000);
      setLeft(Math.max(seconds, 0));
      if (seconds <= 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [endsAt]);

  const start = useCallback(() => {
    setLeft(SECONDS);
    setEndsAt(Date.now() + SECONDS * 1000);
  }, []);
  return {left, start};
}
