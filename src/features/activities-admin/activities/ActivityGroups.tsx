/*
 * Lists an activity's groups in two sections: the active ones, with a button to add another, and
 * below them the retired ones, dimmed, if there are any. A press on either kind opens that group's
 * page. The query comes in as a prop, so nothing is fetched here.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Schedule } from '@/api-client';
import { t } from '@/i18n';
import { routes } from '@/shell/routes';
import { Button, ListCard, ListRow, LoadingState, PlusGlyph, Section, Text } from '@/ui';

import { occupancyLabelKey, occupancyOf, playersOverLimit } from '../group-facts/occupancy';
import { groupDates, groupTitle, groupWhenAndWhere } from './groupRowTexts';

/**
 * Keyed by the translation keys that occupancyLabelKey returns, so one key picks both the wording
 * and the tone. A further warning key would need its tone here.
 */
const OCCUPANCY_TONES = {
  'admin.activityDetail.overCapacity': 'danger',
  'admin.activityDetail.full': 'warning',
} as const;

type ActivityGroupsProps = { activityId: number; list: UseQueryResult<Schedule[]> };

export function ActivityGroups({ activityId, list }: ActivityGroupsProps) {
  // A first load that failed leaves no data either, and then the empty text shows once loading is
  // over.
  const groups = list.data ?? [];
  // Only an explicit false retires a group: one that comes without is_active counts as active. The
  // two filters are exact opposites, so each group lands in one section.
  const active = groups.filter((group) => group.is_active !== false);
  const retired = groups.filter((group) => group.is_active === false);
  const open = (group: Schedule) => router.push(routes.admin.schedule(activityId, group.id));

  return (
    <>
      <Section
        title={t('admin.activityDetail.patterns')}
        action={
          <Button
            size="sm"
            icon={<PlusGlyph />}
            onPress={() => router.push(routes.admin.newSchedule(activityId))}
          >
            {t('admin.activityDetail.newPattern')}
          </Button>
        }
      >
        {list.isLoading ? (
          <LoadingState compact />
        ) : (
          <ListCard emptyText={t('admin.activityDetail.noPatterns')}>
            {active.map((group) => (
              <GroupRow key={group.id} group={group} onPress={() => open(group)} />
            ))}
          </ListCard>
        )}
      </Section>
      {retired.length > 0 ? (
        <Section title={t('admin.activityDetail.retiredGroups', { count: retired.length })}>
          <ListCard>
            {retired.map((group) => (
              <View key={group.id} style={styles.retired}>
                <ListRow
                  testID={`retired-schedule-${group.id}`}
                  title={group.name ?? '—'}
                  sub={groupDates(group)}
                  onPress={() => open(group)}
                />
              </View>
            ))}
          </ListCard>
        </Section>
      ) : null}
    </>
  );
}

function GroupRow({ group, onPress }: { group: Schedule; onPress: () => void }) {
  // With a maximum of 12, 14 enrolled gives the danger tone and a line that says 2 too many, and
  // 12 gives the warning tone. 5 enrolled with no maximum gives no line and the secondary tone.
  const warning = occupancyLabelKey(group);
  const tone = warning ? OCCUPANCY_TONES[warning] : 'secondary';

  return (
    <ListRow testID={`schedule-row-${group.id}`} title={groupTitle(group)} onPress={onPress}>
      <Text variant="caption">
        {`${groupWhenAndWhere(group)} · `}
        <Text tone={tone}>{t('admin.activityDetail.enrolledShort', occupancyOf(group))}</Text>
      </Text>
      {warning ? (
        <Text variant="caption" weight={700} tone={tone}>
          {t(warning, { count: playersOverLimit(group) ?? 0 })}
        </Text>
      ) : null}
    </ListRow>
  );
}

const styles = StyleSheet.create({
  retired: { opacity: 0.6 },
});
