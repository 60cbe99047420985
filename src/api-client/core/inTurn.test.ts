/*
 * Holds one request open, queues a second on the same subject, and changes the session before the
 * second's turn comes.
 */
import { configureClient } from './client';
import { inTurn } from './inTurn';

test('a request that still waits for its turn when its session ends is never sent', async () => {
  let identity = Symbol('Marta');
  const unused = jest.fn();
  configureClient('', unused, unused, unused, unused, () => identity);

  const first = Promise.withResolvers<void>();
  void inTurn('attendance', () => first.promise);
  const send = jest.fn();
  const second = inTurn('attendance', send);
  // `inTurn` reads the session when it is called, so the identity must change after `second` is
  // queued.
  identity = Symbol('Joan');
  first.resolve();

  await expect(second).rejects.toMatchObject({ code: 'ERR_CANCELED' });
  expect(send).not.toHaveBeenCalled();
});
