/*
 * Checks that the installed handler logs an error and passes it on.
 */
import { logUncaughtErrors } from './uncaughtErrors';

test('an uncaught error is logged and still reaches the earlier handler', () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const earlierHandler = jest.fn();
  const error = new Error('boom');
  // Must come before `logUncaughtErrors`, which captures whichever handler is in place when it
  // runs.
  ErrorUtils.setGlobalHandler(earlierHandler);

  logUncaughtErrors();
  ErrorUtils.getGlobalHandler()(error, false);

  expect(log).toHaveBeenCalledWith('[TAVMIR GLOBAL]', 'non-fatal', 'boom', error.stack);
  expect(earlierHandler).toHaveBeenCalledWith(error, false);
});
