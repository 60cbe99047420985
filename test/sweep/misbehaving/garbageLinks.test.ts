/*
 * Sweeps the routes with unusable route parameters and with foreign picture addresses.
 */
import { sweepWith } from './sweepWith';

// The three parameter faults open only rows that have `params`; the address fault opens every row.
sweepWith(
  'route parameters climb out of the path',
  'route parameters are no ids',
  'route parameters are broken escapes',
  'addresses point to other hosts',
);
