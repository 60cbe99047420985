/*
 * Lays out one session as a card: title and aside, heading and description, place and people, then
 * a banner. Pressing that area opens the session's detail page. What a dashboard does not pass is
 * worked out from the session, so callers override only the texts that differ for their role.
 */
import { router } from 'expo-router';
import type { ReactNode } from 'react';

import type { Session } from '@/api-client';
import { timeRange } from '@/lib/dates';
import { joinWithDots } from '@/lib/text';
import { routes } from '@/shell/routes';
import { Card, Column, Eyebrow, IconText, Row, T, Tappable, Text } from '@/ui';

import { formatHumanDate } from './nextSessionRules';

type Props = {
  session: Session;
  title: string;
  /** At the end of the title's line. */
  aside: ReactNode;
  heading?: string;
  /**
   * The activity and the time range by default. Defaults apply to `undefined` only, so an empty
   * `people` hides the person line and does not bring back the coach.
   */
  description?: string;
  /** Follows the person glyph; the first coach by default. */
  people?: string;
  /**
   * Lies inside the pressable area, so a press on it opens the session too, unlike one on
   * `children`.
   */
  banner?: ReactNode;
  /** Buttons, kept outside the area that opens the session. */
  children?: ReactNode;
};

/** The leading card of every dashboard. */
export function NextSessionCard({
  session,
  title,
  aside,
  heading = formatHumanDate(session.session_date),
  description = joinWithDots(
    session.activity?.name,
    timeRange(session.start_time, session.end_time),
  ),
  people = session.coaches?.[0]?.full_name,
  banner,
  children,
}: Props) {
  return (
    <Card gap="md" borderColor={T.borderTeal}>
      <Tappable
        testID="next-session"
        onPress={() => router.push(routes.sessions.detail(session.id))}
      >
        <Column gap="md">
          <Row justify="between" wrap>
            <Eyebrow tone="accent">{title}</Eyebrow>
            {aside}
          </Row>
          <Column gap="xs">
            <Text variant="figure">{heading}</Text>
            <Text tone="secondary">{description}</Text>
          </Column>
          <Column gap="xs">
            <IconText icon="map-pin">{session.location?.name ?? '—'}</IconText>
            {people ? <IconText icon="user">{people}</IconText> : null}
          </Column>
          {banner}
        </Column>
      </Tappable>
      {children}
    </Card>
  );
}
