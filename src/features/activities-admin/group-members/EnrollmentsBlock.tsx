/*
 * Lists the enrollments of a group and offers a panel to search for a player and enroll them. The
 * search text, the results and the pending choice come from `GroupEnrollments`; the panel narrows
 * the results to players not yet enrolled, and `onAdd` gets no player from here, so the choice
 * must be set beforehand. The only state kept here is which row shows its payments.
 */
import { useState } from 'react';

import { t } from '@/i18n';
import { Button, ChipChoice, SearchField, Text } from '@/ui';

import { EnrollmentRow } from './EnrollmentRow';
import { candidatsQueEncaraNoHiSon, etiquetaDelCandidat } from './memberRules';
import { MembersSection } from './MembersSection';
import type { GroupEnrollments } from './useGroupEnrollments';

export function EnrollmentsBlock(props: GroupEnrollments) {
  // One id for the whole list, so opening a second player's payments closes the first.
  const [openPaymentsId, setOpenPaymentsId] = useState<number | null>(null);
  return (
    <MembersSection
      {...props}
      title={t('admin.scheduleEdit.enrolledPlayersTitle')}
      addLabel={t('admin.scheduleEdit.addPlayer')}
      emptyText={t('admin.scheduleEdit.noPlayerEnrolled')}
      panel={<EnrollPanel {...props} />}
    >
      {props.enrollments.map((enrollment) => (
        <EnrollmentRow
          key={enrollment.id}
          {...props}
          enrollment={enrollment}
          showPayments={openPaymentsId === enrollment.id}
          onTogglePayments={() =>
            setOpenPaymentsId(openPaymentsId === enrollment.id ? null : enrollment.id)
          }
        />
      ))}
    </MembersSection>
  );
}

function EnrollPanel({
  enrollments,
  playerSearch,
  setPlayerSearch,
  playerResults,
  searching,
  pendingPlayerId,
  setPendingPlayerId,
  onAdd,
  adding,
}: GroupEnrollments) {
  // `enrollments` may hold past members too; a player who has left counts as a candidate again.
  const { candidats, jaInscrits } = candidatsQueEncaraNoHiSon(playerResults, enrollments);
  const options = candidats.map((player) => ({
    value: player.id,
    label: etiquetaDelCandidat(player),
  }));
  // The pending id can outlive the results it was picked from. Choose player 5, then search for
  // another name: 5 may still be pending but is no longer among the candidates, so the button is
  // disabled and nobody is enrolled unseen.
  const isChoiceShown = candidats.some((player) => player.id === pendingPlayerId);

  return (
    <>
      <SearchField
        value={playerSearch}
        onChangeText={setPlayerSearch}
        placeholder={t('admin.scheduleEdit.searchPlayerPlaceholder')}
      />
      {options.length > 0 ? (
        <ChipChoice
          size="sm"
          options={options}
          value={pendingPlayerId}
          onChange={setPendingPlayerId}
          testIDPrefix="enroll-candidate"
        />
      ) : null}
      {jaInscrits > 0 ? (
        <Text variant="caption" testID="enroll-already-in">
          {t('admin.scheduleEdit.alreadyEnrolledHidden', { count: jaInscrits })}
        </Text>
      ) : null}
      {options.length === 0 && playerSearch !== '' && !searching ? (
        <Text variant="caption">
          {t('admin.scheduleEdit.noPlayerFound', { search: playerSearch })}
        </Text>
      ) : null}
      <Button full size="sm" onPress={onAdd} disabled={!isChoiceShown} loading={adding}>
        {t('admin.scheduleEdit.enroll')}
      </Button>
    </>
  );
}
