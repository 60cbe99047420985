export type EvaluationGroup = 'physical' | 'technical';

export type EvaluationItem = {
  id: number;
  name: string;
  label: string;
  group: EvaluationGroup;
  description?: string | null;
  sort_order: number;
  is_active: boolean;
  /** A system item cannot be deleted. */
  is_system: boolean;
  usage_count?: number | null;
};

export type EvaluationItemsMeta = { max_active_per_group?: number | null };

export type EvaluationItemBody = Pick<EvaluationItem, 'label' | 'is_active' | 'description'> & {
  /** Null when what was typed is no number. */
  sort_order: number | null;
  /** Chosen on creation, and fixed from then on. */
  group?: EvaluationGroup;
};

export type EvaluationMark = Pick<EvaluationItem, 'name' | 'label' | 'group' | 'sort_order'> & {
  item_id: number;
  /** 0 to 100, or null when the item was not marked. */
  score: number | null;
};

export type StandardItemName =
  | 'acceleration'
  | 'speed'
  | 'coordination'
  | 'duels'
  | 'direction_changes'
  | 'ball_control'
  | 'passing'
  | 'dribbling'
  | 'dribble_control'
  | 'finishing';

/** The older shape of the marks, one field per standard item. `items` wins over it. */
export type FlatMarks = Partial<Record<StandardItemName, number | null>>;

export type Evaluation = FlatMarks & {
  id: number;
  player_id: number;
  season_id?: number | null;
  evaluation_date: string;
  /** 0 to 100, possibly as numeric text; null when the evaluation is only a comment. */
  overall_score?: number | string | null;
  is_published: boolean;
  evaluator_name?: string | null;
  /** The evaluator's user id. */
  evaluated_by?: number | null;
  notes?: string | null;
  /** On list rows. */
  item_count?: number | null;
  /** On the detail. */
  items?: EvaluationMark[] | null;
};

export type EvaluationScore = Pick<EvaluationMark, 'item_id' | 'score'>;

export type EvaluationUpdateBody = ({ items: EvaluationScore[] } | FlatMarks) & {
  notes: string | null;
  is_published: boolean;
};

export type EvaluationCreateBody = EvaluationUpdateBody & {
  player_id: number;
  evaluation_date: string;
  /** Always sent as 0. */
  season_id: number;
};
