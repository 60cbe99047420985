/*
 * Frames a list of plan rows with a title, an optional hint and an optional add button, and fills
 * the card with a placeholder when there are no rows.
 */
import { Children, type ReactNode } from 'react';

import { Button, Card, EmptyState, LoadingState, Section, Text } from '@/ui';

type PlanSectionProps = {
  title: string;
  hint?: string;
  emptyText: string;
  isLoading?: boolean;
  /** Left out when nothing can be added. */
  add?: { label: string; onPress: () => void; testID?: string };
  /** The rows. */
  children?: ReactNode;
};

export function PlanSection({
  title,
  hint,
  emptyText,
  isLoading,
  add,
  children,
}: PlanSectionProps) {
  const action = add && (
    <Button size="sm" variant="outline" icon="plus" onPress={add.onPress} testID={add.testID}>
      {add.label}
    </Button>
  );

  // Used only without rows, so rows already there stay visible during a reload. A mapped empty
  // array counts as zero children and gets this placeholder.
  const noRows = isLoading ? <LoadingState compact /> : <EmptyState compact text={emptyText} />;

  return (
    <Section title={title} action={action}>
      {hint ? <Text variant="caption">{hint}</Text> : null}
      <Card pad={0}>{Children.count(children) > 0 ? children : noRows}</Card>
    </Section>
  );
}
