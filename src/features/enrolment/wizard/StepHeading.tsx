/*
 * Shows a title with the heading role and, beneath it, a small hint when one is given.
 */
import { Column, Text } from '@/ui';

export function StepHeading({ title, hint }: { title: string; hint?: string | null }) {
  return (
    <Column gap="xs" padX="xs">
      <Text variant="title" role="heading">
        {title}
      </Text>
      {hint ? <Text variant="small">{hint}</Text> : null}
    </Column>
  );
}
