/*
 * Checks what happens when participation consent and server answers cross in time: a refusal that
 * arrives late, a consent the phone has not heard of, a save still under way. Requests are held
 * before the action that sends them and let through at a chosen moment, which fixes the order of
 * events. The consents are removed from the demo database in prepare, so the app starts with the
 * child owing. Screens and the sheet are then driven as a family would use them.
 */
import { act, screen } from '@testing-library/react-native';

import { useConfirmacioParticipacio } from '@/store/participation.store';
import { startApp, type App } from '@test/startApp';
import { switchChild } from '@test/switchChild';
import { backOutOfOverlay } from '@test/systemBack';

import {
  ACTIVITY,
  CONSENT,
  GROUP,
  PLAN,
  PLAYER,
  priceId,
  sessionId,
} from '../../../demo-server/ids';
import { routes } from '../routes';

const SI = 'confirmacio-participation-si';
const CONFIRM = 'confirmacio-confirmar';

/** Neither child has the consent. A booking for Pau is on its way while Laia's sheet is open. */
async function openLaiasSheet(): Promise<{ app: App; refusePau: () => void }> {
  const app = await startApp(`/(app)/club/activitats/${ACTIVITY.clubMatches}`, {
    as: 'family',
    // No player is named in the condition, so the participation consent goes for both children.
    // The setups that name Pau leave Laia's in place.
    prepare: ({ db }) =>
      db.consentAnswers.removeWhere({ consent_version_id: CONSENT.participation }),
  });
  // The hold must be set before the booking is pressed, and the booking before the switch of
  // child: that way the request in flight is Pau's when Laia's sheet opens.
  const refusePau = app.hold('POST', /^\/club/);
  await app.press(`book-${sessionId(GROUP.clubMatches, 1)}`);
  await switchChild(app, PLAYER.laia);
  await app.press('club-falta-participacio-cta');
  expect(await app.sees('confirmacio-dades')).toHaveTextContent(/Laia/);
  return { app, refusePau };
}

test("a late refusal for Pau leaves Laia's answers as they were", async () => {
  const { app, refusePau } = await openLaiasSheet();
  await app.press(SI);
  // The refusal asks for Pau's consent while the sheet is already Laia's. Neither the child shown
  // nor her answer may change.
  await app.letThrough(refusePau);
  expect(await app.sees('confirmacio-dades')).toHaveTextContent(/Laia/);
  expect(await app.sees(SI)).toBeChecked();
});

// Here the refusal lands before the answer is given, so a sheet that had silently moved to Pau
// would save the consent under his path.
test("what is answered in Laia's sheet is given for her", async () => {
  const { app, refusePau } = await openLaiasSheet();
  await app.letThrough(refusePau);
  await app.press(SI);
  await app.press(CONFIRM);
  expect(app.requests('POST', /consent$/).map(({ path }) => path)).toEqual([
    `/players/${PLAYER.laia}/consent`,
  ]);
});

const AVAILABLE = `/(app)/jugadors/${PLAYER.pau}/sessions?tab=available`;
const NOTICE = 'avis-falta-participacio';
const CHILDREN = '/guardians/me/players';

/**
 * Only Pau owes here, and only participation, so the sheet has a single question to answer.
 */
const openOwing = () =>
  startApp(AVAILABLE, {
    as: 'family',
    prepare: ({ db }) =>
      db.consentAnswers.removeWhere({
        player_id: PLAYER.pau,
        consent_version_id: CONSENT.participation,
      }),
  });

async function authorise(app: App) {
  await app.press(`${NOTICE}-cta`);
  await app.press('confirmacio-participation-si');
  await app.press('confirmacio-confirmar');
}

/** Each leaves the consent given on the server, and the phone without word of it. */
test.each<[string, (app: App) => Promise<unknown>]>([
  [
    'the other parent has given it',
    async (app) =>
      app.db.consentAnswers.insert({
        player_id: PLAYER.pau,
        consent_version_id: CONSENT.participation,
        accepted: true,
      }),
  ],
  [
    'the children could not be loaded just after it was saved',
    async (app) => {
      // The consent itself is saved, but the reload of the children fails, so the phone keeps
      // showing the child as owing.
      const recover = app.drop('GET', CHILDREN);
      await authorise(app);
      await app.sees('Autorització desada');
      await app.press("D'acord");
      recover();
    },
  ],
  [
    'the answer to it was lost, and the sheet closed',
    async (app) => {
      // The server handles the request and the reply is lost, so to the app it looks like a failed
      // save.
      const recover = app.loseAnswer('POST', /consent$/);
      await authorise(app);
      recover();
      await backOutOfOverlay();
      await app.seesNo('confirmacio-dades');
    },
  ],
])('a child can be enrolled after %s', async (_, give) => {
  const app = await openOwing();
  await app.sees(NOTICE);
  await give(app);
  // The notice still stands, and its button is the only way out.
  if (app.all(NOTICE).length > 0) {
    await app.press(`${NOTICE}-cta`);
    await app.press("D'acord");
  }
  // Time passes and the screen is left and opened again before the check, so the notice has to
  // stay away on a later visit too.
  await app.wait(60_000);
  await app.go('/');
  await app.go(AVAILABLE);
  await app.seesNo(NOTICE);
});

// The second value is the shared start of the image buttons' test IDs: the gate builds it from
// player and version ids, the sheet from the consent type.
test.each<[string, string, (app: App) => Promise<void>]>([
  [
    'the consent gate',
    `consent-${PLAYER.ona}-${CONSENT.images}`,
    async (app) => {
      for (const version of Object.values(CONSENT))
        await app.press(`consent-${PLAYER.ona}-${version}-si`);
      await app.press('consent-accept');
    },
  ],
  [
    "a child's confirmation sheet",
    'confirmacio-images',
    async (app) => {
      await act(() => useConfirmacioParticipacio.getState().obre(PLAYER.ona));
      // The keys of CONSENT are the types used in the sheet's test IDs, while its values are the
      // version ids used by the gate.
      for (const type of Object.keys(CONSENT)) await app.press(`confirmacio-${type}-si`);
      await app.press('confirmacio-confirmar');
    },
  ],
])('%s shows the answers that are being saved until they are', async (_, images, save) => {
  const app = await startApp('/consentiment', { as: 'importedFamily' });
  // One pattern covers both ways of saving: the gate posts all answers to accept-terms, the sheet
  // posts to a child's consent path. The hold is not released, so the save is still pending at the
  // check.
  app.hold('POST', /(accept-terms|consent)$/);
  await save(app);
  // The press on "no" must have no effect: otherwise the screen would show an answer that differs
  // from the one being saved.
  await app.press(`${images}-no`);
  expect(await app.sees(`${images}-si`)).toBeChecked();
});

test("a late refusal for Pau does not cover the confirmation of Laia's enrolment", async () => {
  const app = await startApp(routes.club.activity(ACTIVITY.clubMatches), {
    as: 'family',
    // Laia keeps her consent, so the sheet seen at the end belongs to her enrolment and not to a
    // consent she owes.
    prepare: ({ db }) =>
      db.consentAnswers.removeWhere({
        player_id: PLAYER.pau,
        consent_version_id: CONSENT.participation,
      }),
  });
  const refusePau = app.hold('POST', /^\/club/);
  await app.press(`book-${sessionId(GROUP.clubMatches, 1)}`);
  const plan = { plan_id: PLAN.openDay, price_id: priceId(PLAN.openDay) };
  await app.go(routes.enroll(PLAYER.laia, plan));
  await app.press(screen.getByRole('checkbox', { name: /Portes obertes/ }));
  await app.press('Inscriure gratis');
  // Pau's refusal arrives with Laia's confirmation already open, and must not take its place.
  await app.letThrough(refusePau);
  expect(await app.sees('confirmacio-dades')).toHaveTextContent(/Laia/);
});
