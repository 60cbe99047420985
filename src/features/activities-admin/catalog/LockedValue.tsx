import { joinWithDots } from '@/lib/text';
import { IconText } from '@/ui';

type LockedValueProps = { value: string | null | undefined; reason: string; testID: string };

/** Stands in for a select whose choice was final when the record was created. */
export function LockedValue({ value, reason, testID }: LockedValueProps) {
  return (
    <IconText icon="lock" testID={testID}>
      {joinWithDots(value, reason)}
    </IconText>
  );
}
