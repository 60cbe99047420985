/*
 * Draws the stages of a proposal: the search button, the candidates to choose from, and the
 * options once they are proposed. Nothing here keeps state. The selection, the busy flag and the
 * sending all live in the proposal, so the button under the list and the one in the sticky bar act
 * on the same days.
 */
import type { RecoveryOption } from '@/api-client';
import { Dia } from '@/features/coaching';
import { MAX_OPCIONS_RECUPERACIO } from '@/features/family-sessions';
import { t } from '@/i18n';
import { Button, Column, EmptyState, Section, Text, type ButtonProps } from '@/ui';

import type { Proposal } from './useProposal';

type Props = { proposal: Proposal };

export function CandidateBlock({ proposal }: Props) {
  const { candidates, days } = proposal;
  // Until the administrator asks for candidates, the search button stands in for the whole block.
  if (!proposal.isChoosing) {
    return (
      <Button
        size="lg"
        full
        icon="search"
        disabled={proposal.isBusy}
        onPress={proposal.findCandidates}
      >
        {t('admin.recoveryDetail.findCandidates')}
      </Button>
    );
  }

  // The limit is only stated in the title: a further press still calls days.toggle, which is left
  // to hold it. An empty list shows its message above the propose button.
  return (
    <Section title={t('admin.recoveryDetail.selectUpTo', { max: MAX_OPCIONS_RECUPERACIO })}>
      {candidates.length === 0 ? (
        <EmptyState compact text={t('admin.recoveryDetail.noCandidates')} />
      ) : null}
      {candidates.map((day) => (
        <Dia
          key={day.id}
          day={day}
          chosen={days.ids.includes(day.id)}
          onPress={() => days.toggle(day.id)}
          testID={`recovery-candidate-${day.id}`}
        />
      ))}
      <ProposeButton proposal={proposal} size="lg" full testID="recovery-propose" />
    </Section>
  );
}

/** Keeps the button at hand over a long list of candidates. */
export function StickyProposeBar({ proposal }: Props) {
  return (
    <Column testID="recovery-sticky-propose">
      <Text variant="small" align="center">
        {t('admin.recoveryDetail.selectedCount', { count: proposal.days.ids.length })}
      </Text>
      <ProposeButton proposal={proposal} full />
    </Column>
  );
}

/**
 * The caller's props are spread first, so disabled, loading and onPress set here win over them,
 * and both buttons behave alike.
 */
function ProposeButton({ proposal, ...button }: Props & Omit<ButtonProps, 'children'>) {
  const count = proposal.days.ids.length;

  return (
    <Button {...button} disabled={count === 0} loading={proposal.isBusy} onPress={proposal.send}>
      {t('admin.recoveryDetail.proposeCta', { count })}
    </Button>
  );
}

/**
 * The cards get no onPress, since the choice is the family's. An option with selected_at filled in
 * is the one they picked, and gets the caption as well as the chosen look.
 */
export function ProposedOptions({ options }: { options: RecoveryOption[] }) {
  if (options.length === 0) return null;

  return (
    <Section title={t('admin.recoveryDetail.proposedOptions')}>
      {options.map(({ id, session, selected_at }) => (
        <Dia key={id} day={session} chosen={Boolean(selected_at)} icon="check">
          {selected_at ? (
            <Text variant="caption" tone="accent" weight={700}>
              {t('admin.recoveryDetail.pickedByFamily')}
            </Text>
          ) : null}
        </Dia>
      ))}
    </Section>
  );
}
