/*
 * Runs the candidacies for the next market window: players or team coaches volunteer first, then
 * club figures nominate players and vote. The phase comes from nextTerm, and windowInPhase refuses
 * volunteering or nominating outside its own phase. New candidacies go through putForward, which
 * rejects duplicates. Votes gather on the candidacy until two agree, and acceptance also inserts
 * the person into marketActives.
 */
import type { ActiveCandidacy, ActivesStatus, ClubFigure } from '@/api-client';

import type { Api, Call } from '../core/api';
import { forbidden, Refusal } from '../core/errors';
import type { CandidacyRow } from '../data/leagueMarket';
import type { Db } from '../db';
import { currentStaffOf, liveAssignmentOf, ownLeaguePlayer } from '../rules/league';
import { fullName } from '../views/names';

const PHASE = { volunteers: 1, club: 2 };

/** The next window to open. Its phase follows from how far off that day is. */
function nextTerm({ clock, marketWindows }: Db) {
  const next = marketWindows.first(
    ({ is_open, opens_at }) => !is_open && opens_at !== null && opens_at >= clock.today(),
  );
  if (!next?.opens_at) return null;
  const opensOn = next.opens_at.slice(0, 10);
  // The phase counts the limits already reached: 40 days off gives 0, 20 gives 1, 5 gives 2 and
  // the opening day itself 3. Volunteers therefore have from 30 days before to 8, and the club
  // from 7 to 1.
  const phase = [30, 7, 0].filter((days) => opensOn <= clock.day(days)).length;
  return { market_window_id: next.id, window_name: next.name, opens_at: next.opens_at, phase };
}

/** The window that the body names, or the next one. */
function windowInPhase({ db, body }: Call, phase: number): number {
  const term = nextTerm(db);
  const asked = body.optionalInt('market_window_id') ?? term?.market_window_id;
  // Having no term fails here too, since its phase is undefined. A window named in the body must
  // still be the next one.
  if (term?.phase !== phase || term.market_window_id !== asked) {
    throw new Refusal(409, 'Aquest termini no és obert.');
  }
  return asked;
}

function figuresOf({ db, user }: Call, teamId: number): ClubFigure[] {
  // One person can hold several figures in a team. The role entrenador is renamed to match the
  // coach key of votes.
  return currentStaffOf(db, teamId)
    .filter(({ user_id }) => user_id === user.id)
    .map(({ league_role }) => (league_role === 'entrenador' ? 'coach' : league_role));
}

function candidacyView(db: Db, candidacy: CandidacyRow): ActiveCandidacy {
  // The candidacies made here name either a player or a staff user, so the second lookup covers
  // the coaches.
  const person = db.players.find(candidacy.player_id) ?? db.users.find(candidacy.staff_user_id);
  return { ...candidacy, subject: person && fullName(person) };
}

function subjectOf({
  market_window_id,
  team_id,
  player_id,
  staff_user_id,
}: Omit<CandidacyRow, 'id'>) {
  // These four fields identify a candidacy. Source, status and votes are left out, so nominating
  // someone who already volunteered for the same team and window is still told apart by
  // staff_user_id and player_id alone, and a discarded candidacy blocks a new one.
  return { market_window_id, team_id, player_id, staff_user_id };
}

function putForward(db: Db, candidacy: Omit<CandidacyRow, 'id'>) {
  if (db.candidacies.has(subjectOf(candidacy))) throw new Refusal(409, 'Ja és a la llista.');
  return { data: candidacyView(db, db.candidacies.insert(candidacy)) };
}

function readVolunteer(call: Call) {
  const { db, user, body } = call;
  if (body.has('player_id')) return { ...ownLeaguePlayer(call), staff_user_id: null };
  const office = db.teamStaff.first({ user_id: user.id, league_role: 'entrenador', left_at: null });
  if (!office) throw new Refusal(422, 'No entrenes cap equip de la League.');
  return { team_id: office.team_id, player_id: null, staff_user_id: user.id };
}

function readFigure(call: Call, { team_id, votes }: CandidacyRow): ClubFigure {
  const named = call.body.optionalText('role');
  // Only a figure whose vote is still null qualifies; a used vote, or a candidacy without votes,
  // gives none. Naming a role narrows the choice, and is needed when two unused figures remain.
  const [figure, another] = figuresOf(call, team_id).filter(
    (held) => votes?.[held] === null && (named ?? held) === held,
  );
  if (!figure) throw new Refusal(403, 'No et queda cap vot en aquesta candidatura.');
  if (another) throw new Refusal(422, "Tens més d'una figura al club: digues amb quina votes.");
  return figure;
}

export function leagueActiveRoutes(api: Api) {
  api.get('/league/actives', ({ db }): ActivesStatus => {
    const term = nextTerm(db);
    if (!term) return { data: [], meta: { market_window_id: null, phase: null } };
    const candidacies = db.candidacies.where({ market_window_id: term.market_window_id });
    return { data: candidacies.map((candidacy) => candidacyView(db, candidacy)), meta: term };
  });

  api.post('/league/actives/volunteer', (call) =>
    putForward(call.db, {
      market_window_id: windowInPhase(call, PHASE.volunteers),
      ...readVolunteer(call),
      source: 'volunteer',
      status: 'pending',
    }),
  );

  api.post('/league/actives/nominate', (call) => {
    const { db, body } = call;
    const team_id = body.int('team_id');
    if (figuresOf(call, team_id).length === 0) throw forbidden();
    const market_window_id = windowInPhase(call, PHASE.club);
    const player_id = db.players.get(body.int('player_id')).id;
    if (liveAssignmentOf(db, player_id)?.team_id !== team_id) throw forbidden();
    return putForward(db, {
      market_window_id,
      team_id,
      player_id,
      staff_user_id: null,
      source: 'club',
      status: 'pending',
      votes: { coach: null, directiu: null, president: null },
    });
  });

  // Two votes of the three settle it, either way.
  api.post('/league/actives/:id/vote', (call) => {
    const { db, id, body } = call;
    const candidacy = db.candidacies.get(id());
    if (candidacy.status !== 'pending') throw new Refusal(409, 'Aquesta votació ja ha acabat.');
    const accept = body.flag('accept');
    // If readFigure refuses while the new object is being built, the stored votes stay unchanged.
    candidacy.votes = { ...candidacy.votes, [readFigure(call, candidacy)]: accept };
    // Only votes equal to this one can just have reached two. With coach yes, directiu no and
    // president yes, the third vote selects the candidate, and the new status closes the voting.
    if (Object.values(candidacy.votes).filter((vote) => vote === accept).length >= 2) {
      candidacy.status = accept ? 'selected' : 'discarded';
      if (accept) db.marketActives.insert(subjectOf(candidacy));
    }
    return { data: candidacyView(db, candidacy) };
  });
}
