/*
 * Checks the plain functions behind the statistics tab with tables of small inputs: tiers and
 * colours, the trend, the celebration, the comment feed with its links, and the geometry of the
 * charts. No screen is rendered. Evaluations and observations are cast from partial objects, so
 * each holds just the fields its rule needs.
 */
import type { Evaluation, Observation } from '@/api-client';
import { tierBadge } from '@/lib/scoreTiers';
import { T, tierColor } from '@/ui';

import { lighten, radarColor, radarLayout, sparklinePoints } from '../charts/geometry';
import { commentFeed } from '../comments/commentFeed';
import { objectiuStats, tierUpOf, trendOf } from './statsRules';

/** Newest first, with ids from 1. */
const scoredAs = (...marks: (number | string)[]) =>
  marks.map((overall_score, index) => ({ id: index + 1, overall_score }) as Evaluation);

// The borders of tier and colour don't coincide: 60 starts a new tier in the same colour, and 71 a
// new colour in the same tier.
test.each([
  [39, 'Bronze', T.red],
  [40, 'Plata', T.orange],
  [60, 'Or', T.orange],
  [70, 'Or', T.orange],
  [71, 'Or', T.teal],
  [80, 'Diamant', T.teal],
])('a mark of %i is %s, in %s', (mark, label, color) => {
  expect([tierBadge(mark).label, tierColor(mark)]).toEqual([label, color]);
});

// Marks come in newest first and the values go out oldest first. One mark gives no trend, a mark
// may be a string, and of seven marks the latest six are kept. From 61 to 58.5 the text is -2.5.
test.each([
  [[70], null],
  [[60, 60], { values: [60, 60], text: '0.0', isFalling: false }],
  [['58.5', 61], { values: [61, 58.5], text: '-2.5', isFalling: true }],
  [[7, 6, 5, 4, 3, 2, 1], { values: [2, 3, 4, 5, 6, 7], text: '+1.0', isFalling: false }],
])('the trend of %j', (marks, trend) => {
  expect(trendOf(scoredAs(...marks))).toEqual(trend);
});

// Only the newest evaluation can be celebrated, and only for a higher tier than the one before: 62
// after 58 passes the border at 60. A mark of 79.6 after 70 earns nothing, nor does a first mark,
// however high.
test.each([
  [[62, 58], '1', { key: '7:1', label: 'Or' }],
  [[62, 58], '2', null],
  [[79.6, 70], '1', null],
  [[58, 62], '1', null],
  [[90], '1', null],
])('the celebration for %j while evaluation %s is shown', (marks, shownId, tierUp) => {
  expect(tierUpOf(7, scoredAs(...marks), shownId)).toEqual(tierUp);
});

// The first evaluation has a score of 0, which still counts as scored, so its note stays out of
// the feed. The third is unscored, but its note is blank.
describe('the comments', () => {
  const feed = commentFeed(
    [
      { id: 1, observation_date: '2025-03-01' },
      { id: 2, observation_date: '2025-03-05' },
    ] as Observation[],
    [
      { id: 1, evaluation_date: '2025-03-09', overall_score: 0, notes: 'Amb nota' },
      { id: 2, evaluation_date: '2025-03-05', overall_score: null, notes: ' Bé ' },
      { id: 3, evaluation_date: '2025-03-04', notes: '  ' },
    ] as Evaluation[],
  );

  test('take in the notes of unscored evaluations, behind the observations of their day', () => {
    expect(feed.map(({ key }) => key)).toEqual(['obs-2', 'eval-2', 'obs-1']);
  });

  // The comment wins when a link names both and it is in the feed. An unknown one, 99, gives way
  // to the evaluation. An evaluation without a score can't be selected, so its note is
  // highlighted, or nothing if it has none.
  test.each([
    [1, 2, { highlightKey: 'obs-2' }],
    [1, 99, { selectId: 1 }],
    [2, null, { highlightKey: 'eval-2' }],
    [3, null, {}],
    [null, null, {}],
  ])('a link to evaluation %s and observation %s gives %j', (evalId, obsId, target) => {
    expect(objectiuStats({ evalId, obsId }, scoredAs(60), feed)).toEqual(target);
  });
});

describe('the charts', () => {
  // At progress 0.5 a mark of 100 lies 50 above the centre at 132, 132. The 150 is clamped and
  // lies just as far to the right, the null leaves no point, and 50 lies 25 to the left.
  test('the radar runs clockwise from the top, skips unmarked axes and clamps the rest', () => {
    const shape = radarLayout(4, 200).shapeOf([100, 150, null, 50], 0.5);
    expect(shape.map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual([
      [132, 82],
      [182, 132],
      [107, 132],
    ]);
    expect([5, 7].map((axes) => radarLayout(axes, 220).side)).toEqual([284, 308]);
  });

  // The four marks average 50. Counting the null as 0 would give 40.
  test('its colour follows the mean of the marked axes', () => {
    const color = radarColor([80, 60, null, 40, 20].map((value) => ({ value })));
    expect([color, lighten(color)]).toEqual(['#FF8500', 'rgb(255, 248, 115)']);
  });

  // The points are spread evenly over a width of 80, and a smaller y is higher up. The lowest mark
  // lies at 22 and the highest at 2, so 60 between 50 and 70 falls on 12. A single mark makes no
  // line.
  test.each([
    [[60], []],
    [
      [60, 60],
      [
        [0, 22],
        [80, 22],
      ],
    ],
    [
      [50, 70, 60],
      [
        [0, 22],
        [40, 2],
        [80, 12],
      ],
    ],
  ])('the sparkline of %j', (values, points) => {
    expect(sparklinePoints(values).map(({ x, y }) => [x, y])).toEqual(points);
  });
});
