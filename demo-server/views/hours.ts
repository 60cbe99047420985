/** The hours of a group or a session, without their seconds. */
export function hoursOf({ start_time, end_time }: { start_time: string; end_time: string }) {
  return { start_time: start_time.slice(0, 5), end_time: end_time.slice(0, 5) };
}
