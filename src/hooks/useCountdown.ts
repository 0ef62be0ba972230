import { useEffect, useState } from 'react';

/**
 * Returns the seconds left of a waiting time, and a function that starts a new one. The seconds are taken
 * from the clock, so they are right after the phone has slept. When the clock has been set back, the waiting
 * time starts again.
 */
export function useCountdown(seconds = 0): [left: number, start: (seconds: number) => void] {
  const [wait, setWait] = useState(() => ({ seconds, end: Date.now() + seconds * 1000 }));
  const [left, setLeft] = useState(seconds);

  const start = (next: number) => {
    setLeft(next);
    setWait({ seconds: next, end: Date.now() + next * 1000 });
  };

  useEffect(() => {
    const timer = setInterval(() => {
      const rest = Math.max(0, Math.round((wait.end - Date.now()) / 1000));
      if (rest > wait.seconds) return start(wait.seconds);
      setLeft(rest);
      if (rest === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [wait]);

  return [left, start];
}

/** Writes 90 as "01:30". */
export const asClock = (seconds: number) =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
