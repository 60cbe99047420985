/*
 * Edits an activity's own settings. useActivityForm holds the values, the checks and the saving,
 * and its editor is spread into groups of fields that read form and write through set with the
 * name of a field. The options for type, area and school are fetched by the group that shows them.
 * One button saves all the groups together, and it is disabled while either of the two numbers is
 * mistyped.
 */
import { useQuery } from '@tanstack/react-query';

import { t } from '@/i18n';
import { lookupOptions } from '@/lib/options';
import { adminActivityAreasQuery, adminActivityTypesQuery } from '@/queries/activities';
import { adminSchoolsQuery } from '@/queries/adminReference';
import { Button, Column, CrossPlatformSelect, Field, FormSection, Input, ToggleRow } from '@/ui';

import { areaOptions, typeOptions } from './activityForm';
import { type ActivityEditor, type ActivityRecord, useActivityForm } from './useActivityForm';

/**
 * Given to the input as maxLength, so typing stops there.
 */
const SCHEDULE_NOTE_LENGTH = 200;

export function ActivitySettings(record: ActivityRecord) {
  const editor = useActivityForm(record);

  // The public fields follow the form and not the stored activity, so they appear as soon as the
  // switch is turned on, before any save. Their values live in the form, so taking the fields off
  // the screen clears nothing by itself.
  return (
    <FormSection title={t('admin.config.title')}>
      <IdentityFields {...editor} />
      <AdmissionFields {...editor} />
      <Switches {...editor} />
      {editor.form.isPublic ? <PublicFields {...editor} /> : null}
      <Column pad="lg">
        <Button
          size="lg"
          full
          disabled={editor.isMaxMistyped || editor.isNoticeMistyped}
          loading={editor.isSaving}
          onPress={editor.save}
        >
          {t('common.save')}
        </Button>
      </Column>
    </FormSection>
  );
}

/**
 * Until the types and areas are loaded, both lists are empty. The option builders get the current
 * id as well as the list, so what they offer can depend on the value already chosen.
 */
function IdentityFields({ form, set }: ActivityEditor) {
  const { data: types = [] } = useQuery(adminActivityTypesQuery());
  const { data: areas = [] } = useQuery(adminActivityAreasQuery());

  return (
    <>
      <Field label={t('common.name')}>
        <Input placeholder={t('common.name')} value={form.name} onChangeText={set('name')} />
      </Field>
      <Field label={t('admin.description')}>
        <Input
          multiline
          placeholder={t('admin.description')}
          value={form.description}
          onChangeText={set('description')}
        />
      </Field>
      <Field
        label={t('admin.activityDetail.activityType')}
        hint={t('admin.activityDetail.activityTypeHint')}
      >
        <CrossPlatformSelect
          testID="activity-type"
          options={typeOptions(types, form.typeId)}
          value={form.typeId}
          onValueChange={set('typeId')}
        />
      </Field>
      <Field label={t('admin.activityDetail.area')} hint={t('admin.activityDetail.areaHint')}>
        <CrossPlatformSelect
          testID="activity-area"
          options={areaOptions(areas, form.areaId)}
          value={form.areaId}
          onValueChange={set('areaId')}
        />
      </Field>
    </>
  );
}

/**
 * Both numbers are kept as typed text, so a wrong value can stay in its input and be marked
 * invalid. The two flags are the same ones that disable the save button: a maximum of '2.5' blocks
 * it, while ' 900.0 ' is accepted and comes back from the server as 900.
 */
function AdmissionFields({ form, set, isMaxMistyped, isNoticeMistyped }: ActivityEditor) {
  const { data: schools } = useQuery(adminSchoolsQuery());

  return (
    <>
      <Field label={t('admin.activityDetail.minNoticeHours')}>
        <Input
          keyboardType="numeric"
          placeholder="24"
          invalid={isNoticeMistyped}
          value={form.noticeHours}
          onChangeText={set('noticeHours')}
        />
      </Field>
      <Field
        label={t('admin.activityDetail.maxEnrollments')}
        hint={t('admin.activityDetail.maxEnrollmentsHint')}
      >
        <Input
          keyboardType="numeric"
          placeholder={t('admin.activityDetail.maxEnrollmentsPlaceholder')}
          invalid={isMaxMistyped}
          value={form.maxEnrollments}
          onChangeText={set('maxEnrollments')}
        />
      </Field>
      <Field label={t('admin.activityDetail.school')}>
        <CrossPlatformSelect
          testID="activity-school"
          options={lookupOptions(schools, t('admin.activityDetail.noSchool'))}
          value={form.schoolId}
          onValueChange={set('schoolId')}
        />
      </Field>
    </>
  );
}

/**
 * Calling set with a field's name returns the change handler itself, so no arrow function is
 * needed around it. isPublic has an effect beyond its own value: ActivitySettings shows
 * PublicFields while it is on.
 */
function Switches({ form, set }: ActivityEditor) {
  return (
    <>
      <ToggleRow
        label={t('admin.activityDetail.attendanceConfirmation')}
        sub={t('admin.activityDetail.attendanceConfirmationSub')}
        value={form.confirmsAttendance}
        onChange={set('confirmsAttendance')}
      />
      <ToggleRow label={t('admin.active')} value={form.isActive} onChange={set('isActive')} />
      <ToggleRow
        label={t('admin.activityDetail.requiresMatricula')}
        sub={t('admin.activityDetail.requiresMatriculaSub')}
        value={form.requiresMatricula}
        onChange={set('requiresMatricula')}
      />
      <ToggleRow
        label={t('admin.activitats.publiclyVisible')}
        sub={t('admin.activityDetail.publicSub')}
        value={form.isPublic}
        onChange={set('isPublic')}
      />
    </>
  );
}

/**
 * Rendered only while form.isPublic is on. The schedule note is limited in length by its input;
 * the headline has no such limit here.
 */
function PublicFields({ form, set }: ActivityEditor) {
  return (
    <>
      <Field label={t('admin.activityDetail.publicHeadline')}>
        <Input
          placeholder={t('admin.activityDetail.publicHeadlinePlaceholder')}
          value={form.headline}
          onChangeText={set('headline')}
        />
      </Field>
      <Field
        label={t('publicCatalog.scheduleNoteLabel')}
        hint={t('publicCatalog.scheduleNoteHint')}
      >
        <Input
          maxLength={SCHEDULE_NOTE_LENGTH}
          placeholder={t('publicCatalog.scheduleNotePlaceholder')}
          value={form.scheduleNote}
          onChangeText={set('scheduleNote')}
        />
      </Field>
    </>
  );
}
