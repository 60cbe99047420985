/*
 * Shows one public activity, read from the id in the route: its description, the invitation to
 * enrol, the league's places and the groups. The sections take the loaded activity as a prop and
 * fetch nothing themselves. A malformed id and an activity that can't be loaded end in the same
 * empty state.
 */
import { useQuery } from '@tanstack/react-query';

import type { PublicActivityDetail } from '@/api-client';
import { joinWithDots } from '@/lib/text';
import { publicActivityQuery } from '@/queries/publicSite';
import { BackScreen } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Card, EmptyCard, EmptyState, Eyebrow, Section, Text } from '@/ui';

import { EnrolInvitation } from './EnrolInvitation';
import { GroupCard } from './GroupCard';
import { isLeague } from './groupTexts';
import { LeaguePlaces } from './LeaguePlaces';

type ActivityProps = { activity: PublicActivityDetail };

export function PublicActivityDetailScreen() {
  const id = useIdParam();
  // The 0 only fills the argument: the query is disabled when the id is null, so a route such as
  // 'abc' sends no request.
  const detail = useQuery({ ...publicActivityQuery(id ?? 0), enabled: id !== null });
  const activity = detail.data;

  return (
    <BackScreen
      title={activity?.name || 'Activitat'}
      fallback={routes.public.activities}
      loading={detail.isLoading}
      refreshable={Boolean(activity)}
    >
      {activity && id !== null ? (
        <>
          <InfoCard activity={activity} />
          <EnrolInvitation activityId={id} />
          <Places activity={activity} />
          <Groups activity={activity} />
        </>
      ) : (
        <EmptyState icon="search" text="Aquesta activitat no està disponible." />
      )}
    </BackScreen>
  );
}

/**
 * The type and the area are both optional, and joinWithDots is given whichever labels exist. The
 * headline and the description take no room when empty.
 */
function InfoCard({ activity }: ActivityProps) {
  const { name, activity_type, area, public_headline, description } = activity;
  return (
    <Card gap="sm">
      <Eyebrow tone="accent">
        {joinWithDots(activity_type?.label, area?.label).toUpperCase()}
      </Eyebrow>
      <Text variant="display" role="heading">
        {name}
      </Text>
      {public_headline ? (
        <Text variant="strong" tone="accent">
          {public_headline}
        </Text>
      ) : null}
      {description ? <Text tone="secondary">{description}</Text> : null}
    </Card>
  );
}

function Places({ activity }: ActivityProps) {
  const categories = activity.league_capacity;
  // Both conditions count: an activity of another type may carry `league_capacity` too, and its
  // places are then shown per group instead.
  const hasPlaces = isLeague(activity) && Array.isArray(categories) && categories.length > 0;
  return hasPlaces ? <LeaguePlaces categories={categories} /> : null;
}

function Groups({ activity }: ActivityProps) {
  // Covers a missing list as well as an empty one. The activity's note comes first here, and an
  // empty note gives way to the fixed sentence; when there are groups, GroupCard shows the note
  // itself.
  if (!activity.schedules?.length) {
    return (
      <EmptyCard text={activity.public_schedule_note || 'Encara no hi ha horaris publicats.'} />
    );
  }
  return (
    <Section title="Horaris">
      {activity.schedules.map((group) => (
        <GroupCard key={group.id} group={group} activity={activity} />
      ))}
    </Section>
  );
}
