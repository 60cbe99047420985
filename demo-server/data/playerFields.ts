import type { Row } from '../core/table';
import { EVALUATION_ITEM } from '../ids';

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

type PlayerFieldLabelRow = Row & { field_key: string; label: string | null; is_visible: boolean };

export function seedPlayerFieldLabels(): PlayerFieldLabelRow[] {
  return ['category', 'position', 'dominant_foot', 'nationality'].map((field_key, index) => ({
    id: index + 1,
    field_key,
    label: null,
    is_visible: true,
  }));
}
