import { Card, EmptyState, LoadFailedState, type IconName } from '@/ui';

type Props = {
  text: string;
  icon?: IconName;
  /** For a text that gives an all-clear, which a failed load must not. */
  loadFailed?: boolean;
  testID?: string;
};

/** Stands in for a section that has nothing to list. */
export function EmptyCard({ text, icon, loadFailed = false, testID }: Props) {
  if (loadFailed) {
    return (
      <Card pad={0}>
        <LoadFailedState compact />
      </Card>
    );
  }
  return (
    <Card pad={0} testID={testID}>
      <EmptyState compact icon={icon} text={text} />
    </Card>
  );
}
