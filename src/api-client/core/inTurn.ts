import { cancelIfEnded, currentSession, type SessionIdentity } from './client';

type Turn = { session: SessionIdentity; answer: Promise<unknown> };

const lastTurns = new Map<string, Turn>();

/**
 * Sends a request about a subject once the one before it has been answered. On its own, a change of
 * mind can reach the server before what it corrects, which then stands.
 */
export function inTurn<Answer>(subject: string, send: () => Promise<Answer>): Promise<Answer> {
  const session = currentSession();
  const last = lastTurns.get(subject);

  async function sendNext() {
    cancelIfEnded(session);
    return send();
  }
  const answer = last?.session === session ? last.answer.then(sendNext, sendNext) : send();

  const turn = { session, answer };
  const end = () => void (lastTurns.get(subject) === turn && lastTurns.delete(subject));
  lastTurns.set(subject, turn);
  answer.then(end, end);
  return answer;
}
