/** A child's place in a group. Joining, leaving and changing it wait for one another. */
export const GROUP_PLACE = 'group-place';

export function placeOf(playerId: number | null, scheduleId: number | null): string {
  return `${playerId}:${scheduleId}`;
}
