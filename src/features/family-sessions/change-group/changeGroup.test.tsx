/*
 * Checks moving an enrolment to another group, first the destination rule on its own and then the
 * whole flow through a started app.
 */
import type { EligibleSchedule } from '@/api-client';
import { startApp } from '@test/startApp';

import { GROUP, PLAYER } from '../../../../demo-server/ids';
import { destinationsFor } from './destinations';

const PAU = `/jugadors/${PLAYER.pau}/sessions`;
const TRANSFER = /transfer$/;

const activity = { id: 1, name: 'Futbol' };
/**
 * Groups 2, 3 and 4 each break one condition of the rule, and group 5 belongs to another activity,
 * so a wrong result shows which condition failed.
 */
const GROUPS: EligibleSchedule[] = [
  { id: 1, activity },
  { id: 2, activity, is_full: true },
  { id: 3, activity, already_enrolled: true },
  { id: 4, activity, nivell_match: false },
  { id: 5, activity: { id: 2, name: 'Campus' } },
];

// The enrolment's own activity 1 wins over the link and gives group 1. Without it the link's
// activity 2 gives group 5, and a day of a named week gives nothing.
test.each([
  [{ name: 'Aleví', activity_id: 1 }, [1]],
  [{ name: 'Aleví' }, [5]],
  [{ name: 'Setmana 3 — Dilluns', activity_id: 1 }, []],
])('with activity 2 in the link, %j can move to %j', (enrollment, ids) => {
  expect(destinationsFor(enrollment, GROUPS, 2).map(({ id }) => id)).toEqual(ids);
});

test('a change is confirmed first, survives a refusal, and shows in the summary', async () => {
  const app = await startApp(`/(app)${PAU}?tab=available`, { as: 'family' });
  const enrollment = app.db.enrollments.first({
    player_id: PLAYER.pau,
    schedule_id: GROUP.aleviMonday,
  });
  await app.press(`avail-change-${GROUP.aleviMonday}`);
  expect(await app.sees('change-group-confirm')).toBeDisabled();

  await app.press('Aleví dijous');
  await app.press('change-group-confirm');
  await app.press('Cancel·lar');
  // Cancelling the question must not have sent anything.
  expect(app.sent('POST', TRANSFER)).toEqual([]);

  const mend = app.fail('POST', TRANSFER, 409, { message: 'No queden canvis.' });
  await app.press('change-group-confirm');
  await app.press('Canviar de grup');
  await app.sees('No queden canvis.');
  await app.press('app-dialog-btn-0');

  mend();
  // The destination is not picked again, which proves that the choice outlived the refusal.
  await app.press('change-group-confirm');
  await app.press('Canviar de grup');
  await app.sees('Grup canviat');
  await app.isAt(PAU);
  // Looks at the last request only, because an earlier attempt was refused.
  expect(app.sent('POST', `/enrollments/${enrollment?.id}/transfer`).at(-1)).toEqual({
    destination_schedule_id: GROUP.aleviThursday,
  });
  expect(app.texts('enrollment-summary')).toContain('Aleví dijous · Dijous · 19:00–20:30');
  await app.sees(`avail-change-${GROUP.aleviThursday}`);
});

test('a group that the child is no longer in offers no change', async () => {
  const app = await startApp(`/(app)${PAU}/canviar-grup/${GROUP.aleviThursday}?activityId=1`, {
    as: 'family',
  });
  // No enrolment matches the group in the link, so the error text takes the place of the list.
  await app.sees("No s'ha pogut canviar de grup. Torna-ho a provar.");
  expect(await app.sees('change-group-confirm')).toBeDisabled();
});
