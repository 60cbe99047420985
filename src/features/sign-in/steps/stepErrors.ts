/** A step shows its own refusals, and an attempt that the user gave up has nothing at stake. */
export const NO_ALERTS = { errorAlert: false, lateErrorAlert: false } as const;
