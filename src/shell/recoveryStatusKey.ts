/** The text key of a make-up request's status. */
export function recoveryStatusKey<Status extends string>(
  status: Status,
): `recoveryStatus.${Status}` {
  return `recoveryStatus.${status}`;
}
