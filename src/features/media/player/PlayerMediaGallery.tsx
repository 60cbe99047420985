/*
 * Switches between three views of a player's media: the list of material, the individual folders,
 * and the assets of one session. A single state value picks the view, and the bar above the two
 * inner views sets it back to the list. The summary query lives above that switch, so coming back
 * to the list reuses what it has already loaded.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { SessionMediaCounts } from '@/api-client';
import { t } from '@/i18n';
import { formatDayDate } from '@/lib/dates';
import { playerMediaSummaryQuery } from '@/queries/media';
import { Column, LoadingState } from '@/ui';

import { MediaBrowser } from '../browser/MediaBrowser';
import { Crumb } from './Crumb';
import { MaterialList } from './MaterialList';
import { SessionAssets } from './SessionAssets';

type PlayerMediaGalleryProps = {
  /** Without a child nothing is requested, and the list shows as empty. */
  playerId: number | null;
  canManage: boolean;
};

/** A child's own folders and the material of their sessions. It scrolls by itself and fills its parent. */
export function PlayerMediaGallery({ playerId, canManage }: PlayerMediaGalleryProps) {
  // The key gives each child a fresh gallery. Without it, a change of child would keep the open
  // view and show the previous child's session under the new id.
  return <Gallery key={playerId} playerId={playerId} canManage={canManage} />;
}

function Gallery({ playerId, canManage }: PlayerMediaGalleryProps) {
  // An open session is stored as its own row, which supplies both the title and the date of the
  // bar.
  const [view, setView] = useState<'list' | 'individual' | SessionMediaCounts>('list');
  const summary = useQuery(playerMediaSummaryQuery(playerId));
  const showList = () => setView('list');

  if (view === 'individual') {
    return (
      <Column flex gap="none">
        <Crumb label={t('media.individual')} onBack={showList} />
        <MediaBrowser scope="player" targetId={playerId} canManage={canManage} />
      </Column>
    );
  }
  // With no player id a session cannot be opened, and the list is shown instead. The check also
  // narrows the id to a number for `SessionAssets`.
  if (view !== 'list' && playerId !== null) {
    const date = formatDayDate(view.session_date);
    return (
      <Column flex gap="none">
        <Crumb label={view.activity_name ?? ''} sub={date} onBack={showList} />
        <SessionAssets playerId={playerId} sessionId={view.session_id} />
      </Column>
    );
  }
  // Comes after the inner views, so they do not wait for the summary.
  if (summary.isLoading) return <LoadingState />;
  return (
    <MaterialList
      summary={summary.data}
      canManage={canManage}
      onOpenIndividual={() => setView('individual')}
      onOpenSession={setView}
    />
  );
}
