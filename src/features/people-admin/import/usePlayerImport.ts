/*
 * Holds the state of the player import: the choices made, the options they open up, the upload and
 * the template download. Each change goes through `choose`, and the options, the chosen plan and
 * the request are worked out again from the choices on each render. The request stays null until
 * nothing is missing, and `submit` sends it. A refused file ends up in `rowErrors`, other failures
 * in an alert.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { type AdminPlan, adminPlayerImportApi, fileForm, type ImportRowError } from '@/api-client';
import { t } from '@/i18n';
import { toggled } from '@/lib/collections';
import { PERHAPS_DONE } from '@/lib/errorMessage';
import { isFirstLoad } from '@/lib/loadState';
import { XLSX_MIME_TYPE } from '@/lib/mimeTypes';
import { joinFilled } from '@/lib/text';
import { adminSchoolsQuery } from '@/queries/adminReference';
import { importPlansQuery } from '@/queries/catalog';
import { recordOf } from '@/queries/payload';
import { importSchedulesQuery } from '@/queries/schedules';
import { alertError, downloadExport, pickDocuments, useAlertingMutation, useFormState } from '@/ui';

import {
  errorsDeValidacio,
  freePlansFor,
  type ImportChoices,
  type ImportRequest,
  importRequest,
  NO_PLAN,
  resultTexts,
} from './importRules';

export type PlayerImport = ReturnType<typeof usePlayerImport>;

const SPREADSHEET_TYPES = [XLSX_MIME_TYPE, 'application/vnd.ms-excel'];
/**
 * The plan, price and group fields come from `NO_PLAN`, the same reset that a change of school
 * applies.
 */
const NOTHING_CHOSEN: ImportChoices = { schoolId: null, file: null, ...NO_PLAN };

async function upload({ file, fields }: ImportRequest) {
  const form = await fileForm('file', file);
  // The fields follow the file in the form, in the order in which the request lists them.
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return recordOf(adminPlayerImportApi.import(form));
}

function useImportOptions({ schoolId, planId }: ImportChoices) {
  const schools = useQuery(adminSchoolsQuery());
  const allPlans = useQuery(importPlansQuery());
  const plans = freePlansFor(allPlans.data ?? [], schoolId);
  // Looked up among the offered plans only, so a plan that is no longer on offer counts as not
  // chosen here.
  const plan = plans.find(({ id }) => id === planId);
  // Groups belong to the plan's activity. Without a plan or activity the id is 0, which keeps the
  // query from running.
  const activityId = plan?.activity?.id ?? 0;
  const groups = useQuery({ ...importSchedulesQuery(activityId), enabled: activityId > 0 });

  return {
    isLoading: [schools, allPlans].some(isFirstLoad),
    schools: (schools.data ?? []).filter((school) => school.is_active),
    areSchoolsLoading: schools.isLoading,
    plans,
    arePlansLoading: allPlans.isLoading,
    plan,
    groups: groups.data ?? [],
    areGroupsLoading: groups.isLoading,
  };
}

export function usePlayerImport() {
  // Changes are partial: a new file leaves the school, plan and groups as they were.
  const [choices, changeChoices] = useFormState(NOTHING_CHOSEN);
  const [rowErrors, setRowErrors] = useState<ImportRowError[] | null>(null);
  const options = useImportOptions(choices);
  const request = importRequest(choices);

  const importing = useAlertingMutation({
    mutationFn: upload,
    subject: 'player import',
    lateSuccessAlert: (result) => ({
      title: t('adminImport.doneTitle'),
      message: joinFilled('\n', Object.values(resultTexts(result))),
    }),
    // A validation refusal gives a list, and even an empty one is truthy, so this yields false and
    // no alert is described. For other errors the list is null and the alert applies.
    errorAlert: (error) =>
      !errorsDeValidacio(error) && { byStatus: PERHAPS_DONE, fallback: 'adminImport.error' },
    lateErrorAlert: (error) => ({
      message: t('adminImport.invalidTitle', { count: errorsDeValidacio(error)?.length ?? 0 }),
    }),
    // Other failures give null here, so no card appears for them.
    onError: (error) => setRowErrors(errorsDeValidacio(error)),
  });

  const template = useAlertingMutation({
    mutationFn: () =>
      downloadExport(adminPlayerImportApi.templatePath(), 'plantilla_altes_tavmir.xlsx'),
    errorAlert: { message: t('adminImport.templateError') },
  });

  // The listed errors belong to the last file and choices sent, so any change takes them away.
  function choose(change: Partial<ImportChoices>) {
    changeChoices(change);
    setRowErrors(null);
  }

  // Closing the picker without a file changes nothing, and a picker that fails raises an alert.
  function pickFile() {
    pickDocuments({
      mimeTypes: SPREADSHEET_TYPES,
      fallbackType: XLSX_MIME_TYPE,
      limit: 'none',
    }).then(
      ([file]) => file && choose({ file }),
      () => alertError(),
    );
  }

  function submit() {
    if (!request) return;
    // Clears the errors of the previous attempt before the new one starts.
    setRowErrors(null);
    importing.mutate(request);
  }

  return {
    ...options,
    choices,
    chooseSchool(schoolId: number) {
      // Pressing the same school again keeps the plan; another one drops plan, price and groups
      // together, since the plan may not be offered there.
      if (schoolId !== choices.schoolId) choose({ schoolId, ...NO_PLAN });
    },
    // Takes the plan's first price, or null if it has none, which then blocks the submit. Groups
    // are emptied because they belong to the previous plan's activity.
    choosePlan: (plan: AdminPlan) =>
      choose({ planId: plan.id, priceId: plan.prices?.[0]?.id ?? null, groupIds: [] }),
    choosePrice(priceId: number) {
      // Pressing the chosen price again leaves the listed errors in place.
      if (priceId !== choices.priceId) choose({ priceId });
    },
    toggleGroup: (groupId: number) => choose({ groupIds: toggled(choices.groupIds, groupId) }),
    pickFile,
    downloadTemplate: () => template.mutate(),
    isDownloading: template.isPending,
    rowErrors,
    canSubmit: request !== null,
    submit,
    isImporting: importing.isBusy(),
    isDone: importing.isSuccess,
    result: importing.data,
  };
}
