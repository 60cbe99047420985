import { Card, EmptyState, space, type IconName } from '@/ui';

/** Stands where a list would, and says why it is not there. */
export function NoteCard({ icon, text }: { icon: IconName; text: string }) {
  return (
    <Card pad={space.xs}>
      <EmptyState compact icon={icon} text={text} />
    </Card>
  );
}
