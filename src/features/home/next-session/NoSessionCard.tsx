import { Card, Eyebrow, LoadFailedState, Text } from '@/ui';

type Props = { title: string; text: string; loadFailed: boolean };

/** Stands in for the next session. After a failed load it cannot tell that there is none. */
export function NoSessionCard({ title, text, loadFailed }: Props) {
  if (loadFailed) {
    return (
      <Card>
        <LoadFailedState compact />
      </Card>
    );
  }
  return (
    <Card gap="sm">
      <Eyebrow>{title}</Eyebrow>
      <Text tone="secondary">{text}</Text>
    </Card>
  );
}
