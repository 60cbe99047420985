import type { Observation } from '@/api-client';
import { ObservationFields } from '@/features/player-file';
import { t, tCode } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { useTornarEnrere } from '@/shell/useTornarEnrere';
import { CrudRow, CrudScreen, CrudSheet, DatePicker, SheetField } from '@/ui';

import { MissingPlayer } from '../players/MissingPlayer';
import { usePlayerComments } from './usePlayerComments';

const FIELD_IDS = {
  category: 'comment-category',
  body: 'comment-body',
  private: 'comment-private',
};

export function AdminPlayerCommentsScreen() {
  const playerId = useIdParam();
  if (playerId === null) return <MissingPlayer title={t('playerComments.title')} />;
  return <PlayerComments playerId={playerId} />;
}

function PlayerComments({ playerId }: { playerId: number }) {
  const page = usePlayerComments(playerId);
  const { name, comments, openSheet } = page;
  const count = comments.length;

  return (
    <CrudScreen
      title={t('playerComments.title')}
      titleTestID="player-comments-title"
      subtitle={t(name ? 'playerComments.subtitle' : 'playerComments.subtitleNoName', {
        name,
        count,
      })}
      onBack={useTornarEnrere(routes.admin.players)}
      onCreate={() => openSheet(null)}
      loading={page.isLoading}
      empty={count === 0}
      emptyText={t('playerComments.empty')}
      sheet={<WriteSheet {...page} />}
    >
      {comments.map((comment, index) => (
        <CrudRow
          key={comment.id}
          title={comment.body}
          meta={commentMeta(comment)}
          metaLines={2}
          last={index === count - 1}
          onPress={() => openSheet(comment)}
          testID={`comment-row-${comment.id}`}
        />
      ))}
    </CrudScreen>
  );
}

function commentMeta({ observation_date, category, author_name, is_private }: Observation) {
  return joinWithDots(
    formatDateDisplay(observation_date),
    tCode('observationCategory', category),
    author_name,
    is_private && t('playerComments.privateBadge'),
  );
}

function WriteSheet({ sheet, isSaving, save }: ReturnType<typeof usePlayerComments>) {
  const { form, editingItem } = sheet;

  return (
    <CrudSheet
      open={sheet.isSheetOpen}
      onOpenChange={sheet.setIsSheetOpen}
      title={t(editingItem ? 'playerComments.editTitle' : 'playerComments.newTitle')}
      saveDisabled={form.body.trim() === ''}
      saving={isSaving}
      onSave={save}
    >
      <ObservationFields
        draft={form}
        onChange={(draft) => sheet.setForm({ ...form, ...draft })}
        testIDs={FIELD_IDS}
      >
        {editingItem ? null : (
          <SheetField label={t('playerComments.date')}>
            <DatePicker
              value={form.observation_date}
              onChange={(date) => sheet.setFormField('observation_date', date)}
              testID="comment-date"
            />
          </SheetField>
        )}
      </ObservationFields>
    </CrudSheet>
  );
}
