import { useMemo, type ReactNode } from 'react';

import type { Evaluation } from '@/api-client';
import { eixosDeGrup, grupsPresents } from '@/lib/evaluationItems';

import { useEntranceProgress } from '../charts/useEntranceProgress';
import { OverallCard } from './OverallCard';
import { SkillBlock } from './SkillBlock';
import type { Trend } from './statsRules';

const ENTRANCE_MS = 800;

type Props = {
  evaluation: Evaluation;
  compared: Evaluation | undefined;
  position: string | undefined;
  trend: Trend | null;
  /** Stands between the card and the skill blocks. */
  children: ReactNode;
};

/** All that grows when an evaluation is shown, so that the rest is not drawn again on each frame. */
export function EvaluationMarks({ compared, children, ...card }: Props) {
  const { evaluation } = card;
  const progress = useEntranceProgress(ENTRANCE_MS, [evaluation.id]);
  const groups = useMemo(
    () =>
      grupsPresents(evaluation, compared).map((group) => ({
        group,
        axes: eixosDeGrup(group, evaluation, compared),
      })),
    [evaluation, compared],
  );

  return (
    <>
      <OverallCard {...card} progress={progress} />
      {children}
      {groups.map(({ group, axes }) => (
        <SkillBlock key={group} group={group} axes={axes} progress={progress} />
      ))}
    </>
  );
}
