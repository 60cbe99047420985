/*
 * Follows one child from enrolment to a made-up session in a single test that changes between
 * family, administrator and coach. The steps share one page and one demo server, and their order
 * matters: the paid place brings the session that is missed, the absence leads to a request, the
 * approval brings the options, and the chosen option puts the child on the coach's list. A failure
 * early on therefore stops the whole story.
 */
import type { Page } from '@playwright/test';

import type { DemoAccount } from '../demo-server/accounts';
import { GROUP, PLAYER, SESSION, sessionId } from '../demo-server/ids';
import { expect, test } from './fixture';
import {
  approveAndPropose,
  chooseEnrolment,
  chooseMakeUp,
  declareIllness,
  goToHostedPage,
  mark,
  openMarkingList,
  payOnHostedPage,
  press,
  readDocument,
  requestMakeUp,
  shown,
  shownText,
  signInFromLanding,
} from './steps';

/** The first session of the group that Nil joins. */
const MISSED = sessionId(GROUP.techniqueFriday);
/** This afternoon, with a group that is not his. */
const MAKE_UP = SESSION.wednesday;

/**
 * Needs a screen where the account tab is on show. Signing out must lead to the landing page, from
 * which the next account signs in.
 */
async function handOver(page: Page, account: DemoAccount) {
  await shown(page, 'tab-compte').click();
  await shown(page, 'btn-logout').click();
  await signInFromLanding(page, account);
}

test('a child is enrolled, falls ill and makes the session up, with every role on one phone', async ({
  page,
  open,
}) => {
  test.slow();

  await test.step('the family enrols and pays', async () => {
    await open('/');
    await signInFromLanding(page, 'singleChildFamily');
    await shown(page, 'tab-compte').click();
    await shownText(page, 'Els meus pagaments').click();
    await chooseEnrolment(page, 'Tecnificació', '1 dia a la setmana', /Tècnica divendres/);
    await goToHostedPage(page);
    await payOnHostedPage(page);
  });

  await test.step('it declares an absence and uploads a document', async () => {
    await shown(page, 'tab-index').click();
    await shown(page, 'see-upcoming').click();
    await declareIllness(shown(page, `upcoming-session-${MISSED}`));
    // The demo's automatic check fails a blurred document, which leaves the decision to a person.
    await requestMakeUp(page, 'informe-borros.pdf');
  });

  await test.step('an administrator reads it, approves and proposes days', async () => {
    await handOver(page, 'admin');
    await shown(page, 'tab-admin').click();
    await shown(page, 'admin-card-Recuperacions').click();
    // Name and reason together must leave one request, because a click on a locator that matches
    // several elements fails.
    await shown(page, /^recovery-request-/)
      .filter({ hasText: 'Nil Casals Homs' })
      .filter({ hasText: 'Malaltia' })
      .click();
    await readDocument(page);
    // The family's step depends on this list: it expects exactly two options and takes the one on
    // MAKE_UP.
    await approveAndPropose(page, [MAKE_UP, sessionId(GROUP.aleviMonday, 1)]);
  });

  await test.step('the family chooses one', async () => {
    await handOver(page, 'singleChildFamily');
    await press(page, 'Recuperacions Veure les teves');
    await shown(page, /^recovery-request-/)
      .filter({ hasText: 'Opcions proposades' })
      .click();
    // The pattern is closed at both ends, so longer test ids that begin the same way are not
    // counted as options.
    const options = shown(page, /^recovery-option-\d+$/);
    await expect(options).toHaveCount(2);
    await chooseMakeUp(options.filter({ hasText: 'Aleví dimecres' }));
  });

  await test.step('the coach marks the child present', async () => {
    await handOver(page, 'coach');
    await openMarkingList(page, MAKE_UP);
    const nil = shown(page, `session-player-${PLAYER.nil}`);
    // The child is not of this group, so the row and its make-up label show that the family's
    // choice reached the coach.
    await expect(nil).toContainText(/recupera/i);
    await mark(nil, 'Present');
  });

  await test.step('the family sees it', async () => {
    // Naming an account replaces the coach's stored session, so this step needs no signing out.
    await open(`/sessions/${MAKE_UP}`, { as: 'singleChildFamily' });
    await expect(shown(page, 'guardian-attendance')).toContainText('Present');
  });
});
