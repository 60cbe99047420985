/*
 * Renders the answers for a last look before creation and changes none of them. The form decides
 * which summaries appear: the groups of an activity, an allowance count for a combo, and either
 * the free notice or one line per fare. The wording of the group and fare lines comes from
 * reviewLines, so this code only resolves location names and counts.
 */
import { t, tCode } from '@/i18n';
import { Card, Column, Divider, T, Text, StepHeading } from '@/ui';

import { fareLine, groupLine, sellsMissingGroups } from '../reviewLines';
import type { StepProps } from '../useWizard';

export function ReviewStep({ form, answers, lookups }: StepProps) {
  const { name, groups, fares, allowances } = answers;
  // Gives undefined both for a group without a location and for an id that is not in the list.
  const locationName = (id: number | null) =>
    lookups.locations.find((location) => location.id === id)?.name;
  // The allowance drafts start out as two blank ones, so only those with a type count: one filled
  // and one blank show 1, not 2.
  const coveredTypes = allowances.filter(({ activityTypeId }) => activityTypeId !== null).length;

  return (
    <>
      <StepHeading title={t('admin.novaActivitat.step5')} />
      <Card gap="md" testID="wizard-review">
        <Column gap="xs">
          <Text variant="heading">{t('admin.novaActivitat.reviewName', { name })}</Text>
          <Text variant="small">
            {t('admin.novaActivitat.reviewForm', {
              form: tCode('admin.novaActivitat.form', form.key),
            })}
          </Text>
        </Column>
        <Divider />
        {form.kind === 'activity' ? (
          <Summary
            title={t('admin.novaActivitat.reviewGroups', { count: groups.length })}
            lines={groups.map((group) => groupLine(group, locationName(group.locationId)))}
          />
        ) : null}
        {form.kind === 'combo' ? (
          <Summary title={t('admin.novaActivitat.reviewAllowances', { count: coveredTypes })} />
        ) : null}
        {form.priceStyle === 'free' ? (
          <Summary title={t('admin.novaActivitat.reviewFree')} />
        ) : (
          <Summary
            title={t('admin.novaActivitat.reviewFares', { count: fares.length })}
            lines={fares.map((fare) => fareLine(fare, form))}
          />
        )}
        {sellsMissingGroups(answers, form) ? (
          <Text variant="small" color={T.sAbsent}>
            {t('admin.novaActivitat.reviewFareTooManyGroups', { count: groups.length })}
          </Text>
        ) : null}
        {form.billing === 'stripe' ? (
          <Text variant="small" tone="accent">
            {t('admin.novaActivitat.reviewStripe')}
          </Text>
        ) : null}
      </Card>
    </>
  );
}

/**
 * Without lines only the title shows. The index serves as key because two groups can produce the
 * same text, and the lines hold no state of their own.
 */
function Summary({ title, lines = [] }: { title: string; lines?: string[] }) {
  return (
    <Column gap="xs">
      <Text variant="strong">{title}</Text>
      {lines.map((line, index) => (
        <Text key={index} variant="small">
          {line}
        </Text>
      ))}
    </Column>
  );
}
