/*
 * Draws the last step before a child leaves an activity. While useUnenrollment checks the
 * enrolment, the screen shows as loading; the result then picks between an explanation of the
 * block and a form that asks for the activity's name to be typed. The components keep no state of
 * their own: the typed text, the permission to confirm and the removal all come from the hook.
 */
import { router } from 'expo-router';

import type { UnenrollCheck } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, Card, Column, Eyebrow, Input, Notice, Screen, Text } from '@/ui';

import { useActivitySubScreen } from '../activity/useActivitySubScreen';
import { explainBlock } from './unenrollRules';
import { useUnenrollment } from './useUnenrollment';

export function UnenrollConfirmScreen() {
  const { playerId, goBack } = useActivitySubScreen();
  // The hook gets the same goBack as the two back controls, so all three share one way out.
  const form = useUnenrollment(playerId, goBack);

  return (
    <Screen
      title={t('playerSessions.cancelEnrollment')}
      onBack={goBack}
      loading={form.isChecking}
      gap="sm"
    >
      {form.block ? <Blocked check={form.block} name={form.name} /> : <Confirmation {...form} />}
      <Button full variant="ghost" onPress={goBack}>
        {t('playerSessions.unenroll.goBack')}
      </Button>
    </Screen>
  );
}

/**
 * Shared by both outcomes. An empty name shows as a dash.
 */
function ActivityCard({ name }: { name: string }) {
  return (
    <Card gap="xs">
      <Eyebrow>{t('playerSessions.unenroll.activityLabel')}</Eyebrow>
      <Text variant="heading">{name || '—'}</Text>
    </Card>
  );
}

function Blocked({ check, name }: { check: UnenrollCheck; name: string }) {
  // With a subscriptionId the family gets a button that opens that subscription; without one, the
  // explanation stands alone.
  const { title, body, subscriptionId } = explainBlock(check);

  return (
    <Column gap="lg" testID="unenroll-blocked">
      <Notice tone="warning" icon="info" title={title}>
        <Text variant="small" testID="unenroll-blocked-body">
          {body}
        </Text>
      </Notice>
      <ActivityCard name={name} />
      {subscriptionId ? (
        <Button
          full
          size="lg"
          testID="unenroll-go-cancel-subscription"
          onPress={() => router.push(routes.account.subscription(subscriptionId))}
        >
          {t('playerSessions.unenroll.billingCta')}
        </Button>
      ) : null}
    </Column>
  );
}

/**
 * Typed from the hook's return value, so a field renamed there shows up here as a type error.
 */
function Confirmation(form: ReturnType<typeof useUnenrollment>) {
  const prefix = t('playerSessions.unenroll.typeToConfirmPrefix');
  // The sentence is cut in two so that the name in between can be bold. The same three parts make
  // up the input's accessible label, so a screen reader hears which name to type.
  const suffix = t('playerSessions.unenroll.typeToConfirmSuffix');

  // The confirm button follows canConfirm from the hook; nothing here compares the typed text with
  // the name. Capitals and correction are off in the input so that the keyboard does not alter the
  // name being copied.
  return (
    <Column gap="lg">
      <Notice
        tone="danger"
        icon="alert-triangle"
        title={t('playerSessions.unenroll.warnTitle')}
        text={t('playerSessions.unenroll.warnBody')}
      />
      <ActivityCard name={form.name} />
      <Column>
        <Text tone="secondary">
          {prefix}{' '}
          <Text tone="primary" weight={700}>
            {form.name}
          </Text>{' '}
          {suffix}
        </Text>
        <Input
          value={form.typed}
          onChangeText={form.setTyped}
          placeholder={form.name}
          aria-label={`${prefix} ${form.name} ${suffix}`}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          testID="unenroll-name"
        />
      </Column>
      <Button
        full
        size="lg"
        variant="danger"
        disabled={!form.canConfirm}
        loading={form.isRemoving}
        testID="unenroll-confirm"
        onPress={form.confirm}
      >
        {t('playerSessions.unenroll.confirmCta')}
      </Button>
    </Column>
  );
}
