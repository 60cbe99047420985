/*
 * Shows the recipients as checkboxes, with a link that ticks or unticks them all, or a placeholder
 * when there are none. It keeps no state: the rows and both toggles come from useRecipients.
 */
import { t } from '@/i18n';
import { ChoiceRow, ListCard, Section, TextLink } from '@/ui';

import type { Recipients } from './useRecipients';

export function RecipientList({ rows, allSelected, isChecking, toggle, toggleAll }: Recipients) {
  if (rows.length === 0) {
    return (
      <Section title={t('publicar.players')}>
        <ListCard emptyText={t('publicar.empty')} />
      </Section>
    );
  }

  // A row that is not allowed is disabled from the start, but the reason appears only once the
  // check has ended.
  return (
    <Section
      title={t('publicar.players')}
      action={
        <TextLink testID="publicar-toggle-all" onPress={toggleAll}>
          {t(allSelected ? 'publicar.selectNone' : 'publicar.selectAll')}
        </TextLink>
      }
    >
      {rows.map(({ id, name, isAllowed, isSelected }) => (
        <ChoiceRow
          key={id}
          kind="checkbox"
          label={name}
          sub={isAllowed || isChecking ? null : t('publicar.notYours')}
          selected={isSelected}
          disabled={!isAllowed}
          onPress={() => toggle(id)}
          testID={`publicar-player-${id}`}
        />
      ))}
    </Section>
  );
}
