import { Card } from '../primitives/Card';
import type { IconName } from '../primitives/Icon';
import { EmptyState, LoadFailedState } from '../screen/states';

type EmptyCardProps = {
  icon?: IconName;
  title?: string;
  text?: string;
  /** Says that the load failed, in place of a text that would pass for an all-clear. */
  loadFailed?: boolean;
  /** For a failed load that nothing else will try again. */
  onRetry?: () => void;
  testID?: string;
};

/** Stands in for a list or a section that has nothing to show. */
export function EmptyCard({ loadFailed = false, onRetry, testID, ...content }: EmptyCardProps) {
  return (
    <Card pad={0} testID={testID}>
      {loadFailed ? (
        <LoadFailedState compact onRetry={onRetry} />
      ) : (
        <EmptyState compact {...content} />
      )}
    </Card>
  );
}
