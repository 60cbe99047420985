/*
 * Sets a title, announced as a heading, above a small intro that is left out when null or empty.
 */
import { Column } from '../primitives/layout';
import { Text } from '../primitives/Text';

/** Opens a step of a wizard. */
export function StepHeading({ title, intro }: { title: string; intro?: string | null }) {
  return (
    <Column gap="xs" padX="xs">
      <Text variant="title" role="heading">
        {title}
      </Text>
      {intro ? <Text variant="small">{intro}</Text> : null}
    </Column>
  );
}
