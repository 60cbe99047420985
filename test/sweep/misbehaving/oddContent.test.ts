/*
 * Sweeps every route with swapped list envelopes and with hostile texts.
 */
import { sweepWith } from './sweepWith';

// The swap goes both ways: a bare list is wrapped in `data`, and a wrapped one is bared.
sweepWith('lists come in their other envelope', 'texts are hostile');
