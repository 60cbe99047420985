/** The family has not authorised the child's participation, so nothing can be booked or bought for it. */
export function faltaParticipacio(
  child: { participation_missing?: unknown } | null | undefined,
): boolean {
  return child?.participation_missing === true;
}

/** The academy has yet to validate the child's profile. */
export function esPerfilPendent(
  child: { pending_validation?: unknown } | null | undefined,
): boolean {
  return child?.pending_validation === true;
}
