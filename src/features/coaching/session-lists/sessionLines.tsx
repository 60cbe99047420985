import { StyleSheet, View } from 'react-native';

import type { Session } from '@/api-client';
import { t } from '@/i18n';
import { groupNameOf } from '@/lib/sessionLabels';
import { Badge, IconText, Row, space, Text, type IconName } from '@/ui';

/**
 * `untitled` is used for an empty activity name as well as a missing one.
 */
type TitleProps = { session: Session; untitled: string; flagCancelled?: boolean };

/** The activity and, when it has a name of its own, the group. */
export function SessionTitle({ session, untitled, flagCancelled }: TitleProps) {
  const groupName = groupNameOf(session.schedule_name, session.activity?.name);

  return (
    <>
      <Row reflow>
        <Text variant="strong" numberOfLines={1} style={styles.title}>
          {session.activity?.name || untitled}
        </Text>
        {flagCancelled && session.status === 'cancelled' ? (
          <Badge tone="danger">{t('sessions.cancelledBadge')}</Badge>
        ) : null}
      </Row>
      {groupName ? <Text variant="caption">{groupName}</Text> : null}
    </>
  );
}

/** Where the session is held, and who is there. */
export function PlaceAndPeople({ session, people }: { session: Session; people?: string | null }) {
  return (
    <Row wrap gap="xxs">
      <Detail icon="map-pin" text={session.location?.name || '—'} />
      {people ? <Detail icon="user" text={people} /> : null}
    </Row>
  );
}

/**
 * The icon and its text stay in one piece, so wrapping moves a whole detail to the next line.
 */
function Detail({ icon, text }: { icon: IconName; text: string }) {
  return (
    <View style={styles.detail}>
      <IconText icon={icon} variant="caption" numberOfLines={1}>
        {text}
      </IconText>
    </View>
  );
}

/**
 * Shrinking lets a long title be cut and leaves room for the badge. The maximum width does the
 * same for a detail that is longer than its line.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  detail: { maxWidth: '100%', paddingRight: space.sm },
});
