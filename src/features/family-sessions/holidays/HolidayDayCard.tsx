import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { Card, Column, IconBox, Row, T, Text } from '@/ui';

import { FestiuActivitatsVives } from './FestiuActivitatsVives';
import type { HolidayCalendar, LiveActivity } from './holidayCalendar';
import { activitatsVivesSenseSessio } from './holidayRows';

type Props = {
  date: string;
  /** The ordinary sessions that the screen shows for that date. */
  sessions: readonly Pick<Session, 'activity'>[];
  festiusAmbActivitat: HolidayCalendar['festiusAmbActivitat'];
  /** A line under the title, for a list with no day header to carry the date or the name. */
  detail?: string | null;
  /** The holiday's name, on a line of its own. */
  name?: string | null;
  nameTestID?: string;
  onActivityPress?: (activity: LiveActivity) => void;
  testID?: string;
};

/** Says that a day is a holiday, and what is held on it all the same. */
export function HolidayDayCard({
  date,
  sessions,
  festiusAmbActivitat,
  detail,
  name,
  nameTestID,
  onActivityPress,
  testID = 'holiday-day',
}: Props) {
  const liveActivities = activitatsVivesSenseSessio(festiusAmbActivitat, date, sessions);
  const hasActivity = sessions.length > 0 || liveActivities.length > 0;

  return (
    <Card gap="md" borderColor={T.sFestiu} testID={testID}>
      <Row gap="md" align="start">
        <IconBox icon="coffee" color={T.sFestiu} />
        <Column flex gap="xxs">
          <Text variant="strong" color={T.sFestiu}>
            {t('sessions.holidayBadge')}
          </Text>
          {detail ? <Text weight={500}>{detail}</Text> : null}
          {name ? <Text testID={nameTestID}>{name}</Text> : null}
          <Text variant="small">
            {t(hasActivity ? 'agenda.holidayWithActivitySub' : 'agenda.holidayDaySub')}
          </Text>
        </Column>
      </Row>
      <FestiuActivitatsVives activitats={liveActivities} onTap={onActivityPress} />
    </Card>
  );
}
