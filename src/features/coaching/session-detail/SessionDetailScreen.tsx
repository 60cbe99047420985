/*
 * Shows a session and chooses its blocks by role. The summary and banners are for everyone; an
 * administrator also gets editing and, on a cancelled session, the make-up offer. Staff then see
 * the gallery, publishing and attendance roll, while a family sees the attendance card of the
 * child on screen. Loading and failure are settled first, so the blocks can count on having a
 * session.
 */
import { router } from 'expo-router';
import { useState } from 'react';

import { esErrorTerminal, type Session } from '@/api-client';
import {
  sessionAllowsRecovery,
  useAbsenceSheet,
  useDeclareWillCome,
} from '@/features/family-sessions';
import { t } from '@/i18n';
import { invalidateAttendance } from '@/queries/invalidation';
import { useBackToCaller } from '@/shell/back';
import { useScreenChildId } from '@/shell/family/screenChild';
import { useCanAccess, useIsAdmin } from '@/shell/roles';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Button, EditGlyph, LoadFailedState, Screen, T } from '@/ui';

import { AttendanceRoll } from '../attendance/AttendanceRoll';
import { GuardianAttendanceCard } from '../attendance/GuardianAttendanceCard';
import { RecuperacioDeSessioAnullada } from '../make-up-offers/RecuperacioDeSessioAnullada';
import { SessionEditSheet } from '../session-edit/SessionEditSheet';
import { SessionSummaryCard } from './SessionSummaryCard';
import { BotoComentariAlGrup, GalleryEntry } from './staffEntries';
import { CancelledBanner, HolidayBanner } from './statusBanners';
import { useRouteSession } from './useRouteSession';

/** One session for every role: staff take attendance, and a family answers for its child. */
export function SessionDetailScreen() {
  const isStaff = useCanAccess(['admin', 'coach']);
  const isAdmin = useIsAdmin();
  const childId = useScreenChildId(useIdParam('player_id')) ?? undefined;
  // Staff ask for the session without a child; a family's request carries the child on screen.
  const query = useRouteSession(isStaff ? undefined : childId);
  const session = query.data;
  const [editing, setEditing] = useState(false);
  // The hooks all stand above the early returns, since React needs them to run in the same order
  // on each render.
  const leave = useBackToCaller(routes.sessions.list);

  // This has to come before the check for a missing session, which would otherwise show the
  // failure during a first load.
  if (query.isLoading) return <Screen loading />;
  // A lost connection leaves the session on screen. A refusal means that it is gone.
  if (!session || esErrorTerminal(query.error)) return <SessionLoadFailed onBack={leave} />;

  // The keys make React start afresh when the session or the child changes, so an absence sheet
  // opened for one child is not left open for a sibling. The edit sheet exists only while editing,
  // so each opening starts from new state.
  return (
    <Screen
      title={t('sessions.detail.title')}
      onBack={leave}
      rightSlot={isAdmin ? <EditButton onPress={() => setEditing(true)} /> : null}
      refreshable
    >
      <SessionSummaryCard session={session} />
      <HolidayBanner session={session} />
      <CancelledBanner session={session} />
      {isAdmin && session.status === 'cancelled' ? (
        <RecuperacioDeSessioAnullada key={session.id} sessionId={session.id} />
      ) : null}
      {isStaff ? (
        <StaffBlocks session={session} />
      ) : (
        <FamilyBlock key={childId} session={session} playerId={childId} />
      )}
      {editing ? (
        <SessionEditSheet session={session} source={query} onClose={() => setEditing(false)} />
      ) : null}
    </Screen>
  );
}

/**
 * Takes the way back from the screen, so that a family or coach who cannot see the session can
 * still leave.
 */
function SessionLoadFailed({ onBack }: { onBack: () => void }) {
  return (
    <Screen>
      <LoadFailedState text={t('sessions.detail.loadFailed')} testID="session-error">
        <Button variant="outline" onPress={onBack}>
          {t('common.back')}
        </Button>
      </LoadFailedState>
    </Screen>
  );
}

function EditButton({ onPress }: { onPress: () => void }) {
  return (
    <Button size="sm" variant="outline" icon={<EditGlyph color={T.teal} />} onPress={onPress}>
      {t('common.edit')}
    </Button>
  );
}

/**
 * The roll is given the shared list of attendance queries, whereas the coach's own screen names
 * just the one session. Both links stay among the `sessions` routes.
 */
function StaffBlocks({ session }: { session: Session }) {
  return (
    <>
      <GalleryEntry session={session} />
      <BotoComentariAlGrup
        onPress={() => router.push(routes.sessions.publish({ sessionId: session.id }))}
      />
      <AttendanceRoll
        session={session}
        marksShownIn={invalidateAttendance.invalidates}
        evaluationRoute={routes.sessions.evaluate}
      />
    </>
  );
}

/**
 * Without a child, saying yes and asking for a make-up do nothing, as both need an id. Saying no
 * still opens the sheet, with `playerId` undefined.
 */
function FamilyBlock({ session, playerId }: { session: Session; playerId: number | undefined }) {
  const willCome = useDeclareWillCome();
  // The sheet's state lives in this block and is drawn at its end, so it goes when the block is
  // mounted anew for another child.
  const absence = useAbsenceSheet();
  const sessionId = session.id;

  return (
    <>
      <GuardianAttendanceCard
        session={session}
        declaring={willCome.isPending}
        canDeclareForPlayer={playerId !== undefined}
        onWill={() => playerId && willCome.mutate({ sessionId, playerId })}
        onNoWill={() =>
          absence.open({ sessionId, playerId, allowsRecovery: sessionAllowsRecovery(session) })
        }
        onRequestRecovery={() =>
          playerId && router.push(routes.players.newRecovery(playerId, sessionId))
        }
      />
      {absence.sheet}
    </>
  );
}
