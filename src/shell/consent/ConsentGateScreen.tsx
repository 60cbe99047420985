/*
 * Shows the family the consent documents and yes/no questions it still owes, and sends the answers
 * in one request. The form object from useConsentForm is the one source of state: the status is
 * turned into documents, children and questions, a press goes back through form.answer, and the
 * recomputed progress decides whether the button works and which hint stands below it. A save
 * invalidates the status; once the reloaded one no longer owes anything, the form gives way to the
 * card with the button to carry on.
 */
import { t, type TextKey } from '@/i18n';
import {
  Button,
  Card,
  Column,
  EmptyState,
  FieldLock,
  LoadFailedState,
  rowDivider,
  Screen,
  Section,
  T,
  Text,
} from '@/ui';

import { useHandOver } from '../back';
import { routes } from '../routes';
import { ConsentAnswerButtons } from './ConsentAnswerButtons';
import type { ConsentProgress } from './consentRules';
import { useConsentForm, type ChildQuestion } from './useConsentForm';

/**
 * Excluding 'ready' makes the type checker demand a hint for any new progress value that keeps the
 * button disabled.
 */
const HINTS: Record<Exclude<ConsentProgress, 'ready'>, TextKey> = {
  unanswered: 'consentGate.checkAllHint',
  participationRefused: 'consent.mustAcceptParticipation',
};

export function ConsentGateScreen() {
  const form = useConsentForm();

  // Has to come before the test of isOwed: without a status nothing counts as owed, so the first
  // load would otherwise show the card that says all is done.
  if (form.isLoading) return <Screen loading />;
  return (
    <Screen title={t('consentGate.title')} testID="consent-gate">
      {form.isOwed ? (
        <ConsentForm form={form} />
      ) : (
        <NothingToAnswer hasLoadFailed={form.hasLoadFailed} />
      )}
    </Screen>
  );
}

/**
 * Serves two cases that isOwed alone cannot tell apart: nothing left to answer, and a status that
 * did not load. The button leads home in both, since a missing status does not hold anybody at the
 * gate.
 */
function NothingToAnswer({ hasLoadFailed }: { hasLoadFailed: boolean }) {
  const handOver = useHandOver();

  return (
    <>
      <Card>
        {hasLoadFailed ? (
          <LoadFailedState compact text={t('consent.loadError')} />
        ) : (
          <EmptyState compact icon="check" tone="accent" title={t('consentGate.done')} />
        )}
      </Card>
      <Button size="lg" full onPress={() => handOver(routes.home)}>
        {t('consentGate.continue')}
      </Button>
    </>
  );
}

/**
 * With documents but no children there are no questions, so progress is 'ready' at once and the
 * button sends an empty list of answers. With questions, a missing answer takes precedence over a
 * refused participation in the hint.
 */
function ConsentForm({ form }: { form: ReturnType<typeof useConsentForm> }) {
  return (
    <>
      <Text tone="secondary">{t('consentGate.intro')}</Text>
      {form.documents.map((document) => (
        <Section key={document.consent_version_id} title={document.title}>
          <Card>
            <Text variant="small">{document.content}</Text>
          </Card>
        </Section>
      ))}

      {form.children.length > 0 && <Text variant="heading">{t('consentGate.checkIntro')}</Text>}
      <FieldLock value={form.isSubmitting}>
        {form.children.map(({ id, name, questions }) => (
          <Section
            key={id}
            title={t('consentGate.forChild', { name })}
            titleColor={T.teal}
            testID={`consent-player-${id}`}
          >
            <Card pad={0}>
              {questions.map((question, index) => (
                <QuestionRow
                  key={question.consent_version_id}
                  question={question}
                  last={index === questions.length - 1}
                  onAnswer={(accepted) => form.answer(question, accepted)}
                />
              ))}
            </Card>
          </Section>
        ))}
      </FieldLock>

      <Button
        size="lg"
        full
        testID="consent-accept"
        disabled={form.progress !== 'ready'}
        loading={form.isSubmitting}
        onPress={form.submit}
      >
        {t('consentGate.accept')}
      </Button>
      {form.progress !== 'ready' && (
        <Text variant="caption" align="center" testID="consent-hint">
          {t(HINTS[form.progress])}
        </Text>
      )}
    </>
  );
}

type QuestionRowProps = {
  question: ChildQuestion;
  last: boolean;
  onAnswer: (accepted: boolean) => void;
};

function QuestionRow({ question, last, onAnswer }: QuestionRowProps) {
  const { title, accepted } = question;
  // The same version is asked for several children, so its id alone would repeat on the screen.
  // Player 7 and version 3 give "7-3", and the buttons become "consent-7-3-si" and
  // "consent-7-3-no".
  const pair = `${question.player_id}-${question.consent_version_id}`;

  return (
    <Column gap="md" pad="lg" style={rowDivider(last)} testID={`consent-check-${pair}`}>
      <Text variant="strong" tone={accepted === undefined ? 'secondary' : 'primary'}>
        {title}
      </Text>
      <ConsentAnswerButtons
        question={title}
        accepted={accepted}
        onAnswer={onAnswer}
        testIDPrefix={`consent-${pair}`}
      />
    </Column>
  );
}
