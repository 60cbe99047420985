/*
 * Checks which text a failure shows: one chosen by status, the server's words, the failure's own
 * message or a fallback, as the options allow.
 */
import { errorMessage, type ErrorMessageOptions } from './errorMessage';

const GENERIC = 'Hi ha hagut un error. Torna-ho a provar.';
const NOT_SAVED = "No s'ha pogut desar.";

/**
 * Mimics an HTTP client's error, with the status and body under `response`. The status is fixed at
 * 409, which the `byStatus` case relies on.
 */
function refusal(error: unknown) {
  return Object.assign(new Error('Request failed'), { response: { status: 409, data: { error } } });
}

const full = refusal({ message: 'És ple', reason: 'full' });

// The first case also allows the error's own "Request failed", which shows that the server's
// message goes before it.
test.each<[string, unknown, ErrorMessageOptions, string]>([
  ["the server's message", full, { ownMessage: true }, 'És ple'],
  ['a bare text', refusal('És ple'), {}, 'És ple'],
  ['no bare text when told', refusal('És ple'), { bareText: false }, GENERIC],
  ['no server words when told', full, { serverMessage: false }, GENERIC],
  ['the status before the message', full, { byStatus: { 409: 'common.saveError' } }, NOT_SAVED],
  [
    'the fallback for a blank message',
    refusal({ message: ' ' }),
    { fallback: 'common.saveError' },
    NOT_SAVED,
  ],
  [
    "the failure's own message when told",
    new Error('Network Error'),
    { ownMessage: true },
    'Network Error',
  ],
  [
    'a literal fallback',
    new Error('Network Error'),
    { fallbackText: 'Error desconegut' },
    'Error desconegut',
  ],
])('shows %s', (_case, error, options, text) => {
  expect(errorMessage(error, options)).toBe(text);
});
