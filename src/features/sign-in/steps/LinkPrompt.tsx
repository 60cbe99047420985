/*
 * Draws a short text followed by a link, which wraps onto the next line when the row is too
 * narrow.
 */
import { Row, Text, TextLink } from '@/ui';

type Props = { text: string; link: string; onPress: () => void; testID: string };

/** A sentence that ends in a link. */
export function LinkPrompt({ text, link, onPress, testID }: Props) {
  return (
    <Row gap="xs" justify="center" wrap>
      <Text variant="small">{text}</Text>
      <TextLink testID={testID} onPress={onPress}>
        {link}
      </TextLink>
    </Row>
  );
}
