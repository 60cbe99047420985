/*
 * Lists the activities still held on a holiday, as tappable lines when onTap is given and as plain
 * ones otherwise.
 */
import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { ChevR, Column, Dot, space, T, Tappable, Text, TOUCH_TARGET } from '@/ui';

import type { LiveActivity } from './holidayCalendar';

type Props = {
  activitats?: readonly LiveActivity[] | null;
  onTap?: (activity: LiveActivity) => void;
};

/** What is still held on a holiday. */
export function FestiuActivitatsVives({ activitats, onTap }: Props) {
  // Null, undefined and an empty list all draw nothing, so the title never stands alone.
  if (!activitats?.length) return null;

  return (
    <Column gap={onTap ? 'none' : 'xs'} testID="holiday-activities">
      <Text variant="caption" weight={700} color={T.sFestiuActiu}>
        {t('agenda.holidayActivitiesTitle')}
      </Text>
      {activitats.map((activity) => {
        // An activity known only by name has a null id, so its name serves as key and in the test
        // id.
        const key = String(activity.id ?? activity.name);
        return (
          <Tappable
            key={key}
            testID={`holiday-activity-${key}`}
            onPress={onTap && (() => onTap(activity))}
            style={[styles.line, onTap && styles.pressable]}
          >
            <Dot color={T.sFestiuActiu} size={6} />
            <Text weight={500} numberOfLines={1} flex>
              {activity.name}
            </Text>
            {onTap ? <ChevR color={T.sFestiuActiu} /> : null}
          </Tappable>
        );
      })}
    </Column>
  );
}

/**
 * Only tappable lines get the minimum touch height, which spaces them enough for the column to
 * drop its gap.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  pressable: { minHeight: TOUCH_TARGET },
});
