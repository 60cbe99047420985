/*
 * Lists the prices that cover a place and hands the one tapped back through `onPick`. It does not
 * close itself on a pick; the owner does that by changing `visible`.
 */
import type { CoveringOption } from '@/features/enrolment';
import { ListRow, Sheet, Text } from '@/ui';

import { priceText } from './priceTexts';

type Props = {
  visible: boolean;
  title: string;
  subtitle: string;
  options: readonly CoveringOption[];
  onPick: (option: CoveringOption) => void;
  onClose: () => void;
};

/** The prices that would pay for a place in an activity. */
export function SubscriptionOptionsSheet({ visible, options, onPick, ...sheet }: Props) {
  // The spread carries `title`, `subtitle` and `onClose`. A plan's name appears under the label
  // only when the two differ, so the same words are not shown twice.
  return (
    <Sheet
      {...sheet}
      open={visible}
      maxHeight="75%"
      gap="sm"
      testID="sub-options-sheet"
      backdropTestID="sub-options-backdrop"
      closeTestID="sub-options-close"
    >
      {options.map((option) => (
        <ListRow
          key={option.priceId}
          card
          title={option.label}
          sub={option.planName === option.label ? null : option.planName}
          right={
            <Text variant="strong" tone="accent">
              {priceText(option.amountCents, option.monthly)}
            </Text>
          }
          testID={`sub-option-${option.priceId}`}
          onPress={() => onPick(option)}
        />
      ))}
    </Sheet>
  );
}
