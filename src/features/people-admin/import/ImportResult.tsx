import type { PlayerImportResult } from '@/api-client';
import { t } from '@/i18n';
import { Button, Card, Column, IconBox, Text } from '@/ui';

import { RowErrorsCard } from './RowErrorsCard';

type ImportResultProps = { result: PlayerImportResult | null | undefined; onClose: () => void };

export function ImportResult({ result, onClose }: ImportResultProps) {
  const failedCount = result?.rows_failed ?? 0;
  const failures = Array.isArray(result?.failures) ? result.failures : [];

  return (
    <>
      <Card>
        <Column align="center" padY="md">
          <IconBox icon="check-circle" tone="accent" size={56} round />
          <Text variant="title" align="center">
            {t('adminImport.doneTitle')}
          </Text>
          <Text align="center">{t('adminImport.resultOk', { count: result?.rows_ok ?? 0 })}</Text>
          {failedCount > 0 ? (
            <Text tone="danger" align="center">
              {t('adminImport.resultFailed', { count: failedCount })}
            </Text>
          ) : null}
          <Text variant="small" align="center" testID="import-emails-sent">
            {t('adminImport.resultEmails', { count: result?.emails_sent ?? 0 })}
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
