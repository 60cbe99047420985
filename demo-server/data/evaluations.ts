/*
 * Seeds the evaluation items, the players' evaluations and the coaches' observations. Scores are
 * computed from a chosen level by `scoresAround`, which refers to the standard items by position,
 * so the item list and `STRENGTHS` must keep the same order and length. Dates count back from the
 * demo clock, which keeps the history recent whenever the data is seeded.
 */
import type { EvaluationScore, ObservationCategory } from '@/api-client';

import { timestampOf } from '../core/clock';
import { numbered, type Row } from '../core/table';
import type { Db } from '../db';
import { EVALUATION_ITEM, PLAYER, SEASON, USER } from '../ids';

export type EvaluationItemRow = Row & {
  name: string;
  label: string;
  group: 'physical' | 'technical';
  description: string | null;
  sort_order: number;
  is_active: boolean;
  is_system: boolean;
};

export function seedEvaluationItems(): EvaluationItemRow[] {
  const labels = {
    acceleration: 'Acceleració',
    speed: 'Velocitat',
    coordination: 'Coordinació',
    duels: 'Duels',
    direction_changes: 'Canvis de direcció',
    ball_control: 'Control',
    passing: 'Passada',
    dribbling: 'Conducció',
    dribble_control: 'Regat',
    finishing: 'Finalització',
  };
  // Ids follow the order of the keys in `labels`. The first five, up to `direction_changes`, are
  // physical; `ball_control` is number 6 and starts the technical ones.
  const standard = Object.entries(labels).map(([name, label], index): EvaluationItemRow => ({
    id: index + 1,
    name,
    label,
    group: index < 5 ? 'physical' : 'technical',
    description: null,
    sort_order: index + 1,
    is_active: true,
    is_system: true,
  }));
  // The academy's own items take their id as sort order too. Those ids must be above 10, or they
  // would collide with the standard items.
  const own = (id: number) => ({ id, sort_order: id, description: null, is_system: false });
  const { vision, stamina } = EVALUATION_ITEM;
  return [
    ...standard,
    { ...own(vision), name: 'visio', label: 'Visió de joc', group: 'technical', is_active: true },
    {
      ...own(stamina),
      name: 'resistencia',
      label: 'Resistència',
      group: 'physical',
      is_active: false,
    },
  ];
}

export type EvaluationRow = Row & {
  player_id: number;
  season_id: number;
  evaluation_date: string;
  evaluated_by: number;
  is_published: boolean;
  notes: string | null;
  /** The overall score is their mean. */
  scores: EvaluationScore[];
  /** Answered in the older shape, without `items`. */
  is_flat?: boolean;
  created_at: string;
};

/** How far each standard item stands from a child's level. They add up to nothing. */
const STRENGTHS = [9, 14, -3, -12, 2, 6, 11, -5, -8, -14];

/**
 * Adds a ripple of -4 to 4 to each strength, shifted by `turn`. Over ten items each ripple value
 * occurs twice and cancels out, so the mean is exactly `level`. With level 44 and turn 112, the
 * first item gets 44 + 9 + 0 = 53 and the second 44 + 14 + 2 = 60. `turn` must not be negative,
 * since `%` would then give negative remainders.
 */
function scoresAround(level: number, turn: number): EvaluationScore[] {
  return STRENGTHS.map((strength, index) => ({
    item_id: index + 1,
    score: level + strength + (((index + turn) % 5) - 2) * 2,
  }));
}

export function seedEvaluations({ clock }: Db): EvaluationRow[] {
  // A null level means no scores, for an evaluation that only has notes. `fields` comes last, so
  // it can also supply a hand-made score list in place of the empty one.
  const evaluation = (
    player_id: number,
    daysAgo: number,
    level: number | null,
    fields: Partial<EvaluationRow> = {},
  ) => ({
    player_id,
    season_id: SEASON.current,
    evaluation_date: clock.day(-daysAgo),
    evaluated_by: USER.coach,
    is_published: true,
    notes: null,
    scores: level === null ? [] : scoresAround(level, daysAgo),
    created_at: timestampOf(clock.day(-daysAgo), '19:40'),
    ...fields,
  });
  // Player 1's oldest evaluation includes the inactive stamina item, so old scores can refer to an
  // item no longer in use. That eleventh score also lifts the mean from 35 to 392 / 11, about
  // 35.6.
  return numbered([
    evaluation(PLAYER.pau, 112, 44, { is_flat: true }),
    evaluation(PLAYER.pau, 98, 47),
    evaluation(PLAYER.pau, 84, 51, { evaluated_by: USER.otherCoach }),
    evaluation(PLAYER.pau, 71, 49),
    evaluation(PLAYER.pau, 60, null, { notes: "S'ha adaptat molt bé al grup nou." }),
    evaluation(PLAYER.pau, 49, 53),
    evaluation(PLAYER.pau, 37, 56),
    evaluation(PLAYER.pau, 21, 58, { notes: 'Torna de la lesió amb moltes ganes.' }),
    evaluation(PLAYER.pau, 5, 66, {
      notes: 'Ha fet un salt en velocitat i en passada. Ara toca treballar la definició.',
    }),
    evaluation(PLAYER.laia, 30, 72, { notes: 'Molt coordinada per a la seva edat.' }),
    evaluation(PLAYER.laia, 2, 75, { is_published: false }),
    evaluation(1, 90, null, {
      scores: [...scoresAround(35, 0), { item_id: EVALUATION_ITEM.stamina, score: 42 }],
    }),
    evaluation(1, 45, 55),
    evaluation(1, 3, 74, { is_published: false }),
  ]);
}

export type ObservationRow = Row & {
  player_id: number;
  /**
   * Null when the observation stands apart from any evaluation, as all the seeded ones do.
   */
  evaluation_id: number | null;
  category: ObservationCategory;
  body: string;
  is_private: boolean;
  observation_date: string;
  author_id: number;
  created_at: string;
};

export function seedObservations({ clock }: Db): ObservationRow[] {
  const comments: [playerId: number, daysAgo: number, ObservationCategory, body: string][] = [
    [PLAYER.pau, 7, 'technical', 'Ja controla orientat amb totes dues cames. Molt bona sessió.'],
    [PLAYER.pau, 14, 'physical', 'Encara protegeix el turmell als duels. No el forcem.'],
    [PLAYER.pau, 28, 'mental', "Anima els companys quan l'exercici no surt a la primera."],
    [PLAYER.laia, 8, 'tactical', 'Comença a aixecar el cap abans de rebre la pilota.'],
  ];
  // Privacy follows the category, so only the remark about Pau's ankle is private. Changing a
  // comment's category can therefore change whether it is private.
  return numbered(
    comments.map(([player_id, daysAgo, category, body]) => ({
      player_id,
      evaluation_id: null,
      category,
      body,
      is_private: category === 'physical',
      observation_date: clock.day(-daysAgo),
      author_id: USER.coach,
      created_at: timestampOf(clock.day(-daysAgo), '19:15'),
    })),
  );
}
