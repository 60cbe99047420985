/*
 * Draws the screen where a player's skills are marked, with notes and a publish switch. All state
 * lives in useEvaluationForm: fields report typed text through its setters, and the next render
 * brings back rows, marks and flags. The parsed marks feed both the overall mean and the count of
 * rated rows, so the summary follows the typing before anything is saved. Saving goes through
 * form.save, while Back and Cancel call onDone directly and send nothing.
 */
import { t } from '@/i18n';
import { MAX_NOTA } from '@/lib/marks';
import {
  Button,
  Card,
  Column,
  ErrorLine,
  Eyebrow,
  FieldLock,
  Input,
  Row,
  Screen,
  SheetField,
  T,
  Text,
  tierColor,
  ToggleRow,
} from '@/ui';

import { overallOf } from './evaluationRules';
import { SkillBlock } from './SkillBlock';
import { SKILL_GROUPS, skillGroupLabel } from './skillGroups';
import { type EvaluationSubject, useEvaluationForm } from './useEvaluationForm';

type Heading = { title: string; playerName: string };
type Progress = { rated: number; total: number };

/**
 * The rest pattern keeps the two heading texts out of the subject, so the hook receives just what
 * it needs to load and save.
 */
export function EvaluationForm({ title, playerName, ...subject }: EvaluationSubject & Heading) {
  const form = useEvaluationForm(subject);
  // A row counts as rated when its text parses to a number, so a mark of 0 counts and a blank does
  // not. Locked and inactive rows are part of the total too.
  const progress = { rated: form.marks.length, total: form.rows.length };

  return (
    <Screen title={title} onBack={subject.onDone}>
      <Summary
        title={title}
        playerName={playerName}
        overall={overallOf(form.marks)}
        progress={progress}
      />
      <FieldLock value={form.isCreating}>
        {SKILL_GROUPS.map((group) => (
          <SkillBlock
            key={group}
            title={skillGroupLabel(group)}
            rows={form.rows.filter((row) => row.group === group)}
            onMark={form.setMark}
          />
        ))}
        {form.isOutOfRange ? (
          <ErrorLine testID="evaluate-out-of-range">
            {t('stats.scoreOutOfRange', { max: MAX_NOTA })}
          </ErrorLine>
        ) : null}
        <SheetField label={t('stats.evaluationNotes')}>
          <Input
            multiline
            value={form.notes}
            onChangeText={form.setNotes}
            placeholder={t('stats.evaluationNotesPlaceholder')}
            testID="evaluate-notes"
          />
        </SheetField>
        <Card pad={0}>
          <ToggleRow
            last
            label={t('stats.publishToGuardians')}
            sub={t('stats.publishHint')}
            value={form.isPublished}
            onChange={form.setPublished}
            testID="evaluate-publish-toggle"
          />
        </Card>
      </FieldLock>
      <Column>
        <SaveHint isEmpty={form.isEmpty} progress={progress} />
        <Button
          full
          size="lg"
          disabled={form.isEmpty || form.isOutOfRange}
          loading={form.isSaving}
          onPress={form.save}
          testID="evaluate-save-btn"
        >
          {t('stats.saveEvaluation')}
        </Button>
        <Button full variant="ghost" onPress={subject.onDone}>
          {t('common.cancel')}
        </Button>
      </Column>
    </Screen>
  );
}

type SummaryProps = Heading & { overall: number | null; progress: Progress };

/**
 * A null overall means that nothing is marked yet, which differs from a mean of 0. The null test
 * and the ?? keep a lone mark of 0 on show as 0 with its tier colour, where a falsy test would
 * turn it into a dash.
 */
function Summary({ title, playerName, overall, progress }: SummaryProps) {
  return (
    <Card gap="xs">
      <Row reflow gap="md" align="start">
        <Column flex gap="xs">
          <Eyebrow tone="accent">{title}</Eyebrow>
          <Text variant="title" testID="evaluate-player-name">
            {playerName}
          </Text>
        </Column>
        <Column gap="xs" align="end">
          <Eyebrow>{t('stats.overallScore')}</Eyebrow>
          <Text
            variant="display"
            color={overall === null ? T.tTertiary : tierColor(overall)}
            testID="evaluate-overall"
          >
            {overall ?? '—'}
          </Text>
        </Column>
      </Row>
      <Text variant="caption" align="right" testID="evaluate-rated-count">
        {t('stats.ratedCount', progress)}
      </Text>
    </Card>
  );
}

function SaveHint({ isEmpty, progress }: { isEmpty: boolean; progress: Progress }) {
  if (isEmpty) {
    return (
      <Text variant="caption" align="center" testID="evaluate-empty-hint">
        {t('stats.emptyHint')}
      </Text>
    );
  }
  // Zero rated rows can still get here when there are notes: such an evaluation may be saved, so
  // no hint is due. With 11 rows, 2 rated gives the partial hint, and 11 rated gives none.
  if (progress.rated === 0 || progress.rated === progress.total) return null;
  return (
    <Text variant="caption" align="center" testID="evaluate-partial-hint">
      {t('stats.partialHint', progress)}
    </Text>
  );
}
