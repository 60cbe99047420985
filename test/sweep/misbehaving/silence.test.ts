/*
 * Sweeps every route with loads that bring nothing back.
 */
import { sweepWith } from './sweepWith';

// A dropped connection gives no response at all, while an empty body comes with status 200 and so
// counts as a success.
sweepWith('the connection drops', 'every body is empty');
