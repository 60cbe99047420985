import { t } from '@/i18n';
import { Badge, T } from '@/ui';

/** Marks a date as a holiday, by its name when it has one. */
export function HolidayBadge({ name, testID }: { name?: string | null; testID?: string }) {
  return (
    <Badge color={T.sFestiu} testID={testID}>
      {name || t('sessions.holidayBadge')}
    </Badge>
  );
}
