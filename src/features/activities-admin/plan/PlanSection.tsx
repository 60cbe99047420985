import { Children, type ReactNode } from 'react';

import { Button, Card, EmptyState, Section, Text } from '@/ui';

type PlanSectionProps = {
  title: string;
  hint?: string;
  emptyText: string;
  /** Left out when nothing can be added. */
  add?: { label: string; onPress: () => void; testID?: string };
  /** The rows. */
  children?: ReactNode;
};

export function PlanSection({ title, hint, emptyText, add, children }: PlanSectionProps) {
  const action = add && (
    <Button size="sm" variant="outline" icon="plus" onPress={add.onPress} testID={add.testID}>
      {add.label}
    </Button>
  );

  return (
    <Section title={title} action={action}>
      {hint ? <Text variant="caption">{hint}</Text> : null}
      <Card pad={0}>
        {Children.count(children) > 0 ? children : <EmptyState compact text={emptyText} />}
      </Card>
    </Section>
  );
}
