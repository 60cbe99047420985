/*
 * The titled card, with an optional footer under it, and the label-and-value row that goes inside.
 */
import type { ComponentProps, ReactNode } from 'react';

import { Column, ListCard, Section, Text, ValueRow } from '@/ui';

type DataSectionProps = {
  title: string;
  action?: ReactNode;
  footer?: string;
  children: ReactNode;
  testID?: string;
};

export function DataSection({ footer, children, ...section }: DataSectionProps) {
  return (
    <Section {...section}>
      <ListCard>{children}</ListCard>
      {footer ? (
        <Column padX="xs">
          <Text variant="caption" tone="tertiary">
            {footer}
          </Text>
        </Column>
      ) : null}
    </Section>
  );
}

type DataRowProps = ComponentProps<typeof ValueRow> & { muted?: boolean };

/**
 * The spread comes last, so a tone or placeholder given by the caller wins over the defaults here,
 * and over muted.
 */
export function DataRow({ muted, ...row }: DataRowProps) {
  return <ValueRow placeholder="-" tone={muted ? 'secondary' : 'primary'} {...row} />;
}
