/*
 * Shows a sheet with one name field. The text, the open state and the saving state live in the
 * form passed in, so the component keeps none of its own.
 */
import { t } from '@/i18n';
import { Button, FieldLock, Input, Sheet, type SheetForm, TextLink } from '@/ui';

export function CreateFolderSheet({ creation }: { creation: SheetForm<{ name: string }> }) {
  const { form, change, close, isOpen, isSaving } = creation;
  // A name of spaces alone trims to '' and cannot be sent.
  const canSubmit = form.name.trim() !== '' && !isSaving;

  function submit() {
    // The keyboard's done key gets here without passing the button's disabled state, so the check
    // is needed again.
    if (!canSubmit) return;
    creation.save();
    change({ name: '' });
  }

  return (
    <Sheet open={isOpen} onClose={close} title={t('media.folders.create')}>
      <FieldLock value={creation.sheet.locked}>
        <Input
          autoFocus
          aria-label={t('media.folders.newPlaceholder')}
          placeholder={t('media.folders.newPlaceholder')}
          returnKeyType="done"
          value={form.name}
          onChangeText={(name) => change({ name })}
          onSubmitEditing={submit}
        />
      </FieldLock>
      <Button full size="lg" disabled={!canSubmit} loading={isSaving} onPress={submit}>
        {t('media.folders.createCta')}
      </Button>
      <TextLink center tone="secondary" onPress={close}>
        {t('common.cancel')}
      </TextLink>
    </Sheet>
  );
}
