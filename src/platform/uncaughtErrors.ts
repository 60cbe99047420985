/** Logs every uncaught error, then leaves it to the handler that was there before. */
export function logUncaughtErrors(): void {
  if (typeof ErrorUtils === 'undefined') return;

  const previousHandler = ErrorUtils.getGlobalHandler?.();
  ErrorUtils.setGlobalHandler((thrown, isFatal) => {
    const error = thrown as Partial<Error> | null | undefined;
    const details = error ? [error.message, error.stack] : [];
    console.error('[TAVMIR GLOBAL]', isFatal ? 'FATAL' : 'non-fatal', ...details);
    previousHandler?.(thrown, isFatal);
  });
}
