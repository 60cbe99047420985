/*
 * Shows a status as a small dot and a label in the same colour.
 */
import { Dot, Row, Text } from '@/ui';

export function StatusLine({ color, label }: { color: string; label: string }) {
  return (
    <Row gap="xs">
      <Dot color={color} size={7} />
      <Text variant="caption" weight={600} color={color}>
        {label}
      </Text>
    </Row>
  );
}
