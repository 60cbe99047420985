import { useEffect, useState } from 'react';

const RESEND_WAIT_MS = 60_000;

/** The seconds left before a code may be asked for again. It starts full, as a code was just sent. */
export function useResendCountdown() {
  const [wait, setWait] = useState(startWait);
  const secondsLeft = Math.max(Math.ceil((wait.endsAt - wait.now) / 1000), 0);
  const isRunning = secondsLeft > 0;

  useEffect(() => {
    if (!isRunning) return;
    // Read from the clock: Android stops the ticks while the user looks for the code in the mail.
    const timer = setInterval(() => setWait(({ endsAt }) => ({ endsAt, now: Date.now() })), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  return { secondsLeft, restart: () => setWait(startWait) };
}

function startWait() {
  const now = Date.now();
  return { now, endsAt: now + RESEND_WAIT_MS };
}
