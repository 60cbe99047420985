/*
 * Times key presses in two forms, attendance taps in a long roll, and rounds of taps on tabs,
 * filters and agendas, all on a slowed CPU. Each visit opens its screen with a stopwatch, which
 * runs one input at a time and returns the longest event duration that the browser reported.
 * Repeated inputs are reduced to a median, and the figure is the slowest of those medians.
 */
import type { Page } from '@playwright/test';

import type { DemoAccount } from '../demo-server/accounts';
import { GROUP, PLAYER, SESSION } from '../demo-server/ids';
import { rosterOf } from '../demo-server/rules/sessions';
import { createDemoServer } from '../demo-server/server';
import type { Figure } from './figure';
import type { Lab } from './lab';
import { median } from './samples';
import { FAMILY_HOME, FAMILY_TABS, idle, openScreen, type Screen } from './screens';

const ROLL_SIZE = 30;
const TAPS = 15;
const ROUNDS = 7;
const TYPED = 'entrenament de tarda';
/** Chromium reports no interaction shorter than this. */
const SHORTEST_MS = 16;
/** Time for the paint, and for what the input set off to finish before the next. */
const PAUSE_MS = 600;

/** The two forms with the most fields, each with a text field to type in. */
const FORMS: Record<string, Screen> = {
  "a group's form": {
    path: `/admin/activitats/1/schedules/${GROUP.aleviWednesday}`,
    shows: 'input-group-name',
  },
  "a player's form": {
    path: `/admin/jugadors/${PLAYER.pau}/editar`,
    shows: 'admin-edit-custom-club_federat',
  },
};

/**
 * Shared by the family's and the coach's rounds. The taps run in this order, so each pair undoes
 * itself: a month forward and back, then the week view and the month view again.
 */
const AGENDA = {
  path: '/agenda',
  shows: 'week-day-',
  taps: {
    'the next month': 'data-testid=month-next',
    'the month before': 'data-testid=month-prev',
    '"Setmana"': 'data-testid=segmented-week',
    '"Mes"': 'data-testid=segmented-month',
  },
};

type TapRound = Screen & { as: DemoAccount; where: string; taps: Record<string, string> };

/** Taps that change much of a screen, by name. A round of them ends where it began. */
const TAP_ROUNDS: TapRound[] = [
  {
    ...FAMILY_HOME,
    as: 'family',
    where: 'the tab bar',
    taps: Object.fromEntries(FAMILY_TABS.map((tab) => [tab, `data-testid=tab-${tab}`])),
  },
  {
    path: `/jugadors/${PLAYER.pau}/sessions`,
    shows: 'sessions-search',
    as: 'family',
    where: "a child's activities",
    taps: { '"Passades"': 'text="Passades"', '"Properes"': 'text="Properes"' },
  },
  { ...AGENDA, as: 'family', where: "a family's agenda" },
  { ...AGENDA, as: 'coach', where: "a coach's agenda" },
];

type Timing = [name: string, ms: number];

/** Opens a screen, and gives a stopwatch that reads the browser's own Event Timing. */
async function openWithStopwatch(page: Page, screen: Screen) {
  await openScreen(page, screen);
  // Waits for late answers too, so that their rendering does not fall into the first timed input.
  await page.waitForLoadState('networkidle');
  // The handle keeps the array inside the page, where the observer goes on filling it between
  // inputs. Each later read copies what it holds at that moment.
  const durations = await page.evaluateHandle((durationThreshold) => {
    const seen: number[] = [];
    const options = { type: 'event', durationThreshold };
    new PerformanceObserver((list) => {
      seen.push(...list.getEntries().map(({ duration }) => duration));
    }).observe(options);
    return seen;
  }, SHORTEST_MS);

  return async (input: () => Promise<void>) => {
    // Empties the array in place, since the observer holds on to this same one. Replacing it would
    // leave new entries where the stopwatch does not look.
    await durations.evaluate((seen) => seen.splice(0));
    await input();
    await page.waitForTimeout(PAUSE_MS);
    await idle(page);
    // One tap sets off several events, and the longest counts: entries of 24 and 56 give 56. With
    // no entry at all the input counts as 16, where the maximum of an empty list would be
    // -Infinity.
    return Math.max(SHORTEST_MS, ...(await durations.jsonValue()));
  };
}

function keyPress(lab: Lab, name: string, form: Screen) {
  return lab.visit({ as: 'admin', slow: true }, async (page): Promise<Timing> => {
    const time = await openWithStopwatch(page, form);
    // Focus is set before the stopwatch runs, so its cost is not part of the first key press.
    await page.getByTestId(form.shows).focus();
    const times: number[] = [];
    for (const key of TYPED) times.push(await time(() => page.keyboard.press(key)));
    return [`a key press in ${name}`, median(times)];
  });
}

function attendanceTap(lab: Lab) {
  // A back end of its own, because the enrolments added below would otherwise change what the
  // other visits show.
  const server = createDemoServer();
  const { db } = server;
  const session = db.sessions.get(SESSION.nextWednesday);
  const roster = rosterOf(db, session);
  const others = db.players.where(({ id, is_active }) => is_active && !roster.includes(id));
  // Fills the roll up to 30 with active players who are not on it yet: a roster of 12 takes up to
  // 18 more, or fewer if the demo runs out of players.
  for (const { id } of others.slice(0, ROLL_SIZE - roster.length)) {
    db.enrollments.insert({
      schedule_id: session.schedule_id,
      player_id: id,
      enrolled_at: db.clock.today(),
      unenrolled_at: null,
    });
  }

  return lab.visit({ as: 'coach', slow: true, server }, async (page): Promise<Timing> => {
    const roll = { path: `/coach/sessions/${session.id}`, shows: 'session-player-' };
    const time = await openWithStopwatch(page, roll);
    const chips = await page.getByTestId(/^session-player-\d+-present$/).all();
    const times: number[] = [];
    // Taps the "present" chips of up to 15 different rows, once each, so no tap repeats the choice
    // of an earlier one.
    for (const chip of chips.slice(0, TAPS)) times.push(await time(() => chip.tap()));
    return [`an attendance tap in a list of ${chips.length}`, median(times)];
  });
}

function timeRounds(lab: Lab, { as, where, taps, ...screen }: TapRound) {
  return lab.visit({ as, slow: true }, async (page) => {
    const time = await openWithStopwatch(page, screen);
    const timed = Object.entries(taps).map(([name, target]) => ({
      name,
      target: page.locator(target),
      times: [] as number[],
    }));
    // Goes through all the taps before repeating any, because each one relies on the state that
    // the one before it left.
    for (let round = 0; round < ROUNDS; round++) {
      for (const { target, times } of timed) times.push(await time(() => target.tap()));
    }
    return timed.map(({ name, times }): Timing => [`${name} in ${where}`, median(times)]);
  });
}

export async function inputToPaint(lab: Lab): Promise<Figure> {
  const timings: Timing[] = [];
  // The visits run one after another: pages open at the same time would compete for the processor
  // and lengthen each other's times.
  for (const [name, form] of Object.entries(FORMS)) timings.push(await keyPress(lab, name, form));
  timings.push(await attendanceTap(lab));
  for (const round of TAP_ROUNDS) timings.push(...(await timeRounds(lab, round)));
  return {
    name: 'Input to next paint, the slowest',
    value: Math.max(...timings.map(([, ms]) => ms)),
    target: 100,
    unit: 'ms',
    details: timings.map(([name, ms]) => `${name}: ${ms.toFixed(0)} ms`),
  };
}
