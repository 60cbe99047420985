/*
 * Shows the sheet in which guardians change their own relationship to the child; the value, the
 * choice and the saving come from the editor, so nothing is held here.
 */
import { RelationshipChoice } from '@/features/sign-in';
import { t } from '@/i18n';
import { CrudSheet, SheetField } from '@/ui';

import type { OwnRelationship } from './useOwnRelationship';

export function EditRelationshipSheet({ editor }: { editor: OwnRelationship }) {
  return (
    <CrudSheet compact {...editor.sheet} title={t('playerGuardians.editRelationship')}>
      <SheetField label={t('onboarding.createPlayer.relationship')}>
        <RelationshipChoice value={editor.relationship} onChange={editor.choose} />
      </SheetField>
    </CrudSheet>
  );
}
