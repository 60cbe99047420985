/** The spacing scale, in points. */
export const space = {
  none: 0,
  xxs: 2,
  xs: 4,
  sm: 8,
  md: 12,
  lg: 16,
  xl: 20,
  xxl: 24,
  xxxl: 32,
} as const;

export type Space = keyof typeof space;

export const radius = {
  sm: 8,
  field: 10,
  md: 12,
  card: 16,
  sheet: 20,
  pill: 999,
} as const;

export const TOUCH_TARGET = 44;

/** The hit slop that gives a control drawn `size` points across a full touch target. */
export function touchSlop(size: number): number {
  return Math.max(0, (TOUCH_TARGET - size) / 2);
}
