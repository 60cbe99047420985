/*
 * Lists the comments about a player and opens a sheet to write or edit one. The id from the route
 * is checked first; then usePlayerComments loads the data and owns the editor, and its result
 * feeds both the list and the sheet. The create button goes through openNew and a row through
 * editor.openFor. Whether the editor holds an item then decides the sheet's title and its date
 * field.
 */
import type { Observation } from '@/api-client';
import { ObservationFields } from '@/features/player-file';
import { t, tCode } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { useTornarEnrere } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { CrudListScreen, CrudRow, CrudSheet, DatePicker, SheetField } from '@/ui';

import { MissingPlayer } from '../players/MissingPlayer';
import { usePlayerComments } from './usePlayerComments';

/**
 * The category id serves as a prefix for its options, as in "comment-category-mental".
 */
const FIELD_IDS = {
  category: 'comment-category',
  body: 'comment-body',
  private: 'comment-private',
};

export function AdminPlayerCommentsScreen() {
  const playerId = useIdParam();
  // Without an id there is nothing to query. The hook that loads the comments sits in a component
  // of its own because hooks may not follow a conditional return.
  if (playerId === null) return <MissingPlayer title={t('playerComments.title')} />;
  // The key remounts the component when the id changes, so a draft begun for one player cannot
  // carry over to another.
  return <PlayerComments key={playerId} playerId={playerId} />;
}

function PlayerComments({ playerId }: { playerId: number }) {
  const page = usePlayerComments(playerId);
  // The name is undefined until the player's details arrive, hence the second wording of the
  // subtitle without it.
  const { name, comments, editor } = page;
  const count = comments.length;

  return (
    <CrudListScreen
      title={t('playerComments.title')}
      titleTestID="player-comments-title"
      subtitle={t(name ? 'playerComments.subtitle' : 'playerComments.subtitleNoName', {
        name,
        count,
      })}
      onBack={useTornarEnrere(routes.admin.players)}
      onCreate={page.openNew}
      loading={page.isLoading}
      emptyText={t('playerComments.empty')}
      sheet={<WriteSheet {...page} />}
      items={comments}
      renderItem={(comment) => (
        <CrudRow
          title={comment.body}
          meta={commentMeta(comment)}
          metaLines={2}
          last
          onPress={() => editor.openFor(comment)}
          testID={`comment-row-${comment.id}`}
        />
      )}
    />
  );
}

/**
 * A public comment passes false instead of the badge and shows just the other parts, as in
 * "21/11/2026 · Mental · Montse".
 */
function commentMeta({ observation_date, category, author_name, is_private }: Observation) {
  return joinWithDots(
    formatDateDisplay(observation_date),
    tCode('observationCategory', category),
    author_name,
    is_private && t('playerComments.privateBadge'),
  );
}

function WriteSheet({ editor }: ReturnType<typeof usePlayerComments>) {
  // Saving is disabled for a body of blanks, because the save trims it and would send an empty
  // text. The date can be picked for a new comment only, as an update does not send it.
  const { form, item, change } = editor;

  return (
    <CrudSheet
      {...editor.sheet}
      title={t(item ? 'playerComments.editTitle' : 'playerComments.newTitle')}
      saveDisabled={form.body.trim() === ''}
    >
      <ObservationFields draft={form} onChange={change} testIDs={FIELD_IDS}>
        {item ? null : (
          <SheetField label={t('playerComments.date')}>
            <DatePicker
              value={form.observation_date}
              onChange={(observation_date) => change({ observation_date })}
              testID="comment-date"
            />
          </SheetField>
        )}
      </ObservationFields>
    </CrudSheet>
  );
}
