import { cancelIfEnded, currentSession } from './client';

const lastTurns = new Map<string, Promise<void>>();

/**
 * Sends a request about a subject once the one before it has been answered. On its own, a change of
 * mind can reach the server before what it corrects, which then stands.
 */
export function inTurn<Answer>(subject: string, send: () => Promise<Answer>): Promise<Answer> {
  const session = currentSession();
  const answer = (lastTurns.get(subject) ?? Promise.resolve()).then(() => {
    cancelIfEnded(session);
    return send();
  });
  const end = () => {};
  lastTurns.set(subject, answer.then(end, end));
  return answer;
}
