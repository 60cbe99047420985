/*
 * Shows one row for each enrolment summary it receives, with the group, day and time joined under
 * the activity name and the location only when there is one.
 */
import { t } from '@/i18n';
import { joinWithDots } from '@/lib/text';
import { IconText, ListCard, ListRow, Section } from '@/ui';

import type { EnrollmentSummaryRow } from './enrollmentSummary';

export function EnrollmentSummaryCard({ rows }: { rows: readonly EnrollmentSummaryRow[] }) {
  // Without rows the whole section goes, so its title never stands over an empty card.
  if (rows.length === 0) return null;

  return (
    <Section title={t('playerSessions.enrolledIn')} testID="enrollment-summary">
      <ListCard>
        {rows.map(({ key, activityName, groupName, day, time, location }) => (
          <ListRow key={key} title={activityName} sub={joinWithDots(groupName, day, time)}>
            {location ? (
              <IconText icon="map-pin" variant="caption">
                {location}
              </IconText>
            ) : null}
          </ListRow>
        ))}
      </ListCard>
    </Section>
  );
}
