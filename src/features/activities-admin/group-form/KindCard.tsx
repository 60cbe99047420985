/*
 * Draws one card of a radio-style choice and leaves the choice itself to the caller, who must keep
 * `active` true for one card at a time.
 */
import { Card, Icon, space, T, Text, type IconName } from '@/ui';

type KindCardProps = {
  icon: IconName;
  /**
   * Shown as it is, like the hint, so both must arrive translated.
   */
  title: string;
  hint: string;
  active: boolean;
  onPress: () => void;
  testID?: string;
};

/** One way of scheduling a group, to stand in a row beside the others. */
export function KindCard({ icon, title, hint, active, onPress, testID }: KindCardProps) {
  // `aria-checked` tells assistive technology what the colours tell the eye.
  return (
    <Card
      flex
      role="radio"
      aria-checked={active}
      pad={space.md}
      gap="xs"
      tint={active ? T.tealSoft : T.surface}
      borderColor={active ? T.teal : T.borderSubtle}
      onPress={onPress}
      testID={testID}
    >
      <Icon name={icon} size={18} tone={active ? 'accent' : 'secondary'} />
      <Text variant="strong" tone={active ? 'accent' : 'primary'}>
        {title}
      </Text>
      <Text variant="caption" size={11.5}>
        {hint}
      </Text>
    </Card>
  );
}
