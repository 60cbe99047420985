/*
 * A card with a title and a text, for a place without sessions.
 */
import { Card, Eyebrow, Text } from '@/ui';

export function NoSessionsCard({ title, text }: { title: string; text: string }) {
  return (
    <Card gap="sm">
      <Eyebrow>{title}</Eyebrow>
      <Text tone="secondary">{text}</Text>
    </Card>
  );
}
