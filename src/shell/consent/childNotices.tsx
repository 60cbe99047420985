/*
 * Draws the warning cards for a child who lacks the participation consent or whose profile awaits
 * validation. Both share one layout and differ in icon, texts and what they offer. Neither checks
 * the child's state, so the caller decides when to show them. The participation card can also open
 * the confirmation sheet, by handing the child's id to the participation store.
 */
import type { ReactNode } from 'react';

import { t } from '@/i18n';
import { useConfirmacioParticipacio } from '@/store/participation.store';
import { Button, Card, Column, Icon, Row, Text, type IconName } from '@/ui';

/**
 * Without a usable playerId the notice still shows, but without its button: undefined, null and
 * NaN are all turned away, as the store needs a child to open the sheet for.
 */
type ParticipationNoticeProps = { playerId?: number | null; testID?: string };

/** For a child of whom `faltaParticipacio` holds. */
export function AvisFaltaParticipacio({
  playerId,
  testID = 'avis-falta-participacio',
}: ParticipationNoticeProps) {
  const obre = useConfirmacioParticipacio((state) => state.obre);

  return (
    <ChildNotice
      icon="alert-circle"
      title={t('consent.participationMissing.cardTitle')}
      text={t('consent.participationMissing.cardBody')}
      testID={testID}
    >
      {typeof playerId === 'number' && Number.isFinite(playerId) && (
        <Button size="sm" full testID={`${testID}-cta`} onPress={() => obre(playerId)}>
          {t('consent.participationMissing.cta')}
        </Button>
      )}
    </ChildNotice>
  );
}

/** For a child of whom `esPerfilPendent` holds. */
export function AvisPerfilPendent({ testID = 'avis-perfil-pendent' }: { testID?: string }) {
  return (
    <ChildNotice
      icon="clock"
      title={t('players.pendingValidation.cardTitle')}
      text={t('players.pendingValidation.cardBody')}
      testID={testID}
    />
  );
}

type ChildNoticeProps = {
  icon: IconName;
  title: string;
  text: string;
  testID: string;
  children?: ReactNode;
};

/**
 * The children go below the row of icon and text, so a button passed in spans the card and not
 * just the text column.
 */
function ChildNotice({ icon, title, text, testID, children }: ChildNoticeProps) {
  return (
    <Card gap="md" testID={testID}>
      <Row gap="md" align="start">
        <Icon name={icon} size={18} tone="warning" />
        <Column flex gap="xs">
          <Text variant="strong">{title}</Text>
          <Text variant="small">{text}</Text>
        </Column>
      </Row>
      {children}
    </Card>
  );
}
