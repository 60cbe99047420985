/*
 * Draws a card whose button opens the form for a new player in its "add" mode. The eyebrow line
 * appears only when the caller gives one, and the button's test id is the caller's too.
 */
import { router } from 'expo-router';

import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, Card, Eyebrow, Text } from '@/ui';

type Props = { eyebrow?: string; buttonTestID: string };

/** Invites a family without children to add the first. */
export function AddChildCard({ eyebrow, buttonTestID }: Props) {
  return (
    <Card gap="md">
      {eyebrow ? <Eyebrow tone="accent">{eyebrow}</Eyebrow> : null}
      <Text>{t('players.emptyGuardian')}</Text>
      <Button
        full
        icon="arrow-right"
        testID={buttonTestID}
        onPress={() => router.push(routes.createPlayer({ mode: 'add' }))}
      >
        {t('players.addChild')}
      </Button>
    </Card>
  );
}
