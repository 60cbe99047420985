import { useEffect, useState } from 'react';

const RESEND_WAIT_SECONDS = 60;

/** The seconds left before a code may be asked for again. It starts full, as a code was just sent. */
export function useResendCountdown() {
  const [secondsLeft, setSecondsLeft] = useState(RESEND_WAIT_SECONDS);
  const isRunning = secondsLeft > 0;

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSecondsLeft((seconds) => Math.max(seconds - 1, 0)), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  return { secondsLeft, restart: () => setSecondsLeft(RESEND_WAIT_SECONDS) };
}
