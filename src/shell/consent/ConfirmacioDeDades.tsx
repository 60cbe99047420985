/*
 * Lets a family review a child's personal data and answer the consent questions in a bottom-to-top
 * controlled sheet that the caller opens and closes. `ChildSheet` holds the answers and passes
 * them down to `Confirmation`, which hands them to `useParticipationForm` and draws what the form
 * returns. An answer travels back up through `onAnswer`, and the next render gives the form the
 * updated set. Pressing the button runs the form's `confirm`, and a successful save comes back
 * through `onSaved`.
 */
import { useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';

import { t } from '@/i18n';
import { Button, Column, FieldLock, Notice, Section, Sheet, Text } from '@/ui';

import { ConsentAnswerButtons } from './ConsentAnswerButtons';
import { PersonalDataReview } from './PersonalDataReview';
import { useParticipationForm } from './useParticipationForm';

/**
 * Caps the scrolling area, not the whole sheet: a window 800 high gives it at most 496, and
 * shorter content takes less.
 */
const MAX_SHARE_OF_WINDOW = 0.62;

type Props = {
  /**
   * The caller owns this value. The sheet only ever asks for `false` through `onOpenChange`, and
   * stays open until the caller passes it back.
   */
  open: boolean;
  onOpenChange: (open: boolean) => void;
  playerId: number;
  /** Called once the answers are saved, after the sheet has asked to close. */
  onConfirmat: () => void;
  /** Called when the child owes no answer. Without it, the sheet only confirms the data. */
  onResADemanar?: () => void;
};

/** The sheet in which a family reviews its data and answers a child's pending consents. */
export function ConfirmacioDeDades(props: Props) {
  // The key keeps one child's answers from being carried over to the next.
  return <ChildSheet key={props.playerId} {...props} />;
}

/**
 * `onResADemanar` is passed on without closing the sheet, unlike a save, so the caller has to
 * close it there.
 */
function ChildSheet({ open, onOpenChange, playerId, onConfirmat, onResADemanar }: Props) {
  const { height } = useWindowDimensions();
  // Keyed by consent version. A missing key means not answered here, which differs from `false`, a
  // refusal: accepting 7 and refusing 9 gives `{ 7: true, 9: false }`.
  const [answers, setAnswers] = useState<Record<number, boolean>>({});

  // The sheet's own scrolling is off because the `ScrollView` inside does it, within a bounded
  // height.
  return (
    <Sheet open={open} onClose={() => onOpenChange(false)} scroll={false}>
      <ScrollView
        persistentScrollbar
        style={{ maxHeight: Math.round(height * MAX_SHARE_OF_WINDOW) }}
      >
        <Confirmation
          playerId={playerId}
          answers={answers}
          onAnswer={(versionId, accepted) =>
            setAnswers((earlier) => ({ ...earlier, [versionId]: accepted }))
          }
          onNothingToAsk={onResADemanar}
          onSaved={() => {
            onOpenChange(false);
            // The caller may already have closed by now, and may close again here, so closing has
            // to bear being called twice.
            onConfirmat();
          }}
        />
      </ScrollView>
    </Sheet>
  );
}

/**
 * Taken from the hook's own options, so one added there becomes a prop here too.
 */
type ConfirmationProps = Parameters<typeof useParticipationForm>[0] & {
  onAnswer: (versionId: number, accepted: boolean) => void;
};

function Confirmation({ onAnswer, ...options }: ConfirmationProps) {
  const form = useParticipationForm(options);

  // With no questions the data and the button remain. Only `ready` enables the button.
  return (
    <Column gap="md" testID="confirmacio-dades">
      <Column gap="xs">
        <Text variant="title" role="heading">
          {t('confirmDades.title')}
        </Text>
        <Text variant="small">{t('confirmDades.body')}</Text>
      </Column>
      <PersonalDataReview playerId={options.playerId} />

      {form.isLoading && (
        <Text variant="small" testID="confirmacio-carregant">
          {t('common.loading')}
        </Text>
      )}
      {form.hasLoadFailed && (
        <Notice
          tone="warning"
          testID="confirmacio-error-estat"
          text={t('confirmDades.errorEstat')}
        />
      )}

      <FieldLock value={form.isSaving}>
        {form.questions.length > 0 && (
          <Section title={t('confirmDades.autoritzacions')} gap="md">
            {form.questions.map(({ consent_version_id, consent_type, title, accepted }) => (
              <Column key={consent_version_id}>
                <Text variant="strong">{title}</Text>
                <ConsentAnswerButtons
                  question={title}
                  accepted={accepted}
                  onAnswer={(answer) => onAnswer(consent_version_id, answer)}
                  testIDPrefix={`confirmacio-${consent_type}`}
                />
              </Column>
            ))}
          </Section>
        )}
      </FieldLock>
      {form.progress === 'participationRefused' && (
        <Notice
          tone="warning"
          testID="confirmacio-cal-participacio"
          text={t('consent.mustAcceptParticipation')}
        />
      )}
      {form.hasSaveFailed && (
        <Notice
          tone="warning"
          testID="confirmacio-error-desant"
          text={t('confirmDades.errorDesant')}
        />
      )}

      <Button
        size="lg"
        full
        testID="confirmacio-confirmar"
        disabled={form.progress !== 'ready'}
        loading={form.isSaving}
        onPress={form.confirm}
      >
        {t('confirmDades.cta')}
      </Button>
    </Column>
  );
}
