/*
 * Opens the edit form of the player named in the route. Control passes through three components:
 * the screen checks the id, the loader waits for the sources, and the editor mounts only when they
 * are there, so its form hook can count on them. A profile still pending validation also gets a
 * card that validates it apart from the ordinary save.
 */
import { t } from '@/i18n';
import { fullName } from '@/lib/text';
import { BackScreen, useTornarEnrere } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Button, Card, Column, LoadFailedState, Screen, T, Text, withAlpha } from '@/ui';

import { MissingPlayer } from '../players/MissingPlayer';
import { RecordFields } from './RecordFields';
import { SportFields } from './SportFields';
import { useProfileForm } from './useProfileForm';
import { type ProfileSources, useProfileSources } from './useProfileSources';
import { useValidateProfile } from './useValidateProfile';
import { ValidateProfileButton } from './ValidateProfileButton';

const TITLE = 'Editar jugador';

export function AdminPlayerEditScreen() {
  const playerId = useIdParam();
  if (playerId === null) return <MissingPlayer title={TITLE} />;
  // The key mounts everything below afresh when the id changes, so what was typed for one player
  // cannot carry over to another.
  return <ProfileLoader key={playerId} playerId={playerId} />;
}

function ProfileLoader({ playerId }: { playerId: number }) {
  const { sources, isLoading, hasReloadFailed, retry } = useProfileSources(playerId);
  // Comes before the checks on failure and loading, so the editor stays mounted, with its unsaved
  // input, for as long as there are sources.
  if (sources) return <ProfileEditor playerId={playerId} sources={sources} />;
  if (hasReloadFailed) {
    return (
      <BackScreen title={TITLE} fallback={routes.admin.players}>
        <LoadFailedState onRetry={retry} />
      </BackScreen>
    );
  }
  // With no sources, no failed reload and nothing loading, the player counts as missing.
  return isLoading ? <Screen loading /> : <MissingPlayer title={TITLE} />;
}

function ProfileEditor({ playerId, sources }: { playerId: number; sources: ProfileSources }) {
  // The same way back serves the header, the cancel button and the form hook.
  const goBack = useTornarEnrere(routes.admin.players);
  const { fields, isSaving, save } = useProfileForm(playerId, sources, goBack);

  return (
    <Screen title={TITLE} onBack={goBack}>
      <Text variant="figure">{fullName(sources.player)}</Text>
      {sources.isPendingValidation ? (
        <PendingCard playerId={playerId} nivellId={fields.form.nivell_id} />
      ) : null}
      <Card pad={0}>
        <SportFields {...fields} />
        <RecordFields {...fields} />
      </Card>
      <Column>
        <Button full size="lg" loading={isSaving} onPress={save} testID="player-save-btn">
          {t('common.save')}
        </Button>
        <Button full variant="ghost" onPress={goBack}>
          {t('common.cancel')}
        </Button>
      </Column>
    </Screen>
  );
}

/** Validates with the level chosen in the form, and saves nothing else of it. */
function PendingCard({ playerId, nivellId }: { playerId: number; nivellId: number | null }) {
  // Uses a mutation of its own, so validating neither calls the form's save nor shows on its
  // button. The level is read from the form as it stands, saved or not, and the validate button is
  // disabled while this player is busy.
  const validation = useValidateProfile();

  return (
    <Card gap="md" borderColor={withAlpha(T.orange, 0.4)} testID="admin-perfil-pendent">
      <Column gap="xs">
        <Text variant="heading" tone="warning">
          {t('admin.validarPerfil.titol')}
        </Text>
        <Text variant="small">{t('admin.validarPerfil.cos')}</Text>
      </Column>
      <ValidateProfileButton
        nivellId={nivellId}
        disabled={validation.isBusy(playerId)}
        onValidate={(chosen) => validation.mutate({ playerId, nivellId: chosen })}
        testID="admin-validar-perfil"
      />
    </Card>
  );
}
