/*
 * Draws the card of a checkout's outcome: Mark on top, then title, optional detail and text in one
 * live region, and the buttons below, outside that region. The outcome decides nothing but the
 * mark; the wording comes from the caller.
 */
import type { ReactNode } from 'react';

import { Card, Column, IconBox, SafeSpinner, space, T, Text } from '@/ui';

const MARKS = {
  success: { glyph: '✓', tone: 'accent' },
  failure: { glyph: '✕', tone: 'danger' },
} as const;

type Props = {
  outcome: 'waiting' | keyof typeof MARKS;
  title: string;
  /** Between the title and the text. */
  detail?: ReactNode;
  text: string;
  /** The buttons. */
  children?: ReactNode;
  titleTestID?: string;
};

/** How a visit to a hosted page ended, or that the answer is still on its way. */
export function ResultCard({ outcome, title, detail, text, children, titleTestID }: Props) {
  return (
    <Card pad={space.xxl} gap="xl">
      <Column align="center" gap="md" aria-live="polite" collapsable={false}>
        <Mark outcome={outcome} />
        <Text variant="title" role="heading" align="center" testID={titleTestID}>
          {title}
        </Text>
        {detail}
        <Text tone="secondary" align="center">
          {text}
        </Text>
      </Column>
      {children ? <Column>{children}</Column> : null}
    </Card>
  );
}

function Mark({ outcome }: Pick<Props, 'outcome'>) {
  // Waiting has no entry in MARKS, so it must leave here, before the lookup; the check also
  // narrows the type to the two keys that exist.
  if (outcome === 'waiting') return <SafeSpinner size="$7" color={T.teal} />;
  const { glyph, tone } = MARKS[outcome];
  return (
    <IconBox size={64} tone={tone} round>
      <Text size={28} weight={700} tone={tone} allowFontScaling={false}>
        {glyph}
      </Text>
    </IconBox>
  );
}
