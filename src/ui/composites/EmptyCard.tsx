import { Card } from '../primitives/Card';
import { Eyebrow } from '../primitives/Eyebrow';
import { Text } from '../primitives/Text';

type EmptyCardProps = { title?: string; text: string };

/** Stands where a list's cards would be. */
export function EmptyCard({ title = '—', text }: EmptyCardProps) {
  return (
    <Card gap="xs">
      <Eyebrow>{title}</Eyebrow>
      <Text tone="secondary">{text}</Text>
    </Card>
  );
}
