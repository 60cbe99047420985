/*
 * Puts the child's fields, the consents, the failure message and the buttons on one screen. The
 * state and the creation itself belong to `useCreateChild`: edits and answers go to it, and
 * `canCreate` enables the submit button. While `isCreating` is true the inputs are locked, so what
 * is shown stays what was sent.
 */
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { errorMessage, PERHAPS_DONE } from '@/lib/errorMessage';
import { useHandOver, useTornarEnrere } from '@/shell/back';
import { useTextParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import {
  Button,
  Column,
  ErrorLine,
  Eyebrow,
  FieldLock,
  Notice,
  Screen,
  space,
  T,
  Text,
} from '@/ui';

import { ChildConsents } from './ChildConsents';
import { ChildFields } from './ChildFields';
import { useCreateChild } from './useCreateChild';

export function CreatePlayerScreen() {
  const child = useCreateChild();

  // A creation can fail for the app after the server has carried it out, so the error text is
  // chosen by status and may say that it was perhaps done.
  return (
    <Screen contentStyle={styles.content}>
      <Column gap="xs">
        <Eyebrow color={T.teal}>Comencem</Eyebrow>
        <Text variant="display" role="heading">
          {t('onboarding.createPlayer.title')}
        </Text>
        <Text tone="secondary">{t('onboarding.createPlayer.hint')}</Text>
      </Column>
      <Notice text={t('onboarding.coGuardianHint')} />

      <FieldLock value={child.isCreating}>
        <ChildFields form={child.form} onChange={child.change} />
        <ChildConsents
          consents={child.consents}
          isLoading={child.areConsentsLoading}
          onAnswer={child.answer}
        />
      </FieldLock>

      {child.error && (
        <ErrorLine testID="create-player-error">
          {errorMessage(child.error, { byStatus: PERHAPS_DONE, fallback: 'common.error' })}
        </ErrorLine>
      )}
      <Column>
        <Button
          size="lg"
          full
          testID="btn-create-player"
          disabled={!child.canCreate}
          loading={child.isCreating}
          onPress={child.create}
        >
          {t('onboarding.createPlayer.submit')}
        </Button>
        <LeaveButton />
      </Column>
    </Screen>
  );
}

/**
 * With `mode=add` the button returns to the screen before; with another mode, or none, it hands
 * over to the home.
 */
function LeaveButton() {
  const isAdding = useTextParam('mode') === 'add';
  // Both hooks run on each render, whichever one the button uses, because React needs an
  // unchanging order of hooks.
  const goBack = useTornarEnrere(routes.players.list);
  const handOver = useHandOver();

  return (
    <Button
      variant="ghost"
      full
      testID="btn-back"
      onPress={isAdding ? goBack : () => handOver(routes.home)}
    >
      {t(isAdding ? 'common.back' : 'onboarding.createPlayer.later')}
    </Button>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.xl },
});
