/*
 * Puts the statistics tab of a player together from what one hook delivers. With an evaluation to
 * show it renders the marks, the comparison, the details and the comments, and otherwise a notice
 * with whatever comments there are. The comment sheet and the tier celebration are siblings of
 * that body, so they don't depend on which of the two is drawn. The only state kept here is
 * whether the sheet is open and which celebration was dismissed.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import type { Evaluation } from '@/api-client';
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { useCanAccess } from '@/shell/roles';
import { routes } from '@/shell/routes';
import { Button, Column, EmptyState, ListCard, ListRow, Section, Text, tierColor } from '@/ui';

import { TierUpOverlay } from '../charts/TierUpOverlay';
import { ComentariSheet } from '../comments/ComentariSheet';
import { FeedRows } from '../comments/FeedRows';
import { LinkableScreen } from '../frame/LinkableScreen';
import { CompareBlock } from './CompareBlock';
import { EvaluationDetails } from './EvaluationDetails';
import { EvaluationMarks } from './EvaluationMarks';
import { overallOf, tierUpOf, trendOf } from './statsRules';
import { useStats, type Stats } from './useStats';

export function StatsScreen() {
  const stats = useStats();
  const { playerId, scored, comparison } = stats;
  const { shown } = comparison;
  // The hook stands first, so that it runs on every render whatever the id is. Without a positive
  // id there is no player to evaluate or comment on, and the staff controls stay hidden.
  const isStaff = useCanAccess(['admin', 'coach']) && playerId > 0;
  const [isCommenting, setIsCommenting] = useState(false);
  // Holds the key of the celebration and not a plain flag. Returning to the same evaluation stays
  // quiet, while a rise with another key can still be celebrated.
  const [dismissedTierUp, setDismissedTierUp] = useState<string | null>(null);
  // Goes by the evaluation selected as A, so the celebration belongs to what is on the screen.
  const tierUp = tierUpOf(playerId, scored, comparison.a);
  // The props common to both bodies.
  const body = { stats, isStaff, onComment: () => setIsCommenting(true) };

  return (
    <Column flex gap="none">
      <LinkableScreen loading={stats.isLoading} loadingTestID="stats-loading">
        {shown ? <Evaluated {...body} evaluation={shown} /> : <NotEvaluated {...body} />}
      </LinkableScreen>
      <ComentariSheet open={isCommenting} onOpenChange={setIsCommenting} playerId={playerId} />
      {shown && tierUp && tierUp.key !== dismissedTierUp ? (
        <TierUpOverlay
          tierLabel={tierUp.label}
          tierColor={tierColor(Math.round(overallOf(shown)))}
          onDismiss={() => setDismissedTierUp(tierUp.key)}
        />
      ) : null}
    </Column>
  );
}

type BodyProps = { stats: Stats; isStaff: boolean; onComment: () => void };

/**
 * Drawn once there is an evaluation to show. The compare block is passed as a child of the marks,
 * which puts it between the card and the skill blocks without making it anew on each frame of the
 * entrance. The trend is worked out from the whole scored list, so it doesn't change with the
 * selection.
 */
function Evaluated({
  stats,
  isStaff,
  onComment,
  evaluation,
}: BodyProps & { evaluation: Evaluation }) {
  const { playerId, player, evaluationCount, scored, comparison, feed, highlightKey } = stats;
  const name = fullName(player);
  // A single evaluation has nothing to be compared with, so both the compare block and the history
  // row wait for a second one.
  const hasHistory = evaluationCount > 1;
  const countText = `${evaluationCount} avaluacions`;

  return (
    <>
      {name ? <Text variant="title">{name}</Text> : null}
      {isStaff && <BotoNovaAvaluacio playerId={playerId} />}
      <EvaluationMarks
        evaluation={evaluation}
        compared={comparison.compared}
        position={player?.position?.short_name}
        trend={trendOf(scored)}
      >
        {hasHistory && <CompareBlock scored={scored} comparison={comparison} count={countText} />}
      </EvaluationMarks>
      <EvaluationDetails evaluation={evaluation} position={player?.position?.name} />
      {hasHistory && (
        <ListRow card icon="bar-chart-2" title="Historial d'avaluacions" sub={countText} />
      )}
      <Section
        title={t('stats.observations')}
        action={isStaff && <CommentButton small onPress={onComment} testID="stats-comment-cta" />}
        testID="section-observations"
      >
        {feed.length === 0 && <ListCard emptyText={stats.emptyFeedText} />}
        <FeedRows feed={feed} highlightKey={highlightKey} />
      </Section>
    </>
  );
}

/**
 * Covers two cases: no scored evaluation at all, and one that is listed but whose detail is
 * missing. The second gets an alert icon and the load error, so that nobody is told there are no
 * evaluations when there are.
 */
function NotEvaluated({ stats, isStaff, onComment }: BodyProps) {
  const { playerId, scored, feed, highlightKey } = stats;
  // With a scored evaluation in the list, it is its detail that did not come.
  const notice = (
    <EmptyState
      compact
      icon={scored.length > 0 ? 'alert-circle' : 'bar-chart-2'}
      text={t(scored.length > 0 ? 'common.loadError' : 'stats.noEvaluations')}
      testID="stats-no-evaluations"
    />
  );

  // The notice is drawn once, either alone at the top or under the comments when the feed has
  // some.
  return (
    <>
      {feed.length === 0 && notice}
      {isStaff && (
        <Column>
          <BotoNovaAvaluacio playerId={playerId} />
          <CommentButton onPress={onComment} testID="stats-comment-cta-empty" />
        </Column>
      )}
      {feed.length > 0 && (
        <Section title={t('stats.observations')}>
          <FeedRows feed={feed} highlightKey={highlightKey} />
          {notice}
        </Section>
      )}
    </>
  );
}

/**
 * Pushes the form on top of this screen, which stays mounted beneath it. Going back therefore
 * finds the mark already counted up.
 */
function BotoNovaAvaluacio({ playerId }: { playerId: number }) {
  return (
    <Button
      full
      icon="plus"
      onPress={() => router.push(routes.players.evaluate(playerId))}
      testID="stats-evaluate-cta"
    >
      {t('stats.newEvaluation')}
    </Button>
  );
}

type CommentButtonProps = { small?: boolean; onPress: () => void; testID: string };

/**
 * Small in the section header, and full width with the medium size when the flag is left out.
 */
function CommentButton({ small, ...button }: CommentButtonProps) {
  return (
    <Button
      variant="outline"
      icon="message-square"
      size={small ? 'sm' : 'md'}
      full={!small}
      {...button}
    >
      {t('playerComments.newTitle')}
    </Button>
  );
}
