/*
 * Takes an admin from an empty import form to the result of the upload on one screen. The hook
 * holds the choices, the requests and the outcome, and the views only read it and call its
 * functions. Once the import succeeds the form gives way to the result; a refused file leaves the
 * form in place with the rows to correct.
 */
import { t } from '@/i18n';
import { useTornarEnrere } from '@/shell/back';
import { routes } from '@/shell/routes';
import { Button, Card, Icon, Screen, Section, Text } from '@/ui';

import { ImportChoiceSections } from './ImportChoiceSections';
import { ImportResult } from './ImportResult';
import { RowErrorsCard } from './RowErrorsCard';
import { type PlayerImport, usePlayerImport } from './usePlayerImport';

/** Registers a school's players, and their families, from a spreadsheet. */
export function AdminImportScreen() {
  // Called above the keyed `Screen`, so the change from form to result remounts the view without
  // losing the result.
  const form = usePlayerImport();
  // Shared by the header and by the close button of the result, so both leave the same way.
  const goBack = useTornarEnrere(routes.admin.home);

  return (
    // The result starts at its top, not where the form had been scrolled to.
    <Screen
      key={form.isDone ? 'result' : 'form'}
      title={t('adminImport.title')}
      onBack={goBack}
      loading={form.isLoading}
    >
      {form.isDone ? (
        <ImportResult result={form.result} onClose={goBack} />
      ) : (
        <ImportForm form={form} />
      )}
    </Screen>
  );
}

function ImportForm({ form }: { form: PlayerImport }) {
  // Null hides the card, but an empty list does not: a refusal without readable details still
  // shows the card, with a count of 0.
  const { rowErrors } = form;
  // Until a file is picked the row invites to pick one; afterwards it shows the file's name, and
  // pressing it again replaces the file.
  const { file } = form.choices;

  return (
    <>
      <Card gap="md">
        <Text>{t('adminImport.intro')}</Text>
        <Text variant="small">{t('adminImport.templateHint')}</Text>
        <Button
          full
          variant="outline"
          icon="download"
          loading={form.isDownloading}
          onPress={form.downloadTemplate}
          testID="import-template"
        >
          {t('adminImport.template')}
        </Button>
      </Card>
      <ImportChoiceSections form={form} />
      <Section title={t('adminImport.file')}>
        <Card row gap="md" onPress={form.pickFile} testID="import-file">
          <Icon
            name={file ? 'file-text' : 'upload'}
            size={20}
            tone={file ? 'accent' : 'secondary'}
          />
          <Text variant="strong" flex numberOfLines={1}>
            {file?.name ?? t('adminImport.pickFile')}
          </Text>
        </Card>
      </Section>
      {rowErrors ? (
        <RowErrorsCard
          title={t('adminImport.invalidTitle', { count: rowErrors.length })}
          hint={t('adminImport.invalidHint')}
          errors={rowErrors}
          testID="import-validation"
          listTestID="import-validation-errors"
        />
      ) : null}
      <Button
        full
        size="lg"
        disabled={!form.canSubmit}
        loading={form.isImporting}
        onPress={form.submit}
      >
        {t('adminImport.submit')}
      </Button>
    </>
  );
}
