/*
 * Draws an evaluation as a radar chart, with the compared evaluation as a dashed shape beneath the
 * shown one and the axis names as ordinary text laid over the SVG. One memoised layout supplies
 * all positions: rings and spokes for the grid, anchor points for the labels, and `shapeOf` for
 * both shapes. While `progress` runs over the same axes, the grid, labels and compared shape keep
 * their props and are not rendered again.
 */
import { memo, useId, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, {
  Circle,
  Defs,
  Line,
  LinearGradient,
  Polygon,
  RadialGradient,
  Stop,
} from 'react-native-svg';

import type { RadarAxis } from '@/lib/evaluationItems';
import { clamp } from '@/lib/numbers';
import { Text } from '@/ui';

import {
  lighten,
  pointList,
  radarColor,
  radarLayout,
  type Point,
  type RadarLayout,
} from './geometry';

type Props = {
  axes: RadarAxis[];
  /** The diameter of the outer ring. */
  size?: number;
  /** From 0 to 1: how far the shown evaluation has grown. The compared one stands still. */
  progress?: number;
  testID?: string;
};

export function RadarPentagon({ axes, size = 240, progress = 1, testID }: Props) {
  // Gradients are referred to by id, and on the web those ids are shared by the whole page. A
  // prefix unique to this instance keeps two charts from using each other's colours.
  const id = useId();
  // Depends on the number of axes and not on their marks, so new marks on equally many axes reuse
  // the layout.
  const layout = useMemo(() => radarLayout(axes.length, size), [axes.length, size]);
  const { side, center, radius, shapeOf } = layout;
  const compared = useMemo(() => shapeOf(axes.map((axis) => axis.previousValue)), [axes, shapeOf]);
  // Progress scales each mark's distance from the centre: a mark of 80 at progress 0.5 lies at 0.4
  // of the radius.
  const shown = useMemo(
    () =>
      shapeOf(
        axes.map((axis) => axis.value),
        clamp(progress, 0, 1),
      ),
    [axes, progress, shapeOf],
  );
  // Taken from the full marks rather than the grown ones, so the colour holds steady during the
  // entrance.
  const color = radarColor(axes);
  const light = lighten(color);

  // SVG paints in document order, so the glow lies at the bottom and the shown evaluation on top
  // of the compared one.
  return (
    <View style={{ width: side, height: side }} testID={testID}>
      <Svg width={side} height={side}>
        <Defs>
          <RadialGradient id={`${id}glow`}>
            <Stop offset={0} stopColor={color} stopOpacity={0.25} />
            <Stop offset={1} stopColor={color} stopOpacity={0} />
          </RadialGradient>
          <LinearGradient id={`${id}fill`} x1="0" y1="0" x2="0" y2="1">
            <Stop offset={0} stopColor={light} stopOpacity={0.8} />
            <Stop offset={1} stopColor={color} stopOpacity={0.35} />
          </LinearGradient>
        </Defs>
        <Circle cx={center} cy={center} r={radius * 1.05} fill={`url(#${id}glow)`} />
        <Grid layout={layout} />
        <Shape
          points={compared}
          fill="rgba(167, 139, 250, 0.18)"
          stroke="#A78BFA"
          dashes="6 4"
          dotRadius={2.5}
        />
        <Shape points={shown} fill={`url(#${id}fill)`} stroke={light} dotRadius={3.5} />
      </Svg>
      <Labels axes={axes} layout={layout} />
    </View>
  );
}

const Grid = memo(function Grid({ layout: { rings, tips, center } }: { layout: RadarLayout }) {
  return (
    <>
      {rings.map((ring, index) => (
        <Polygon
          key={index}
          points={pointList(ring)}
          fill="none"
          stroke="rgba(255,255,255,0.12)"
          strokeWidth={0.75}
        />
      ))}
      {tips.map(({ x, y }, index) => (
        <Line
          key={index}
          x1={center}
          y1={center}
          x2={x}
          y2={y}
          stroke="rgba(255,255,255,0.14)"
          strokeWidth={0.75}
        />
      ))}
    </>
  );
});

type ShapeProps = {
  points: Point[];
  fill: string;
  stroke: string;
  /**
   * Left out, the outline is solid.
   */
  dashes?: string;
  dotRadius: number;
};

/**
 * Fewer than three points enclose no area, so only their dots are drawn.
 */
const Shape = memo(function Shape({ points, fill, stroke, dashes, dotRadius }: ShapeProps) {
  return (
    <>
      {points.length >= 3 && (
        <Polygon
          points={pointList(points)}
          fill={fill}
          stroke={stroke}
          strokeWidth={2}
          strokeDasharray={dashes}
          strokeLinejoin="round"
        />
      )}
      {points.map(({ x, y }, index) => (
        <Circle key={index} cx={x} cy={y} r={dotRadius} fill={stroke} />
      ))}
    </>
  );
});

const ROOMY_LABELS = { width: 80, size: 11, lines: 1 };
const CROWDED_LABELS = { width: 64, size: 9.5, lines: 2 };

/**
 * Each label's box is centred on its anchor: with a width of 80 and x at 150, it starts at 110. An
 * axis without a mark keeps its label, but dimmed. Font scaling is off because the boxes have a
 * fixed width.
 */
const Labels = memo(function Labels({ axes, layout }: { axes: RadarAxis[]; layout: RadarLayout }) {
  // From the seventh axis on, labels become narrower and smaller but may wrap onto a second line.
  const { width, size, lines } = axes.length <= 6 ? ROOMY_LABELS : CROWDED_LABELS;

  return layout.labels.map(({ x, y }, index) => (
    <Text
      key={index}
      uppercase
      align="center"
      size={size}
      weight={500}
      numberOfLines={lines}
      allowFontScaling={false}
      color={axes[index]?.value == null ? 'rgba(255, 255, 255, 0.38)' : 'rgba(255, 255, 255, 0.85)'}
      style={[styles.label, { width, left: x - width / 2, top: y - 10 }]}
    >
      {axes[index]?.label}
    </Text>
  ));
});

const styles = StyleSheet.create({
  label: { position: 'absolute', letterSpacing: -0.3 },
});
