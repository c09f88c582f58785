import {useCallback, useEffect, useState} from 'react';

const SECONDS = 60;

/** How long the user has to wait for another code; nothing when he may ask for one. */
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
