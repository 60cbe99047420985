/*
 * Lists a player's media: a card for the individual material on top, then one card per session,
 * each with its counts by kind. Everything comes from the summary passed in, and opening a card
 * only calls back to the parent, which changes the view. One filter over the counts decides both
 * which numbers a card shows and whether there is individual material at all.
 */
import type { ReactNode } from 'react';

import type { MediaCounts, PlayerMediaSummary, SessionMediaCounts } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import {
  Card,
  ChevR,
  Column,
  EmptyState,
  Eyebrow,
  IconBox,
  type IconName,
  IconText,
  Row,
  ScreenList,
  Text,
} from '@/ui';

/**
 * The order here is the order of the counts on a card. Each `kind` is also the field read from the
 * counts, so it must match a name in `MediaCounts`.
 */
const KINDS = [
  { kind: 'photos', icon: 'image', labelKey: 'media.upload.photos' },
  { kind: 'videos', icon: 'video', labelKey: 'media.upload.video' },
  { kind: 'documents', icon: 'file-text', labelKey: 'media.upload.documents' },
] as const;

/**
 * A missing count is treated like zero: with 3 photos, 0 videos and no documents field, only the
 * photos are left.
 */
function kindsIn(counts: MediaCounts) {
  return KINDS.filter(({ kind }) => (counts[kind] ?? 0) > 0);
}

type MaterialListProps = {
  /**
   * Null and undefined both show as no material, with the heading and the empty text still in
   * place.
   */
  summary: PlayerMediaSummary | null | undefined;
  canManage: boolean;
  onOpenIndividual: () => void;
  /**
   * Gets the whole session row and not just its id, so the parent can title the next view without
   * another request.
   */
  onOpenSession: (session: SessionMediaCounts) => void;
};

export function MaterialList({
  summary,
  canManage,
  onOpenIndividual,
  onOpenSession,
}: MaterialListProps) {
  const individual = summary?.individual ?? {};
  // Someone who cannot manage sees the individual card only if it holds something. A manager sees
  // it even when empty, with an explaining line, since it is the way into the folders where the
  // first item is added.
  const hasIndividual = kindsIn(individual).length > 0;

  // The sessions are checked to be an array, so a summary without them gives an empty list.
  return (
    <ScreenList
      data={Array.isArray(summary?.sessions) ? summary.sessions : []}
      keyExtractor={({ session_id }) => String(session_id)}
      ListHeaderComponent={
        <Column gap="xl">
          {hasIndividual || canManage ? (
            <MaterialCard
              icon="user"
              title={t('media.individual')}
              sub={hasIndividual ? undefined : t('media.individualSub')}
              counts={individual}
              testID="media-individual"
              onPress={onOpenIndividual}
            />
          ) : null}
          <Eyebrow role="heading">{t('media.sessionsEyebrow')}</Eyebrow>
        </Column>
      }
      ListEmptyComponent={<EmptyState icon="calendar" text={t('media.noSessionMedia')} />}
      renderItem={({ item }) => (
        <MaterialCard
          icon="image"
          title={item.activity_name}
          sub={formatDayDate(item.session_date)}
          counts={item}
          testID={`media-session-${item.session_id}`}
          onPress={() => onOpenSession(item)}
        />
      )}
    />
  );
}

type MaterialCardProps = {
  icon: IconName;
  title: ReactNode;
  sub?: string;
  /**
   * A session row carries its own counts and is passed here as it is.
   */
  counts: MediaCounts;
  onPress: () => void;
  testID: string;
};

/**
 * What is left in `card` is the press handler and the test id, and both go straight to the card.
 */
function MaterialCard({ icon, title, sub, counts, ...card }: MaterialCardProps) {
  return (
    <Card {...card} row gap="md" pad={14} pressedOpacity={0.7}>
      <IconBox icon={icon} size={40} />
      <Column flex gap="xxs">
        <Text variant="strong" numberOfLines={1}>
          {title}
        </Text>
        {sub ? <Text variant="caption">{sub}</Text> : null}
        <Counts counts={counts} />
      </Column>
      <ChevR />
    </Card>
  );
}

function Counts({ counts }: { counts: MediaCounts }) {
  const kinds = kindsIn(counts);
  // Leaves no empty row, and so no stray gap, under the title.
  if (kinds.length === 0) return null;
  // Only an icon and a number can be seen, so the kind is put into words for screen readers, such
  // as the photos label followed by "3".
  return (
    <Row reflow gap="md">
      {kinds.map(({ kind, icon, labelKey }) => (
        <IconText key={kind} icon={icon} aria-label={`${t(labelKey)}: ${counts[kind]}`}>
          {counts[kind]}
        </IconText>
      ))}
    </Row>
  );
}
