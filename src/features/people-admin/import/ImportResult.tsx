/*
 * Reports how an import ended: the counts as sentences and, below them, the rows that were left
 * out.
 */
import type { PlayerImportResult } from '@/api-client';
import { t } from '@/i18n';
import { Button, Card, Column, IconBox, Text } from '@/ui';

import { resultTexts } from './importRules';
import { RowErrorsCard } from './RowErrorsCard';

/**
 * The result may be missing although the import succeeded; the counts then read as 0 and no rows
 * are listed.
 */
type ImportResultProps = { result: PlayerImportResult | null | undefined; onClose: () => void };

export function ImportResult({ result, onClose }: ImportResultProps) {
  // `failed` is null when no row failed, and its line is then dropped.
  const { created, failed, emails } = resultTexts(result);
  // Anything but an array becomes an empty list, so the length check and the card can rely on it.
  // The sentence uses `rows_failed` and the card this list, so either can appear alone.
  const failures = Array.isArray(result?.failures) ? result.failures : [];

  return (
    <>
      <Card>
        <Column align="center" padY="md">
          <IconBox icon="check-circle" tone="accent" size={56} round />
          <Text variant="title" align="center">
            {t('adminImport.doneTitle')}
          </Text>
          <Text align="center">{created}</Text>
          {failed ? (
            <Text tone="danger" align="center">
              {failed}
            </Text>
          ) : null}
          <Text variant="small" align="center" testID="import-emails-sent">
            {emails}
          </Text>
        </Column>
      </Card>
      {failures.length > 0 ? (
        <RowErrorsCard
          title={t('adminImport.failuresTitle')}
          errors={failures}
          listTestID="import-failures"
        />
      ) : null}
      <Button full size="lg" onPress={onClose}>
        {t('adminImport.close')}
      </Button>
    </>
  );
}
