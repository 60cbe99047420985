import Svg, { Circle, Polyline } from 'react-native-svg';

import { pointList, SPARKLINE, sparklinePoints } from './geometry';

const DOT_RADIUS = 2.5;

/** `values` come oldest first; a dot marks the last. */
export function Sparkline({ values, color }: { values: number[]; color: string }) {
  const points = sparklinePoints(values);
  const last = points.at(-1);
  // The line ends on the box's edge, so the drawing leaves room around it for the dot.
  const width = SPARKLINE.width + 2 * DOT_RADIUS;
  const height = SPARKLINE.height + 2 * DOT_RADIUS;

  return (
    <Svg width={width} height={height} viewBox={`${-DOT_RADIUS} ${-DOT_RADIUS} ${width} ${height}`}>
      {last && (
        <>
          <Polyline
            points={pointList(points)}
            fill="none"
            stroke={color}
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
          <Circle cx={last.x} cy={last.y} r={DOT_RADIUS} fill={color} />
        </>
      )}
    </Svg>
  );
}
