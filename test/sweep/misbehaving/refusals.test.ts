/*
 * Sweeps every route with loads that the server refuses.
 */
import { sweepWith } from './sweepWith';

// The two answers also differ in shape: `error` is an object with a message in the first and a
// plain string in the second.
sweepWith('every load answers 500', 'every load answers 404');
