/*
 * Shows row errors in a red card, both for a file refused as a whole and for rows left out of a
 * partial import.
 */
import type { ImportRowError } from '@/api-client';
import { Card, Column, Divider, T, Text } from '@/ui';

import { errorPlace } from './importRules';

type RowErrorsCardProps = {
  title: string;
  hint?: string;
  errors: ImportRowError[];
  testID?: string;
  listTestID: string;
};

/**
 * The card and its list carry separate test IDs, so a test can read the errors without the title
 * and hint.
 */
export function RowErrorsCard({ title, hint, errors, testID, listTestID }: RowErrorsCardProps) {
  return (
    <Card borderColor={T.red} gap="sm" testID={testID}>
      <Text variant="strong" tone="danger" accessibilityLiveRegion="polite">
        {title}
      </Text>
      {hint ? <Text variant="small">{hint}</Text> : null}
      <ErrorList errors={errors} testID={listTestID} />
    </Card>
  );
}

/**
 * The position is the key because the row number would not do: several errors can share a row, and
 * an error about the whole file has none.
 */
function ErrorList({ errors, testID }: { errors: ImportRowError[]; testID: string }) {
  return (
    <Column testID={testID}>
      {errors.map((error, position) => (
        <Column key={position}>
          <Divider />
          <Column gap="xxs">
            <Text variant="strong">{errorPlace(error)}</Text>
            <Text variant="small">{error.message}</Text>
          </Column>
        </Column>
      ))}
    </Column>
  );
}
