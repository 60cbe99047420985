/*
 * Warns what a change of dates would do to a group's sessions and has the activity's name typed
 * before the change goes through; the texts come from the preview, the callbacks from the parent.
 */
import type { ScheduleChangePreview } from '@/api-client';
import { t } from '@/i18n';
import { Notice, Text, TypedNameSheet } from '@/ui';

import { impactTexts } from './sessionImpact';

type DateImpactSheetProps = {
  preview: ScheduleChangePreview;
  activityName: string;
  onConfirm: () => void;
  onClose: () => void;
  confirming: boolean;
};

/**
 * `open` is fixed, so mounting this component is what opens the sheet; the parent has to unmount
 * it in order to close it.
 */
export function DateImpactSheet({ preview, activityName, ...sheet }: DateImpactSheetProps) {
  const { summary, kept, safeNote } = impactTexts(preview);
  return (
    <TypedNameSheet
      {...sheet}
      open
      title={t('admin.scheduleEdit.impactTitle')}
      name={activityName}
      fieldLabel={t('admin.scheduleEdit.impactTypeNameLabel')}
      confirmLabel={t('admin.scheduleEdit.impactConfirmCta')}
      nameTestID="impact-expected-name"
      inputTestID="input-confirm-name"
    >
      <Notice tone="warning">
        <Text variant="strong" testID="impact-summary">
          {summary}
        </Text>
        {kept ? <Text variant="small">{kept}</Text> : null}
        {safeNote ? <Text variant="small">{safeNote}</Text> : null}
      </Notice>
    </TypedNameSheet>
  );
}
