/*
 * Draws one evaluation as a card with its score, date, author and publication state. It decides
 * nothing itself: pressing the card calls onEdit, while a long press and the bin button both call
 * onDelete, so the caller has to ask for confirmation.
 */
import { StyleSheet } from 'react-native';

import type { Evaluation } from '@/api-client';
import { t } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { formatOvr } from '@/lib/marks';
import { joinWithDots } from '@/lib/text';
import {
  Badge,
  Card,
  Column,
  Eyebrow,
  FixedRoom,
  IconButton,
  radius,
  Row,
  Text,
  tierColor,
  withAlpha,
} from '@/ui';

type Props = { evaluation: Evaluation; onEdit: () => void; onDelete: () => void };

/**
 * The date is formatted once and used twice: as the title, and in the bin button's label, which
 * tells the buttons of different rows apart.
 */
export function EvaluationRow({ evaluation, onEdit, onDelete }: Props) {
  const { id, is_published } = evaluation;
  const date = formatDate(evaluation.evaluation_date);

  return (
    // A link and not a button: the browser allows no button inside another.
    <Card
      row
      gap="md"
      role="link"
      pressedOpacity={0.85}
      onPress={onEdit}
      onLongPress={onDelete}
      testID={`eval-row-${id}`}
    >
      <FixedRoom>
        <ScoreBox overall={evaluation.overall_score} />
      </FixedRoom>
      <Column flex gap="xs">
        <Text variant="strong">{date}</Text>
        <Text variant="caption" numberOfLines={1}>
          {byline(evaluation)}
        </Text>
        <Row>
          <Badge tone={is_published ? 'accent' : 'warning'}>
            {t(is_published ? 'stats.published' : 'stats.unpublished').toUpperCase()}
          </Badge>
        </Row>
      </Column>
      <IconButton
        icon="trash-2"
        variant="plain"
        tone="danger"
        label={`${t('common.delete')} ${date}`}
        onPress={onDelete}
        testID={`eval-delete-${id}`}
      />
    </Card>
  );
}

/**
 * Without a name the evaluator's id is shown, so id 7 gives '#7'. The checks against null and for
 * a number, rather than for truth, keep a zero visible: a count of 0 items is still written out.
 */
function byline({ evaluator_name, evaluated_by, item_count }: Evaluation): string {
  return joinWithDots(
    evaluator_name || (evaluated_by != null && `#${evaluated_by}`),
    typeof item_count === 'number' && t('admin.itemsAvaluacio.usageItems', { count: item_count }),
  );
}

/**
 * A missing score takes the colour of 0, but formatOvr gets the value as it is and so can tell it
 * from a real zero.
 */
function ScoreBox({ overall }: { overall: Evaluation['overall_score'] }) {
  const color = tierColor(Number(overall ?? 0));
  return (
    <Column
      gap="none"
      align="center"
      padX="xs"
      padY="sm"
      style={[styles.score, { borderColor: withAlpha(color, 0.33) }]}
    >
      <Text variant="title" weight={700} color={color} numberOfLines={1} adjustsFontSizeToFit>
        {formatOvr(overall)}
      </Text>
      <Eyebrow>{t('stats.overallAbbrev')}</Eyebrow>
    </Column>
  );
}

/**
 * The fixed width lines up the boxes of all rows; a long score shrinks its text to fit instead of
 * widening the box.
 */
const styles = StyleSheet.create({
  score: { width: 56, borderWidth: 1, borderRadius: radius.md },
});
