/*
 * Renders a feed that mixes observations with comments from evaluations, one row per entry in the
 * order given. An entry's `kind` picks the branch, and both branches end in the same `Comment`
 * card, so the two sorts differ only in what they pass to it.
 */
import type { Observation } from '@/api-client';
import { t, tCode } from '@/i18n';
import { formatDate } from '@/lib/dates';
import { capitalize } from '@/lib/text';
import { Card, Eyebrow, Row, Text } from '@/ui';

import { LinkableRow } from '../frame/LinkableScreen';
import type { FeedEntry } from './commentFeed';

type Props = { feed: FeedEntry[]; highlightKey: string | undefined };

export function FeedRows({ feed, highlightKey }: Props) {
  // Without a `highlightKey` no row is marked. The prefix by kind keeps test ids apart when an
  // observation and an evaluation share an id: 'obs-comment-7' and 'eval-comment-7'.
  return feed.map((entry) => (
    <LinkableRow
      key={entry.key}
      actiu={entry.key === highlightKey}
      testID={`${entry.kind === 'observation' ? 'obs' : 'eval'}-comment-${entry.id}`}
    >
      {entry.kind === 'observation' ? (
        <ObservationRow observation={entry.observation} />
      ) : (
        <Comment
          label={t('stats.fromEvaluation')}
          date={entry.date}
          body={entry.body}
          author={entry.author}
        />
      )}
    </LinkableRow>
  ));
}

function ObservationRow({ observation }: { observation: Observation }) {
  const category = observation.category ?? '';

  // A category 'general' is looked up as 'categoryGeneral'. An author without a name appears as
  // the id, such as '#12', or as a bare '#' when the id is missing too.
  return (
    <Comment
      label={tCode('stats', `category${capitalize(category)}`, category)}
      isPrivate={observation.is_private}
      date={observation.observation_date}
      body={observation.body}
      author={observation.author_name ?? `#${observation.author_id ?? ''}`}
    />
  );
}

type CommentProps = {
  label: string;
  /**
   * Evaluation comments leave this out, so they carry no private note.
   */
  isPrivate?: boolean;
  date: string;
  body: string;
  author: string;
};

function Comment({ label, isPrivate, date, body, author }: CommentProps) {
  return (
    <Card gap="sm">
      <Row reflow>
        <Row flex wrap gap="xs">
          <Eyebrow tone="accent">{label}</Eyebrow>
          {isPrivate ? (
            <Text variant="caption" tone="warning">
              · {t('stats.privateNote')}
            </Text>
          ) : null}
        </Row>
        <Text variant="caption">{formatDate(date)}</Text>
      </Row>
      <Text>{body}</Text>
      <Text variant="caption" tone="tertiary">
        — {author}
      </Text>
    </Card>
  );
}
