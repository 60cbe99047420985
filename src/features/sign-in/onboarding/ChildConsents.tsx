/*
 * Shows each consent text with its own pair of answer buttons, and keeps no answers itself. The
 * answers arrive inside `consents`, and a press leaves through `onAnswer` with the version's id,
 * so the owner of the list must pass the new answer back in before the buttons change. The
 * participation warning is worked out from those same answers on each render.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { ConsentAnswerButtons } from '@/shell/consent/ConsentAnswerButtons';
import { Card, Column, Eyebrow, Notice, radius, space, T, Text } from '@/ui';

import { warnsAboutParticipation, type AnsweredVersion } from './childFormRules';

type Props = {
  consents: AnsweredVersion[];
  isLoading: boolean;
  onAnswer: (versionId: number, accepted: boolean) => void;
};

/**
 * An empty list that is no longer loading counts as a load error, because `canCreateChild` refuses
 * an empty list and the form could not be sent.
 */
export function ChildConsents({ consents, isLoading, onAnswer }: Props) {
  return (
    <Card gap="lg">
      <Eyebrow role="heading">{t('consent.sectionTitle')}</Eyebrow>
      {isLoading && <Text variant="small">{t('common.loading')}</Text>}
      {!isLoading && consents.length === 0 && (
        <Text variant="small" tone="danger" testID="consent-load-error">
          {t('consent.loadError')}
        </Text>
      )}
      {consents.map(({ id, consent_type, title, content, accepted }) => (
        <Column key={id} testID={`consent-${consent_type}`}>
          <Text variant="strong">{title}</Text>
          <ScrollView nestedScrollEnabled persistentScrollbar style={styles.document}>
            <Text variant="small" style={styles.documentText}>
              {content}
            </Text>
          </ScrollView>
          <ConsentAnswerButtons
            question={title}
            accepted={accepted}
            onAnswer={(answer) => onAnswer(id, answer)}
            testIDPrefix={`consent-${consent_type}`}
          />
        </Column>
      ))}
      {warnsAboutParticipation(consents) && (
        <Notice
          tone="warning"
          testID="consent-participation-required"
          text={t('onboarding.createPlayer.participationWarning')}
        />
      )}
    </Card>
  );
}

/**
 * A long text scrolls inside its own box, at most 132 high, so its answer buttons stay close by.
 */
const styles = StyleSheet.create({
  document: { maxHeight: 132, borderRadius: radius.field, backgroundColor: T.surfaceMuted },
  documentText: { padding: space.md },
});
