/*
 * Holds what the user has changed on an evaluation and turns it into a request. Edits are kept
 * apart from the saved values and laid over them at each render, so rows, marks and body are
 * derived afresh and cannot drift apart. The body then goes to useSaveEvaluation, which creates or
 * updates depending on whether evaluationId is null, refreshes the affected queries and reports
 * the outcome.
 */
import { useState } from 'react';

import { type Evaluation, type EvaluationUpdateBody, queryKeys, statsApi } from '@/api-client';
import { t } from '@/i18n';
import { todayLocalISO } from '@/lib/dates';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { isAsSent } from '@/lib/isAsSent';
import { notaForaDeRang } from '@/lib/marks';
import { crossAlert, useAlertingMutation } from '@/ui';

import {
  evaluationBody,
  FACTORY_ITEMS,
  marksOf,
  type SkillItem,
  skillRows,
} from './evaluationRules';

export type EvaluationSubject = {
  playerId: number;
  /** Null for a new evaluation, like `evaluation`. */
  evaluationId: number | null;
  /** As it was when the form opened. */
  evaluation: Evaluation | null;
  /** Undefined when they failed to load. */
  items: readonly SkillItem[] | undefined;
  onDone: () => void;
};

export const EVALUATION_SAVES = 'evaluation';

const CREATED = {
  title: t('stats.evaluationCreatedTitle'),
  message: t('stats.evaluationCreatedBody'),
};
const UPDATED = {
  title: t('stats.evaluationUpdatedTitle'),
  message: t('stats.evaluationUpdatedBody'),
};

export function useEvaluationForm(subject: EvaluationSubject) {
  const { items, evaluation: saved } = subject;
  // Undefined means untouched. Clearing the field stores '', which ?? lets through, so a deleted
  // note does not spring back to the saved one.
  const [typedNotes, setNotes] = useState<string>();
  const notes = typedNotes ?? saved?.notes ?? '';
  const [chosen, setPublished] = useState<boolean>();
  const isPublished = chosen ?? (saved ? Boolean(saved.is_published) : true);
  // By name, so that what was typed survives when the academy's items replace the factory ones.
  const [typed, setTyped] = useState<ReadonlyMap<string, string>>(new Map());

  // Typed text wins over the saved mark, even when it is '', which is how a mark gets removed. A
  // locked row keeps its saved text, because evaluationBody would not send a change to it.
  const rows = skillRows(items ?? FACTORY_ITEMS, saved).map((row) => ({
    ...row,
    text: row.isLocked ? row.text : (typed.get(row.name) ?? row.text),
  }));
  const marks = marksOf(rows);
  const body = evaluationBody({ rows, notes, isPublished });
  const saving = useSaveEvaluation(subject, body);

  return {
    rows,
    marks,
    notes,
    setNotes,
    isPublished,
    setPublished,
    // The map is copied because React skips the render when a state setter gets the same object
    // back.
    setMark: (name: string, text: string) => setTyped((texts) => new Map(texts).set(name, text)),
    isOutOfRange: rows.some(({ text }) => notaForaDeRang(text)),
    isEmpty: marks.length === 0 && notes.trim() === '',
    isSaving: saving.isPending,
    isCreating: saving.isPending && subject.evaluationId === null,
    save: () => saving.mutate(body),
  };
}

function useSaveEvaluation(
  { playerId, evaluationId, onDone }: EvaluationSubject,
  entered: EvaluationUpdateBody,
) {
  const isNew = evaluationId === null;
  const { title, message } = isNew ? CREATED : UPDATED;
  const shownIn = [
    queryKeys.players.evaluations(playerId),
    queryKeys.players.evaluation(playerId, evaluationId ?? undefined),
  ];

  // A failure refreshes the same queries as a success, plus the items, so that a retry starts from
  // what the server has now.
  return useAlertingMutation({
    mutationFn: (body: EvaluationUpdateBody) =>
      isNew
        ? statsApi.createEvaluation({
            player_id: playerId,
            evaluation_date: todayLocalISO(),
            season_id: 0,
            ...body,
          })
        : statsApi.updateEvaluation(playerId, evaluationId, body),
    // A new one is nobody's row yet. An edited one waits for its reload when it is opened again.
    ...(!isNew && {
      subject: EVALUATION_SAVES,
      rowOf: () => evaluationId,
      busy: 'untilAnswered',
    }),
    invalidates: shownIn,
    // An item that it marks may have been deleted since the form opened.
    invalidatesOnFailure: [...shownIn, queryKeys.ref.evaluationItems()],
    lateSuccessAlert: { title, message, buttons: [{ text: 'OK' }] },
    errorAlert: {
      byStatus: isNew ? PERHAPS_DONE : {},
      bareText: false,
      ownMessage: true,
      fallbackText: 'Error',
    },
    // An edit can go on while its save is in flight. If 61 was sent and the field now holds 64, OK
    // leaves the form open so that the 64 is not lost. A new evaluation closes regardless, as
    // isCreating is passed to the field lock during its save.
    onSuccess(_, sent) {
      const isOver = isNew || isAsSent(entered, sent);
      crossAlert(title, message, [{ text: 'OK', onPress: isOver ? onDone : undefined }]);
    },
  });
}
