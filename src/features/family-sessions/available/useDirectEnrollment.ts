/*
 * Enrols a child straight away and turns a refusal into either an options sheet or an alert. Both
 * error handlers of the mutation ask sheetAnswers: when it holds, the alert is suppressed and the
 * group's activity goes into sheetTarget, which opens the sheet; otherwise refusalAlert supplies
 * the text. Picking an option leads on to the enrol route with that plan and price.
 */
import { router, useIsFocused } from 'expo-router';
import { useState } from 'react';

import { enrollmentApi, type EligibleSchedule, type Plan } from '@/api-client';
import {
  classifyEnrollBlock,
  coveringOptions,
  type CoveringOption,
  type EnrollBlock,
} from '@/features/enrolment';
import { t } from '@/i18n';
import { sendInOrder } from '@/lib/sendInOrder';
import { enrollmentKeys } from '@/queries/invalidation';
import { routes } from '@/shell/routes';
import { useAlertingMutation, type AppDialogButton } from '@/ui';

import { scheduleIdsOf, type AvailableGroup } from './availableSections';
import { GROUP_PLACE, placeOf } from './groupPlace';
import { optionsSheetTexts } from './priceTexts';

type Activity = EligibleSchedule['activity'];

/**
 * blockAlert looks texts up by the block itself, so a new kind of block needs an entry here.
 */
const BLOCK_TEXTS = {
  blocked_by_payment: {
    title: 'playerSessions.blockedTitle',
    body: 'playerSessions.blockedBody',
    cta: 'playerSessions.blockedCta',
  },
  plan_limit_reached: {
    title: 'playerSessions.planLimitTitle',
    body: 'playerSessions.planLimitBody',
    cta: 'playerSessions.planLimitCta',
  },
  no_subscription: {
    title: 'playerSessions.needsPlanTitle',
    body: 'playerSessions.needsPlanBody',
    cta: 'playerSessions.needsPlanCta',
  },
} as const;

function blockAlert(block: EnrollBlock, playerId: number) {
  const { title, body, cta } = BLOCK_TEXTS[block];
  // Only a missing subscription leads to the enrol route; a payment block and a reached plan limit
  // both lead to the payments page.
  const remedy = block === 'no_subscription' ? routes.enroll(playerId) : routes.account.payments;
  const buttons: AppDialogButton[] = [
    { text: t('common.cancel'), style: 'cancel' },
    { text: t(cta), onPress: () => router.push(remedy) },
  ];
  return { title: t(title), message: t(body), buttons };
}

/** Enrols a child without a payment. When the server wants a plan first, it offers those that fit. */
export function useDirectEnrollment(playerId: number, plans: readonly Plan[]) {
  const isFocused = useIsFocused();
  const [sheetTarget, setSheetTarget] = useState<Activity>(null);

  const optionsFor = (activity: Activity) =>
    coveringOptions(plans, activity?.id, activity?.school_id, activity?.type_id);
  // With no fitting plan the sheet would be empty, so a no_subscription refusal then falls back to
  // the alert.
  const sheetAnswers = (error: Error, { activity }: AvailableGroup) =>
    classifyEnrollBlock(error) === 'no_subscription' && optionsFor(activity).length > 0;

  function refusalAlert(error: Error) {
    const block = classifyEnrollBlock(error);
    // An error that is not a known block gets the general enrolment message.
    return block
      ? blockAlert(block, playerId)
      : ({ fallback: 'playerSessions.enrollError' } as const);
  }

  const { mutate, isSending } = useAlertingMutation({
    mutationFn: (group: AvailableGroup) =>
      sendInOrder(scheduleIdsOf(group), (scheduleId) => enrollmentApi.enroll(scheduleId, playerId)),
    subject: GROUP_PLACE,
    // For a week row this is the id of its first day, so the whole week is tracked as one place
    // although each of its days is enrolled.
    rowOf: (group) => placeOf(playerId, group.id),
    opening: isFocused && playerId,
    invalidates: enrollmentKeys(playerId),
    deferToParticipationSheet: true,
    // Gives false when the sheet will answer, so one refusal never brings up both. The late alert
    // below skips that test and uses the alert even where the sheet could have answered.
    errorAlert: (error, group) => !sheetAnswers(error, group) && refusalAlert(error),
    lateErrorAlert: refusalAlert,
    onError(error, group) {
      if (sheetAnswers(error, group)) setSheetTarget(group.activity);
    },
  });

  const options = optionsFor(sheetTarget);
  const optionsSheet = {
    visible: Boolean(sheetTarget),
    ...optionsSheetTexts(options, sheetTarget?.name),
    options,
    onClose: () => setSheetTarget(null),
    onPick({ planId, priceId }: CoveringOption) {
      // The sheet is closed before leaving, since a target left in state would keep it visible on
      // the way back.
      setSheetTarget(null);
      router.push(routes.enroll(playerId, { plan_id: planId, price_id: priceId }));
    },
  };

  return { enroll: mutate, isEnrolling: isSending, optionsSheet };
}
