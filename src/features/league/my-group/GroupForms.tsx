/*
 * Offers a child with a paid group mode two ways into a group: create one or join one by code.
 * Both cards work on the same model, which owns the typed text and the mutations, so nothing here
 * keeps state and a remount loses no input. The mode is passed in separately because only some
 * states of the model carry one. Above the cards come the notes on sizes and category and the
 * request to change mode, fed by the form and setter in `model.modeChange`.
 */
import type { LeagueMode } from '@/api-client';
import { t } from '@/i18n';
import { Button, Card, Column, Eyebrow, Input, Notice, Text } from '@/ui';

import { groupModeLine } from '../groups/groupTexts';
import { BlocCanviModalitat } from './BlocCanviModalitat';
import { normalizeJoinCode } from './groupRules';
import type { LeagueGroupModel } from './useLeagueGroup';

type ModelProps = { model: LeagueGroupModel };

/** For a child who has paid a group mode and has no group yet. */
export function GroupForms({ model, mode }: ModelProps & { mode: LeagueMode }) {
  // The sizes may not have arrived or may lack this mode; the empty object then leaves both limits
  // out of the line. The goalkeeper hint is shown for `temporada` alone.
  return (
    <>
      <Column gap="sm">
        <Eyebrow tone="accent">{groupModeLine(mode, model.sizes?.[mode] ?? {})}</Eyebrow>
        <Text>{t('leagueGroup.intro')}</Text>
        <Text variant="small" testID="league-group-mode-note">
          {t('leagueGroup.modeFromPayment')}
        </Text>
        <Text variant="small" testID="league-group-category-note">
          {t('leagueGroup.sameCategory')}
        </Text>
      </Column>
      <BlocCanviModalitat playerId={model.childId} modeActual={mode} {...model.modeChange} />
      {mode === 'temporada' && (
        <Notice
          tone="neutral"
          text={t('leagueGroup.goalkeeperHint')}
          testID="league-group-goalkeeper-note"
        />
      )}
      <CreateCard model={model} />
      <JoinCard model={model} />
    </>
  );
}

/**
 * The button tests the trimmed name, so three spaces keep it disabled; `create` relies on this,
 * since it trims but does not check for an empty result. While another change of membership is
 * under way for this child, `isChanging` blocks it too.
 */
function CreateCard({ model: { name, setName, create, isCreating, isChanging } }: ModelProps) {
  return (
    <Card gap="md">
      <CardHead title={t('leagueGroup.createTitle')} hint={t('leagueGroup.createHint')} />
      <Input
        value={name}
        onChangeText={setName}
        placeholder={t('leagueGroup.namePlaceholder')}
        aria-label={t('leagueGroup.namePlaceholder')}
        maxLength={80}
        testID="league-group-name"
      />
      <Button full disabled={!name.trim() || isChanging} loading={isCreating} onPress={create}>
        {t('leagueGroup.createCta')}
      </Button>
    </Card>
  );
}

/**
 * The code passes through `normalizeJoinCode` as it is typed, so `k7m-2qx` is held as `K7M2QX`.
 * That is why a plain emptiness test is enough here, with no trim as in the create card.
 */
function JoinCard({ model: { code, setCode, join, isJoining, isChanging } }: ModelProps) {
  return (
    <Card gap="md">
      <CardHead title={t('leagueGroup.joinTitle')} hint={t('leagueGroup.joinHint')} />
      <Input
        value={code}
        clean={normalizeJoinCode}
        onChangeText={setCode}
        placeholder={t('leagueGroup.codePlaceholder')}
        aria-label={t('leagueGroup.codePlaceholder')}
        maxLength={12}
        autoCapitalize="characters"
        autoCorrect={false}
        testID="league-group-join-code"
      />
      <Button
        variant="outline"
        full
        disabled={!code || isChanging}
        loading={isJoining}
        onPress={join}
      >
        {t('leagueGroup.joinCta')}
      </Button>
    </Card>
  );
}

function CardHead({ title, hint }: { title: string; hint: string }) {
  return (
    <Column gap="xs">
      <Text variant="heading">{title}</Text>
      <Text variant="small">{hint}</Text>
    </Column>
  );
}
