/*
 * Renders one waiting profile as a card: the facts first, then the document, level and fee to
 * review, then the buttons that validate or discard. The card holds no state. Each edit goes to
 * the queue under the player's id and comes back through `queue.reviews`, so the choices survive
 * if the list unmounts the card.
 */
import { MATRICULA_TYPES, type PendingPlayer } from '@/api-client';
import { t } from '@/i18n';
import { Button, Card, ChipChoice, Column, Field, Input } from '@/ui';

import { matriculaTypeLabel } from '../fee/feeRules';
import { ValidateProfileButton } from '../profile/ValidateProfileButton';
import { PendingProfileFacts } from './PendingProfileFacts';
import type { ValidationQueue } from './useValidationQueue';

const FEE_OPTIONS = MATRICULA_TYPES.map((type) => ({
  value: type,
  label: matriculaTypeLabel(type),
}));

type PendingProfileCardProps = { player: PendingPlayer; queue: ValidationQueue };

export function PendingProfileCard({ player, queue }: PendingProfileCardProps) {
  const { id } = player;
  // Undefined until something on this card has been edited, hence the optional reads below.
  const review = queue.reviews[id];
  // An empty label falls back on the level's name, while the test id is built from the name in
  // either case.
  const levels = queue.nivells.map((nivell) => ({
    value: nivell.id,
    label: nivell.label || nivell.name,
    testID: `nivell-${id}-${nivell.name}`,
  }));

  // An edited document wins over the stored one even when it has been emptied, since `??` passes
  // over only null and undefined. Clearing the fee stores null over the earlier choice.
  return (
    <Card gap="lg" testID={`validacio-${id}`}>
      <PendingProfileFacts player={player} />
      <Field inline label={t('admin.validacions.document')}>
        <Input
          autoCapitalize="characters"
          autoCorrect={false}
          editable={queue.canReview(id)}
          placeholder={t('admin.validacions.documentPlaceholder')}
          value={review?.dni ?? player.dni ?? ''}
          onChangeText={(dni) => queue.review(id, { dni })}
          testID={`dni-${id}`}
        />
      </Field>
      <Field inline label={t('admin.validacions.nivell')}>
        <ChipChoice
          size="sm"
          options={levels}
          value={review?.nivellId}
          onChange={(nivellId) => queue.review(id, { nivellId })}
        />
      </Field>
      <Field
        inline
        label={t('admin.validacions.matricula')}
        hint={t('admin.validacions.matriculaAjuda')}
      >
        <ChipChoice
          size="sm"
          options={FEE_OPTIONS}
          value={review?.matriculaType}
          onChange={(matriculaType) => queue.review(id, { matriculaType })}
          onClear={() => queue.review(id, { matriculaType: null })}
          testIDPrefix={`matricula-${id}`}
        />
      </Field>
      <Column>
        <ValidateProfileButton
          nivellId={review?.nivellId}
          onValidate={(nivellId) => queue.validate(id, nivellId)}
          disabled={!queue.canValidate(id)}
          testID={`validar-${id}`}
        />
        <Button
          full
          variant="ghost"
          disabled={!queue.canDiscard(id)}
          onPress={() => queue.discard(player)}
          testID={`descartar-${id}`}
        >
          {t('admin.validacions.descartar')}
        </Button>
      </Column>
    </Card>
  );
}
