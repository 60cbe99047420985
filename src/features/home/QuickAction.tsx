/*
 * Draws an icon and a label on a card that can be pressed. Without `sub`, or with an empty one,
 * the second line is left out altogether.
 */
import { Card, Column, IconBox, Text, type IconName } from '@/ui';

type Props = { icon: IconName; color?: string; label: string; sub?: string; onPress?: () => void };

/** A shortcut tile, to stand beside another in a `Row`. */
export function QuickAction({ icon, color, label, sub, onPress }: Props) {
  return (
    <Card flex gap="md" pad={14} onPress={onPress}>
      <IconBox icon={icon} color={color} />
      <Column gap="xxs">
        <Text variant="strong">{label}</Text>
        {sub ? <Text variant="caption">{sub}</Text> : null}
      </Column>
    </Card>
  );
}
