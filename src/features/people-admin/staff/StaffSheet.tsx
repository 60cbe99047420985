/*
 * Lays out the sheet in which a staff member is created or edited. The presence of `member`
 * decides the mode: with one, the groups, the global access switch and the activation button join
 * the text fields. The form, saving and closing all belong to the editor, so nothing is stored
 * here.
 */
import { t } from '@/i18n';
import { Button, Column, FieldLock, Row, Sheet, SwitchSegur, T, Text, UntilFilled } from '@/ui';

import { ActivationButton } from '../activation/ActivationButton';
import { StaffFields } from './StaffFields';
import { StaffGroups } from './StaffGroups';
import { STAFF_ACTIVATION, type StaffEditor } from './useStaffEditor';

export function StaffSheet({ editor }: { editor: StaffEditor }) {
  const { member } = editor;

  // The `||` in the title also covers an empty full name, not just a missing member. `StaffGroups`
  // is keyed by the member's id, so moving to another member remounts it and drops the group and
  // role chosen for the previous one. The lock wraps the text fields alone.
  return (
    <Sheet
      open={editor.isOpen}
      onClose={editor.close}
      title={member?.full_name || t('admin.staffCreate')}
      subtitle={t(member ? 'admin.staffScreen.editMember' : 'admin.staffScreen.newMember')}
      testID="staff-sheet"
    >
      <UntilFilled filling={editor.sheet.filling}>
        <FieldLock value={editor.sheet.locked}>
          <StaffFields editor={editor} />
        </FieldLock>
        {member ? (
          <>
            <StaffGroups key={member.id} staffId={member.id} />
            <GlobalAccessRow editor={editor} />
          </>
        ) : null}
        <Button
          full
          size="lg"
          disabled={!editor.canSave}
          loading={editor.isSaving}
          onPress={editor.save}
        >
          {t('common.save')}
        </Button>
        {member ? (
          <ActivationButton
            isActive={member.is_active}
            wording={STAFF_ACTIVATION}
            activateVariant="outline"
            onPress={() => editor.toggleActive(member)}
          />
        ) : null}
      </UntilFilled>
    </Sheet>
  );
}

/**
 * Unlike the groups above it, the switch only changes the form, so its new value is sent when the
 * sheet is saved.
 */
function GlobalAccessRow({ editor }: { editor: StaffEditor }) {
  const label = t('admin.staffScreen.globalAccess');

  return (
    <Row gap="md" align="start">
      <Column flex gap="xs">
        <Text variant="strong">{label}</Text>
        <Text variant="caption">{t('admin.staffScreen.globalAccessHint')}</Text>
      </Column>
      <SwitchSegur
        label={label}
        colorActiu={T.gold}
        value={editor.form.globalAccess}
        onValueChange={(globalAccess) => editor.change({ globalAccess })}
        testID="staff-global-toggle"
      />
    </Row>
  );
}
