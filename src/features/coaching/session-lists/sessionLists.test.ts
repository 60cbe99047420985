/*
 * Runs the sessions list and the coach's tab in the whole app, against answers made up for each
 * case. Today is 18 November 2026 in the tests that fix the dates, so the session on the 17th is
 * there to be left out. The cases cover the range asked for, the grouping by day, the counts, and
 * what happens on a failed load, a new day or the wrong role.
 */
import type { Session } from '@/api-client';
import { startApp } from '@test/startApp';

import { SESSION } from '../../../../demo-server/ids';

/**
 * The group has the same name as the activity by default, so a title shows no second line unless a
 * test gives another `schedule_name`.
 */
function session(id: number, day: number, fields?: Partial<Session>): Session {
  return {
    id,
    session_date: `2026-11-${day}`,
    start_time: '17:30:00',
    end_time: '19:00:00',
    activity: { id: 1, name: 'Futbol' },
    schedule_name: 'Futbol',
    ...fields,
  };
}

describe('the sessions list', () => {
  test('shows each coming day, with the holidays of the calendar and of the sessions', async () => {
    // The 21st comes before the 19th, so the order on screen has to come from the sorting.
    const sessions = [
      session(1, 17),
      session(2, 21, { status: 'holiday', holiday_name: 'Festa major' }),
      session(3, 19, { status: 'cancelled', schedule_name: 'Aleví' }),
    ];
    // Futbol has the id 9 here and 1 in the session of the 19th, but the same name. Only Campus is
    // expected on the holiday's card.
    const live_activities = [
      { id: 9, name: 'Futbol' },
      { id: 8, name: 'Campus' },
    ];
    // Of these, one falls on a day with a session, one on a day without, and one a day past the
    // end of the range.
    const holidays = [
      { id: 1, date: '2026-11-19', name: 'Fira', live_activities },
      { id: 2, date: '2026-11-20' },
      { id: 3, date: '2026-12-19' },
    ];
    const app = await startApp('/(app)/sessions', {
      as: 'family',
      prepare({ answer }) {
        answer('GET', '/sessions', { data: sessions });
        answer('GET', '/holidays', { data: holidays });
      },
    });

    await app.sees('2 sessions a la vista');
    // Thirty days from 18 November is 18 December.
    expect(app.requests('GET', '/sessions').map(({ query }) => query)).toContainEqual({
      from: '2026-11-18',
      to: '2026-12-18',
    });
    // The 17th is dropped although the server sent it, and so is 19 December.
    expect(app.all(/^sessions-day-/).map(({ props }) => props.testID)).toEqual(
      [19, 20, 21].map((day) => `sessions-day-2026-11-${day}`),
    );
    expect(app.texts('holiday-activities').slice(1)).toEqual(['Campus']);
    // A holiday without a name falls back to the general label.
    expect(app.texts('sessions-holiday-badge-2026-11-20')).toEqual(['DIA FESTIU']);
    // The only session of the 21st is the holiday itself, so its name is shown and the count is 0.
    expect(app.texts('sessions-day-2026-11-21')).toEqual(
      expect.arrayContaining(['Festa major', '0 sessions']),
    );
    await app.seesNo('session-row-2');
    expect(app.texts('session-row-3')).toEqual(expect.arrayContaining(['CANCEL·LADA', 'Aleví']));

    await app.press('session-row-3');
    // The row passes on the path of the list, for the way back.
    expect(app.params()).toEqual({ id: '3', from: '/sessions' });
  });

  test('is empty when its loads fail', async () => {
    const app = await startApp('/(app)/sessions', {
      as: 'family',
      prepare: ({ fail }) => fail('GET', /^\/(sessions|holidays)$/, 404),
    });

    await app.sees('Cap sessió');
  });
});

describe("the coach's tab", () => {
  test('counts the thirty days, and seven of them as the week', async () => {
    // Seven days from the 18th end on the 24th, so the session of the 24th is in the week and that
    // of the 25th is not. The latter also has a count of 0 beside one attendance entry, and the
    // count must win.
    const sessions = [
      session(1, 17),
      session(2, 25, { players_count: 0, attendance: [{}] }),
      session(3, 24, { attendance: [{}] }),
    ];
    const app = await startApp('/(app)/coach', {
      as: 'coach',
      prepare: ({ answer }) => answer('GET', '/sessions', { data: sessions }),
    });

    await app.sees('2 sessions en 30 dies · 1 aquesta setmana');
    expect(app.requests('GET', '/sessions').map(({ query }) => query.scope)).toContain('coach');
    expect(app.all(/^coach-session-/).map(({ props }) => app.texts(props.testID))).toEqual([
      expect.arrayContaining(['17:30–19:00', '1 jugador']),
      expect.arrayContaining(['0 jugadors']),
    ]);
  });

  test('leaves yesterday behind after a night on another tab', async () => {
    const app = await startApp('/(app)/coach', { as: 'coach' });
    await app.sees(`coach-session-${SESSION.wednesday}`);
    await app.press('tab-agenda');
    // The clock moves while another tab is in front, so the list has to take the new date when it
    // is seen again.
    jest.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
    await app.press('tab-coach');
    await app.seesNo(`coach-session-${SESSION.wednesday}`);
  });

  test('sends a family home before anything loads', async () => {
    const app = await startApp('/(app)/coach/sessions/250', { as: 'family' });

    await app.isAt('/');
    // Being sent home is not enough: the session must not have been requested either.
    expect(app.requests('GET', '/sessions/250')).toEqual([]);
  });
});
