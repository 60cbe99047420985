import { Column, Eyebrow, Text } from '@/ui';

type Props = { eyebrow: string; title: string; subtitle?: string };

/** Opens a public list, and scrolls away with it. */
export function PageHeading({ eyebrow, title, subtitle }: Props) {
  return (
    <Column gap="xs" padX="xs">
      <Eyebrow tone="accent">{eyebrow}</Eyebrow>
      <Text variant="display" role="heading">
        {title}
      </Text>
      {subtitle ? <Text variant="small">{subtitle}</Text> : null}
    </Column>
  );
}
