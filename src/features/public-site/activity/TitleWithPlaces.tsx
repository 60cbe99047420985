import { Badge, Row, Text } from '@/ui';

/** The pill drops to a line of its own sooner than squeeze a long title. */
export function TitleWithPlaces({ title, places }: { title: string; places: string | null }) {
  return (
    <Row wrap justify="between">
      <Text variant="heading">{title}</Text>
      {places ? (
        <Badge pill tone="accent">
          {places}
        </Badge>
      ) : null}
    </Row>
  );
}
