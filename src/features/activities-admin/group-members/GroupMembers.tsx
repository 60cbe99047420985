import { useQueryClient } from '@tanstack/react-query';
import { memo, useState } from 'react';

import { queryKeys } from '@/api-client';
import { t } from '@/i18n';
import { invalidateKeys, TextLink } from '@/ui';

import { CoachesBlock } from './CoachesBlock';
import { EnrollmentsBlock } from './EnrollmentsBlock';
import { useGroupCoaches } from './useGroupCoaches';
import { useGroupEnrollments } from './useGroupEnrollments';

/**
 * The coaches and the players of a group: the current ones, or all that it ever had. They stand
 * under its form, and are too many to draw again for each letter typed there.
 */
export const GroupMembers = memo(function GroupMembers({
  activityId,
  scheduleId,
}: {
  activityId: number;
  scheduleId: number;
}) {
  const queryClient = useQueryClient();
  const [showHistory, setShowHistory] = useState(false);
  const coaches = useGroupCoaches(scheduleId, showHistory);
  const enrollments = useGroupEnrollments(activityId, scheduleId, showHistory);

  function toggleHistory() {
    // The lists about to show are fetched again, however recently they were cached.
    invalidateKeys(queryClient, [
      queryKeys.admin.scheduleCoaches(scheduleId, !showHistory),
      queryKeys.admin.scheduleEnrollments(scheduleId, !showHistory),
    ]);
    setShowHistory(!showHistory);
  }

  return (
    <>
      <TextLink center onPress={toggleHistory}>
        {t(
          showHistory ? 'admin.scheduleEdit.showOnlyActive' : 'admin.scheduleEdit.showFullHistory',
        )}
      </TextLink>
      <CoachesBlock {...coaches} />
      <EnrollmentsBlock {...enrollments} />
    </>
  );
});
