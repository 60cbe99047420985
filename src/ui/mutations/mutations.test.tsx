/*
 * Drives `useAlertingMutation` through a button whose press calls `mutate` twice at once. The
 * tests count the requests that go out, and look at what follows: alerts, a question beforehand,
 * stale entries and the lock around an opening browser. The options given to `DoubleTap` are what
 * sets one case apart from another.
 */
import { refusal, renderKit } from '@test/renderKit';

import { Button, useAlertingMutation } from '..';
import type { AlertingMutationOptions } from './writeOptions';

type Options = AlertingMutationOptions<unknown, { name: string }>;

function DoubleTap(options: Options) {
  const { mutate } = useAlertingMutation(options);
  // Both calls run in one handler, before React can draw the button again, so disabling it could
  // not stop the second.
  return <Button onPress={() => [1, 2].forEach(() => mutate({ name: 'Aleví' }))}>Desar</Button>;
}

test('two calls in one frame send one request, and a retry after a failure goes through', async () => {
  // The first request is refused and later ones succeed, which shows that a failure gives the
  // button back.
  const send = jest.fn().mockRejectedValueOnce(refusal(422)).mockResolvedValue({});
  const user = await renderKit(
    <DoubleTap mutationFn={send} successAlert={(_, { name }) => ({ title: `${name} desat` })} />,
  );

  await user.press('Desar');
  expect(send.mock.calls).toEqual([[{ name: 'Aleví' }]]);
  await user.press("D'acord");

  await user.press('Desar');
  expect(send).toHaveBeenCalledTimes(2);
  await user.sees('Aleví desat');
});

// A lost answer leaves it unknown whether the server wrote, and a conflict means that its data has
// moved on, so failures count here as well as success.
test.each([
  ['that succeeds', async () => ({})],
  ['whose answer is lost', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['refused because somebody else was faster', () => Promise.reject(refusal(409))],
])('after a write %s, what it concerns is stale', async (_, send) => {
  const user = await renderKit(<DoubleTap mutationFn={send} invalidates={[['groups']]} />);
  // The key `['groups', 3]` begins with `['groups']`, so the write concerns it. No component reads
  // the entry, so no reload clears the mark before it is checked.
  user.queryClient.setQueryData(['groups', 3], {});
  await user.press('Desar');
  expect(user.queryClient.getQueryState(['groups', 3])?.isInvalidated).toBe(true);
});

test('a write with a question is sent once and as it was asked, and only after a yes', async () => {
  const send = jest.fn().mockResolvedValue({});
  const asks = ({ name }: { name: string }) => ({ title: `Desar ${name}?`, confirmText: 'Sí' });
  const user = await renderKit(<DoubleTap mutationFn={send} asks={asks} />);
  await user.press('Desar');
  await user.press('Cancel·lar');
  // One "Cancel·lar" must settle both calls of the press, and must leave the next press free to
  // ask again.
  expect(send).not.toHaveBeenCalled();

  await user.press('Desar');
  await user.sees('Desar Aleví?');
  await user.press('Sí');
  await user.seesNo('app-dialog');
  expect(send.mock.calls).toEqual([[{ name: 'Aleví' }]]);
});

test('a write that opens the browser ignores taps until the browser has covered the screen', async () => {
  const send = jest.fn().mockResolvedValue({});
  const user = await renderKit(<DoubleTap mutationFn={send} opensBrowser />);
  await user.press('Desar');
  // The first request has nothing left to wait for, as `send` resolves at once, so the lock has to
  // outlast the write itself.
  await user.press('Desar');
  expect(send).toHaveBeenCalledTimes(1);

  await user.wait(1000);
  await user.press('Desar');
  expect(send).toHaveBeenCalledTimes(2);
});

/**
 * Shares its status, 409, with the plain refusal in the last case below. The reason in the body
 * tells them apart.
 */
const NO_CONSENT = refusal(409, {
  reason: 'participation_consent_missing',
  player_id: 7,
  message: 'Falta',
});

// The last column holds the title and the message of the dialog, or nothing when no dialog may
// open.
test.each<[string, Error, Partial<Options>, string[]]>([
  ["the server's words", refusal(422, 'Ple'), {}, ['Error', 'Ple']],
  [
    "the screen's own",
    refusal(422, 'Ple'),
    { errorAlert: { title: 'Ep', byStatus: { 422: 'common.saveError' } } },
    ['Ep', "No s'ha pogut desar."],
  ],
  ['nothing when silenced', refusal(422, 'Ple'), { errorAlert: false }, []],
  ['a missing consent by default', NO_CONSENT, {}, ['Error', 'Falta']],
  [
    'nothing when the participation sheet answers',
    NO_CONSENT,
    { deferToParticipationSheet: true },
    [],
  ],
  [
    'what the participation sheet does not answer',
    refusal(409, 'Ple'),
    { deferToParticipationSheet: true },
    ['Error', 'Ple'],
  ],
])('a failure shows %s', async (_, error, options, dialog) => {
  const user = await renderKit(<DoubleTap mutationFn={() => Promise.reject(error)} {...options} />);
  await user.press('Desar');
  // The slice leaves out what follows the title and the message, such as the button.
  expect(user.texts('app-dialog').slice(0, 2)).toEqual(dialog);
});
