/*
 * Lays out the sheet that adds a guardian by e-mail and relationship. It keeps no state: values
 * and saving come from the invitation, and the fields report each edit back to it.
 */
import { RelationshipChoice } from '@/features/sign-in';
import { t } from '@/i18n';
import { CrudSheet, Input, SheetField } from '@/ui';

import type { Invitation } from './useInvitation';

export function AddGuardianSheet({ invitation }: { invitation: Invitation }) {
  // The relationship goes through choose, not change, because choose also keeps it for the next
  // opening. An e-mail of spaces alone leaves saving disabled.
  const { sheet, form, change, choose } = invitation;

  return (
    <CrudSheet
      compact
      {...sheet}
      title={t('playerGuardians.addGuardian')}
      saveLabel={t('playerGuardians.addGuardian')}
      saveDisabled={form.email.trim() === ''}
      saveTestID="add-guardian-save"
    >
      <SheetField label={t('common.email')}>
        <Input
          value={form.email}
          onChangeText={(email) => change({ email })}
          placeholder={t('common.email')}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          testID="add-guardian-email"
        />
      </SheetField>
      <SheetField label={t('onboarding.createPlayer.relationship')}>
        <RelationshipChoice value={form.relationship_type} onChange={choose} />
      </SheetField>
    </CrudSheet>
  );
}
