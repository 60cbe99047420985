/*
 * Turns marks and series of values into coordinates and colours for the charts, without drawing
 * anything. `radarLayout` fixes the measures once and returns `shapeOf` to plot marks on them, so
 * grid, labels and shapes share one centre. A missing mark is left out, not counted as zero, both
 * in the mean and in the shape.
 */
import { clamp, sum } from '@/lib/numbers';
import { markBand } from '@/lib/scoreTiers';
import { T } from '@/ui';

export type Point = { x: number; y: number };
type Mark = number | null | undefined;

const RADAR_COLORS = { low: T.red, middle: '#FF8500', high: T.teal };
const LIGHTEN_BY = Math.round(255 * 0.45);
const RINGS = [0.25, 0.5, 0.75, 1];

export const SPARKLINE = { width: 80, height: 24, inset: 2 };

/** The value of an SVG `points` attribute. */
export function pointList(points: Point[]): string {
  return points.map(({ x, y }) => `${x},${y}`).join(' ');
}

/** Of the axes that have a mark; 0 when none has. */
export function meanMark(axes: readonly { value: Mark }[]): number {
  // Null becomes an empty array, which `flatMap` drops: 60, null and 80 average 70.
  const marks = axes.flatMap(({ value }) => value ?? []);
  return marks.length === 0 ? 0 : sum(marks) / marks.length;
}

export function radarColor(axes: readonly { value: Mark }[]): string {
  return RADAR_COLORS[markBand(meanMark(axes))];
}

export function lighten(color: string): string {
  // Expects '#RRGGBB'. Each channel gains 115 and stops at 255, so '#FF8500' becomes rgb(255, 248,
  // 115).
  const channels = [1, 3, 5].map((start) =>
    Math.min(255, parseInt(color.slice(start, start + 2), 16) + LIGHTEN_BY),
  );
  return `rgb(${channels.join(', ')})`;
}

export type RadarLayout = ReturnType<typeof radarLayout>;

/** The first axis points up and the others follow clockwise. */
export function radarLayout(axisCount: number, size: number) {
  // Room for the labels: 32 for up to five axes, 44 for seven.
  const margin = 32 + 6 * Math.max(0, axisCount - 5);
  const radius = size / 2;
  const center = radius + margin;

  function pointAt(axis: number, fraction: number): Point {
    // The quarter turn taken off moves the first axis from the right to the top.
    const angle = (axis / axisCount - 0.25) * 2 * Math.PI;
    const reach = radius * fraction;
    return { x: center + Math.cos(angle) * reach, y: center + Math.sin(angle) * reach };
  }
  const ringAt = (fraction: number) =>
    Array.from({ length: axisCount }, (_, axis) => pointAt(axis, fraction));

  return {
    side: 2 * center,
    center,
    radius,
    rings: RINGS.map(ringAt),
    tips: ringAt(1),
    labels: ringAt(1 + (0.55 * margin) / radius),
    /** An axis without a mark is skipped, so that the shape joins its neighbours. */
    shapeOf: (marks: Mark[], progress = 1) =>
      marks.flatMap((mark, axis) =>
        mark == null ? [] : pointAt(axis, (clamp(mark, 0, 100) / 100) * progress),
      ),
  };
}

export function sparklinePoints(values: number[]): Point[] {
  // A single value would divide by zero below.
  if (values.length < 2) return [];
  const { width, height, inset } = SPARKLINE;
  const min = Math.min(...values);
  // A flat series has no span; dividing by 1 instead draws it along the bottom, at y = 22.
  const span = Math.max(...values) - min || 1;
  return values.map((value, index) => ({
    x: (index * width) / (values.length - 1),
    y: height - inset - ((value - min) / span) * (height - 2 * inset),
  }));
}
