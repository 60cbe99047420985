/*
 * Shows a child's personal data as rows and, while editing is open, puts the profile form in their
 * place under the same title. The state returned by useProfileEdit decides which of the two is
 * drawn, and the form receives that same object.
 */
import type { PlayerDetail } from '@/api-client';
import { t } from '@/i18n';
import { formatDateDisplay } from '@/lib/dates';
import { Button, UntilFilled } from '@/ui';

import { ProfileForm } from '../editing/ProfileForm';
import { useProfileEdit } from '../editing/useProfileEdit';
import { DataRow, DataSection } from './DataSection';
import { ageText } from './profileRules';

type Props = { playerId: number; player: PlayerDetail; canEdit: boolean };

export function PersonalSection({ playerId, player, canEdit }: Props) {
  // Hooks must run on every render, so this comes before the branch and runs for someone who may
  // not edit as well.
  const editing = useProfileEdit(playerId, player);
  const title = t('profile.personalInfo');

  if (editing.isOpen) {
    const { filling, cancel } = editing;
    const cancelButton = (
      <Button variant="ghost" size="sm" onPress={cancel}>
        {t('common.cancel')}
      </Button>
    );
    // Cancel sits in the heading only while the filling is loading or has failed.
    return (
      <DataSection title={title} action={(filling.isLoading || filling.hasFailed) && cancelButton}>
        <UntilFilled filling={filling}>
          <ProfileForm editing={editing} />
        </UntilFilled>
      </DataSection>
    );
  }

  const editButton = (
    <Button variant="ghost" size="sm" icon="edit-2" onPress={editing.startEdit}>
      {t('common.edit')}
    </Button>
  );
  // A missing gender or school gets wording of its own; a null age is left to the placeholder of
  // DataRow.
  return (
    <DataSection title={title} action={canEdit && editButton}>
      <DataRow label={t('profile.firstName')} value={player.first_name} />
      <DataRow label={t('profile.lastName')} value={player.last_name} />
      <DataRow label={t('profile.birthDate')} value={formatDateDisplay(player.birth_date)} />
      <DataRow
        label={t('profile.gender')}
        value={player.gender?.label ?? t('profile.genderMissing')}
        testID="row-player-gender"
      />
      <DataRow
        muted
        label={t('profile.school')}
        value={player.school_name ?? t('profile.noSchool')}
      />
      <DataRow muted label={t('profile.age')} value={ageText(player)} />
    </DataSection>
  );
}
