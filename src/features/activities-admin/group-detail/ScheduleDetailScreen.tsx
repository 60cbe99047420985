/*
 * Shows one group for editing, in three stages. The screen reads both ids from the route, the
 * loader waits until there is a record fit to fill the form, and the editor joins the form with
 * saving and deactivating. Form state lives in `useGroupEditForm` and is shared by the sections
 * and the save, so a section that is not on screen does not take its values with it.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { esErrorTerminal, type Schedule } from '@/api-client';
import { t } from '@/i18n';
import { scheduleQuery } from '@/queries/schedules';
import { useTornarEnrere } from '@/shell/back';
import { useIdParam } from '@/shell/routeParams';
import { routes } from '@/shell/routes';
import { Button, Row, Screen, TextLink, useFreshRecord } from '@/ui';

import { EligibilitySection } from '../group-form/EligibilitySection';
import { useIsGroupChanging } from '../group-form/groupWrites';
import { MissingGroupScreen } from '../group-form/MissingGroupScreen';
import { GroupMembers } from '../group-members/GroupMembers';
import { CalendarSection, RecurrenceSection, SpecificDatesSection } from './calendarSections';
import { DateImpactSheet } from './DateImpactSheet';
import { canSaveGroup } from './groupEditRules';
import { BasicsSection, GroupIdentity, OptionsSection } from './groupSections';
import { useDeactivateGroup } from './useDeactivateGroup';
import { useGroupEditForm } from './useGroupEditForm';
import { useSaveGroup } from './useSaveGroup';

export function ScheduleDetailScreen() {
  const activityId = useIdParam();
  const scheduleId = useIdParam('scheduleId');
  // Without two usable ids nothing is requested: the loader, which holds the query, is not even
  // mounted.
  if (activityId === null || scheduleId === null) {
    return <MissingGroupScreen title={t('admin.scheduleEdit.title')} activityId={activityId} />;
  }
  // The key remounts everything below when the route moves to another group. Without it, the
  // editor would keep the form state of the previous group.
  return <GroupLoader key={scheduleId} activityId={activityId} scheduleId={scheduleId} />;
}

function GroupLoader({ activityId, scheduleId }: { activityId: number; scheduleId: number }) {
  const query = useQuery(scheduleQuery(activityId, scheduleId));
  const { data: schedule, error } = query;
  // Having data is not enough to start editing. The form is filled from the record, so the editor
  // waits for `filling.record`, and the hook is told when a write to this group is still running.
  const filling = useFreshRecord(query, { isBeingSaved: useIsGroupChanging(scheduleId) });
  const missing = { title: t('admin.scheduleEdit.title'), activityId };

  // The order of these checks matters. An editor that can be shown comes first, so a later error
  // on the query does not replace it and lose what was typed. Next come a null record and a final
  // error, which offer no retry. Data that could not be freshened does offer one, and whatever is
  // left counts as loading.
  if (schedule && filling.record)
    return <GroupEditor activityId={activityId} schedule={schedule} />;
  if (schedule === null || esErrorTerminal(error)) return <MissingGroupScreen {...missing} />;
  if (schedule && filling.hasFailed)
    return <MissingGroupScreen {...missing} onRetry={filling.retry} />;
  return <Screen loading />;
}

type GroupEditorProps = { activityId: number; schedule: Schedule };

function GroupEditor({ activityId, schedule }: GroupEditorProps) {
  // Serves both the back arrow and the deactivation, so a group that has been retired leaves the
  // screen the same way as a press on back.
  const goBack = useTornarEnrere(routes.admin.activity(activityId));
  const editing = useGroupEditForm(activityId, schedule);
  const { form, edit } = editing;
  const saving = useSaveGroup(activityId, schedule, editing);
  const deactivation = useDeactivateGroup(activityId, schedule.id, goBack);
  // A save also says whether the group is active, so neither may overtake the other.
  const isChanging = useIsGroupChanging(schedule.id);
  const fields = { schedule, form, edit };

  const openGallery = () =>
    router.push(
      routes.admin.activityGallery({ scheduleId: schedule.id, name: schedule.name ?? '' }),
    );
  const duplicate = () =>
    router.push(routes.admin.newSchedule(activityId, { duplicateFrom: schedule.id }));

  // Deactivating is blocked while a write to the group is running, and saving while a deactivation
  // is under way or the form is not fit to save. The list of single dates is mounted only for
  // `specific_dates`, but its pending additions and removals stay in the form when the mode
  // changes. The impact sheet exists only while `saving.impact` is set, so that value both opens
  // and closes it.
  return (
    <Screen
      title={t('admin.scheduleEdit.title')}
      onBack={goBack}
      rightSlot={<TextLink onPress={openGallery}>{t('media.title')}</TextLink>}
    >
      <GroupIdentity {...fields} />
      <BasicsSection {...fields} />
      <CalendarSection {...fields} />
      <RecurrenceSection {...fields} />
      {form.recurrence === 'specific_dates' ? <SpecificDatesSection {...fields} /> : null}
      <EligibilitySection
        title={t('admin.scheduleEdit.eligibility')}
        texts="admin.scheduleEdit"
        value={form}
        onChange={edit}
      />
      <OptionsSection {...fields} />

      <Row reflow gap="md">
        <Button flex variant="outline" icon="copy" onPress={duplicate}>
          {t('admin.scheduleEdit.duplicate')}
        </Button>
        <Button
          flex
          variant="dangerSoft"
          onPress={deactivation.askToDeactivate}
          disabled={isChanging}
          loading={deactivation.isDeactivating}
        >
          {t('admin.scheduleEdit.deactivate')}
        </Button>
      </Row>
      <Button
        full
        size="lg"
        onPress={saving.save}
        disabled={!canSaveGroup(form) || deactivation.isUnderWay}
        loading={saving.isSaving}
        testID="save-schedule"
      >
        {t('admin.scheduleEdit.saveChanges')}
      </Button>

      <GroupMembers activityId={activityId} scheduleId={schedule.id} />

      {saving.impact ? (
        <DateImpactSheet
          preview={saving.impact}
          activityName={schedule.activity?.name ?? ''}
          onConfirm={saving.confirmImpact}
          onClose={saving.dismissImpact}
          confirming={saving.isSaving}
        />
      ) : null}
    </Screen>
  );
}
